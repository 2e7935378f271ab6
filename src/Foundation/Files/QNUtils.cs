namespace Valley.Foundation;

public static class QNUtils
{
    /// <summary>The folder that every file path and server address puts after its root; empty on Linux.</summary>
    public static string GetPlatformPath()
    {
        if (OperatingSystem.IsWindows()) return "Windows";
        if (OperatingSystem.IsAndroid()) return "Android";
        return OperatingSystem.IsMacOS() || OperatingSystem.IsIOS() ? "iOS" : "";
    }
}

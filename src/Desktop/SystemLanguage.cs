using System.Runtime.InteropServices;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>What the user's system speaks. The runtime does not tell: it runs without cultures.</summary>
internal static partial class SystemLanguage
{
    private const int LongestName = 85;

    /// <summary>Chinese unless the system clearly speaks something else.</summary>
    public static ELanguage Find()
    {
        string name = OperatingSystem.IsWindows() ? NameOnWindows() : FirstOf("LC_ALL", "LC_MESSAGES", "LANG");
        bool isUnknown = name is "" or "POSIX" || name.Split('.')[0] == "C";
        return isUnknown || name.StartsWith("zh", StringComparison.OrdinalIgnoreCase) ? ELanguage.Chinese : ELanguage.English;
    }

    private static string FirstOf(params ReadOnlySpan<string> variables)
    {
        foreach (string variable in variables)
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value) return value;
        return "";
    }

    private static unsafe string NameOnWindows()
    {
        char* name = stackalloc char[LongestName];
        return GetUserDefaultLocaleName(name, LongestName) > 0 ? new string(name) : "";
    }

    [LibraryImport("kernel32.dll")]
    private static unsafe partial int GetUserDefaultLocaleName(char* name, int size);
}

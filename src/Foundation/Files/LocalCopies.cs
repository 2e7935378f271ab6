namespace Valley.Foundation;

/// <summary>What updates have brought lies in the player's folder and goes before what came with the program.</summary>
public static class LocalCopies
{
    private static string Platform => QNUtils.GetPlatformPath();

    /// <summary>Tells what the last update has brought.</summary>
    public static string List => $"{Folders.Persistent}/{Platform}/{Platform}_VersionConfig.json";

    public static bool Holds(string path) =>
        Path.GetFullPath(path).StartsWith(Path.GetFullPath(Folders.Persistent) + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>A copy that can't be read goes: the next update sees that it is missing and brings it again.</summary>
    /// <returns>Whether it was a copy, so that what came with the program can take its place.</returns>
    public static bool Discard(string path)
    {
        if (!File.Exists(path) || !Holds(path)) return false;
        Log.Warning($"{path} is damaged and will be fetched again");
        FileHelper.Try(() => File.Delete(path));
        return true;
    }
}

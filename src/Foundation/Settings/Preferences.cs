namespace Valley.Foundation;

/// <summary>The plain store of older versions. Nothing is written to it any more.</summary>
internal static class Preferences
{
    private static string Path => IPath.Combine(Folders.Persistent, "Preferences.json");

    /// <summary>The value, which is then gone from the store.</summary>
    public static string? Take(string key)
    {
        if (!File.Exists(Path)) return null;
        try
        {
            if (Json.TryRead<Dictionary<string, string>>(File.ReadAllText(Path)) is not { } all) return null;
            if (all.Remove(key, out string? value)) FileHelper.WriteAllText(Path, Json.Write(all));
            return value;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{Path} stays as it is: {fault.Message}");
            return null;
        }
    }
}

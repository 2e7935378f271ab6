namespace Valley.Foundation;

/// <summary>Where the game's files lie. The program sets them at its start; tests set folders of their own.</summary>
public static class Folders
{
    /// <summary>The program itself.</summary>
    public static string Data { get; set; } = AppContext.BaseDirectory.TrimEnd('/', '\\');

    /// <summary>What came with the program: tables, bundles, maps.</summary>
    public static string Packaged { get; set; } = IPath.Combine(Data, "content");

    /// <summary>What the game keeps between runs.</summary>
    public static string Persistent { get; set; } = IPath.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Valley");
}

namespace Valley.Foundation;

/// <summary>
/// The keys that the game shares with its servers and its content build. These values are for development;
/// a published build gets its own from the environment.
/// </summary>
public static class Keys
{
    /// <summary>23 characters; opens the table database.</summary>
    public static string Database { get; set; } = Setting("VALLEY_DATABASE_KEY", "EmeraldValleyTables2024");

    /// <summary>4 characters; local settings, server configuration, version list and manifest.</summary>
    public static string Files { get; set; } = Setting("VALLEY_FILES_KEY", "dell");

    /// <summary>24 characters; texts that are only ever enciphered.</summary>
    public static string OneWay { get; set; } = Setting("VALLEY_ONE_WAY_KEY", "emerald-valley-one-way24");

    /// <summary>Opens the account service; sent with every request.</summary>
    public static string Access { get; set; } = Setting("VALLEY_ACCESS_KEY", "valley-access1");

    /// <summary>8 characters; passwords on their way to the account service, signatures of player logs.</summary>
    public static string Application { get; set; } = Setting("VALLEY_APPLICATION_KEY", "valleyap");

    private static string Setting(string name, string forDevelopment) =>
        Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : forDevelopment;
}

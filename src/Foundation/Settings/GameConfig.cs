namespace Valley.Foundation;

/// <summary>
/// The settings that the file server gives at the start. What it leaves out stays as it is, and so do address and art
/// folder of the program itself.
/// </summary>
public sealed record GameConfig
{
    public AssetLoadPath? CodeRoot { get; set; }
    public AssetLoadPath? SQLRoot { get; set; }
    public AssetLoadPath? ArtRoot { get; set; }
    public HotfixCodeRunMode? CodeRunMode { get; set; }
    public string? FileServerUrl { get; set; }

    /// <summary>Where players get a new version of the program.</summary>
    public string? ProgramPage { get; set; }

    public bool? IsHotfix { get; set; }
    public string? CustomArtRoot { get; set; }
    public bool? IsNeedNet { get; set; }
    public EServerInfo? HttpServerIpPort { get; set; }
    public EGamePlatform? gamePlatform { get; set; }
    public EDefaultLanguage? defultLanguage { get; set; }
    public DebugWindowType? DebugWindowType { get; set; }
}

namespace Valley.ContentBuild;

/// <summary>What is remembered of a job that went well, so that it need not run again.</summary>
internal sealed class PackedJob
{
    public string Fingerprint { get; set; } = "";

    /// <summary>Below the output folder.</summary>
    public List<string> Files { get; set; } = [];

    public List<PackedAsset> Assets { get; set; } = [];
}

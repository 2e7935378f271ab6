using Valley.Engine;

namespace Valley.ContentBuild;

internal sealed class PackedAsset
{
    public string Name { get; set; } = "";
    public string Hash { get; set; } = "";

    /// <summary>The bundle that holds it together with others; empty when it has one of its own.</summary>
    public string Package { get; set; } = "";

    public AssetTypeEnum Type { get; set; }
    public List<PackedNeed> Needs { get; set; } = [];
}

/// <summary>An asset that another one can't do without, and the place that names it.</summary>
public sealed record PackedNeed(string Name, Fault IfMissing);

using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>An asset that was packed, and the full names of those that it needs.</summary>
internal sealed class PackedAsset
{
    public string Name { get; set; } = "";
    public string Hash { get; set; } = "";
    public AssetTypeEnum Type { get; set; }
    public List<string> Needs { get; set; } = [];
}

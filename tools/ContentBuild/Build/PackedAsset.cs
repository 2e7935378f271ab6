namespace Valley.ContentBuild;

internal sealed class PackedAsset
{
    public const string Root = "Assets/ResourceArt/Runtime/";

    public string Name { get; set; } = "";
    public string Hash { get; set; } = "";
    public ArtType Type { get; set; }
    public List<string> Needs { get; set; } = [];
}

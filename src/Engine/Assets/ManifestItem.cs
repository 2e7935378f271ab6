namespace Valley.Engine;

public enum AssetTypeEnum { Others, ObjectTemplate, TextFile, Texture, SpriteAtlas }

/// <summary>One asset of the manifest: where it lies and what has to be open before it.</summary>
public sealed class ManifestItem
{
    public string Name { get; set; } = "";

    /// <summary>The file of its bundle.</summary>
    public string Hash { get; set; } = "";

    /// <summary>The bundle in which the asset is packed together with others, or nothing.</summary>
    public string? Package { get; set; }

    public AssetTypeEnum Type { get; set; }

    public List<string> Depend { get; set; } = [];

    /// <summary>The bundle that really has to be opened.</summary>
    internal string BundleHash => string.IsNullOrEmpty(Package) ? Hash : Package;
}

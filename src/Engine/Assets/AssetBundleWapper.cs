namespace Valley.Engine;

/// <summary>One open bundle with the number of its uses.</summary>
public sealed partial class AssetBundleWapper(AssetBundle? bundle)
{
    private readonly Dictionary<string, string?> _assetNameMap = [];

    public AssetBundle? assetBundle { get; } = bundle;

    public int counter { get; private set; }

    public void Use() => counter++;

    public void Unuse()
    {
        counter--;
        if (counter < 1) assetBundle?.Unload();
    }

    public EngineObject? LoadAsset(string name, Type type) =>
        FindInnerName(name) is { } inner ? assetBundle?.Load(inner, type) : null;

    /// <summary>The atlas is packed last.</summary>
    public Sprite? LoadTextureFormAtlas(string texName) =>
        assetBundle?.AssetNames is [.., var atlas]
            ? (assetBundle.Load(atlas, typeof(SpriteAtlas)) as SpriteAtlas)?.GetSprite(FileName(texName))
            : null;

    internal static string FileName(string name) => name[(name.LastIndexOf('/') + 1)..];

    /// <summary>A bundle's only asset answers to any name; else the first one that holds the wanted name.</summary>
    private string? FindInnerName(string name)
    {
        if (_assetNameMap.TryGetValue(name, out string? known)) return known;
        IReadOnlyList<string> names = assetBundle?.AssetNames ?? [];
        string lower = name.ToLowerInvariant();
        string? inner = names.Count == 1 ? names[0] : names.FirstOrDefault(it => it.Contains(lower, StringComparison.Ordinal));
        return _assetNameMap[name] = inner;
    }
}

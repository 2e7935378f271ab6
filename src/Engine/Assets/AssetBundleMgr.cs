using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// Knows from the manifest which bundle holds an asset and what that needs, opens bundles and counts their uses.
/// A bundle file is either plain or begins with a prefix that is skipped.
/// </summary>
public sealed partial class AssetBundleMgr : IResMgr
{
    private const long PrefixLength = 64;

    private readonly string _artRootPath;
    private readonly string _secArtRootPath;
    private readonly AssetBundleManifestReference _config;

    public AssetBundleMgr(string root, Action? onLoaded, Action<string>? onFailed = null)
    {
        _artRootPath = ArtFolder(root);
        _secArtRootPath = ArtFolder(Folders.Packaged);
        string path = FindAsset("Config.json");
        BDebug.Log($"Art加载路径:{path}", "yellow", LogType.UI);
        // The first windows have opened the same folder already: what they read is not read and kept twice.
        AssetBundleMgr? opened = BuiltIn.Opened is { } packaged && packaged.FindAsset("Config.json") == path ? packaged : null;
        if (opened is not null) assetbundleMap = opened.assetbundleMap;
        _config = new AssetBundleManifestReference(path, opened?._config.Manifest) { OnLoaded = onLoaded, OnFailed = onFailed };
    }

    private AssetBundleMgr(string root)
    {
        _artRootPath = _secArtRootPath = ArtFolder(root);
        _config = AssetBundleManifestReference.ReadNow(FindAsset("Config.json"));
    }

    /// <summary>For what has to be there before the first frame. Throws an <see cref="IOException"/> when there is nothing.</summary>
    internal static AssetBundleMgr OpenNow(string root)
    {
        AssetBundleMgr opened = new(root);
        return opened.IsReady ? opened : throw new IOException($"There is no packed content in {root}");
    }

    public Dictionary<string, AssetBundleWapper> assetbundleMap { get; set; } = [];

    public bool IsReady => _config.Manifest is not null;

    internal bool Has(string fullName) => Manifest.GetManifestItemByName(fullName) is not null;

    private ManifestConfig Manifest => _config.Manifest ?? throw new InvalidOperationException("The manifest has not been read yet");

    public string FindAsset(string res)
    {
        string first = IPath.Combine(_artRootPath, res);
        return File.Exists(first) ? first : IPath.Combine(_secArtRootPath, res);
    }

    public T? Load<T>(string path) where T : EngineObject => Load(typeof(T), path) as T;

    internal EngineObject? Load(Type kind, string path)
    {
        string name = BResources.GetFullPath(kind, path);
        if (OpenAll(name) is { } bundles) return TakeOut(Manifest.GetManifestItemByHash(bundles[^1]), bundles[^1], kind);
        BDebug.Log($"[找不到依赖]:path= {name}", "red", LogType.All);
        return null;
    }

    public void AddAssetBundle(string hash, AssetBundle ab)
    {
        if (!assetbundleMap.TryGetValue(hash, out AssetBundleWapper? wrapper))
            assetbundleMap[hash] = wrapper = new AssetBundleWapper(ab);
        else if (wrapper.assetBundle != ab)
            ab.Unload();
        wrapper.Use();
    }

    /// <summary>Opens what an asset needs. Nothing when the manifest does not list it.</summary>
    private string[]? OpenAll(string name)
    {
        string[]? hashes = Manifest.GetDirectDependenciesByName(name);
        foreach (string hash in hashes ?? [])
        {
            string bundle = BundleOf(hash);
            if (assetbundleMap.TryGetValue(bundle, out AssetBundleWapper? open)) open.Use();
            else if (OpenFile(bundle) is { } read) AddAssetBundle(bundle, read);
        }
        return hashes;
    }

    private AssetBundle? OpenFile(string hash)
    {
        AssetBundle? bundle = OpenInKnownForm(FindAsset(hash));
        // A damaged copy gives way to what came with the program.
        if (bundle is null && LocalCopies.Discard(FindAsset(hash))) bundle = OpenInKnownForm(FindAsset(hash));
        if (bundle is null) BDebug.LogError($"ab资源为空:{FindAsset(hash)}", LogType.UI);
        return bundle;
    }

    private EngineObject? TakeOut(ManifestItem? item, string key, Type type)
    {
        if (item is null)
        {
            Log.Error($"不存在:{key}");
            return null;
        }
        ManifestItem? holder = HolderOf(item);
        if (holder is null || GetOpen(holder) is not { } wrapper) return null;
        return holder.Type == AssetTypeEnum.SpriteAtlas
            ? wrapper.LoadTextureFormAtlas(item.Name)
            : wrapper.LoadAsset(item.Name, type);
    }

    private AssetBundleWapper? GetOpen(ManifestItem item)
    {
        if (assetbundleMap.TryGetValue(item.Hash, out AssetBundleWapper? wrapper)) return wrapper;
        BDebug.Log($"资源不存在:{item.Name}", "red", LogType.UI);
        return null;
    }

    /// <summary>The item of the package in which an asset is packed, else its own.</summary>
    private ManifestItem? HolderOf(ManifestItem item) =>
        string.IsNullOrEmpty(item.Package) ? item : Manifest.GetManifestItemByHash(item.Package);

    private string BundleOf(string hash) => Manifest.GetManifestItemByHash(hash)?.BundleHash ?? hash;

    private static string ArtFolder(string root) => $"{root}/{QNUtils.GetPlatformPath()}/Art".Replace('\\', '/');
}

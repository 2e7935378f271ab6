namespace Valley.Engine;

/// <summary>What stands behind <see cref="BResources"/>.</summary>
public interface IResMgr
{
    Dictionary<string, AssetBundleWapper> assetbundleMap { get; set; }

    /// <summary>Releases by the full name that the manifest lists.</summary>
    void UnloadAsset(string name, bool isForceUnload);

    void UnloadAsset<T>(string path, bool isForceUnload) where T : EngineObject;

    void UnloadAllAsset();

    T? Load<T>(string path) where T : EngineObject;

    int AsyncLoad<T>(string path, Action<T?> callback) where T : EngineObject;

    List<int> AsyncLoadAll<T>(List<string> paths, Action<Dictionary<string, T?>> onLoadComplete, Action<int, int>? onLoadProcess)
        where T : EngineObject;

    void LoadCancel(int taskid);

    void LoadCalcelAll();

    /// <summary>One sprite of a picture that holds several.</summary>
    Sprite? Load(string path, string subpath);
}

namespace Valley.Engine;

public partial interface IResMgr
{
    Dictionary<string, AssetBundleWapper> assetbundleMap { get; set; }

    /// <summary>Releases by the full name that the manifest lists.</summary>
    void UnloadAsset(string name, bool isForceUnload);

    void UnloadAllAsset();

    List<int> AsyncLoadAll<T>(List<string> paths, Action<Dictionary<string, T?>> onLoadComplete, Action<int, int>? onLoadProcess)
        where T : EngineObject;

    void LoadCancel(int taskid);

    void LoadCalcelAll();

    /// <summary>One sprite of a picture that holds several.</summary>
    Sprite? Load(string path, string subpath);
}

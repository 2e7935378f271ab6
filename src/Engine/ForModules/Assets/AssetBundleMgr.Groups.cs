/*
 * Loads assets in batches, cancels loads, unloads bundles and fetches single sprites out of an
 * atlas. A batch becomes one task group for each name, and the groups report to a shared
 * dictionary until it is full. The ids that come back are what a single cancel looks for in the
 * group list that the whole class shares. Direct loads look up the manifest by hash or name and
 * yield null when the asset is of another type.
 */
using Valley.Foundation;

namespace Valley.Engine;

public sealed partial class AssetBundleMgr
{
    public List<int> AsyncLoadAll<T>(List<string> paths, Action<Dictionary<string, T?>> onLoadComplete, Action<int, int>? onLoadProcess)
        where T : EngineObject
    {
        List<int> ids = [];
        Dictionary<string, T?> results = [];
        List<(string Name, string[] Hashes)> known = [];
        // Names that the manifest doesn't list are dropped here: they get no id, no entry in the
        // results and no share in the progress. The list has to be complete before the first group
        // is added, because Finish compares with its count.
        foreach (string name in paths.Distinct().Select(BResources.GetFullPath<T>))
            if (Manifest.GetDirectDependenciesByName(name) is { } hashes) known.Add((name, hashes));
        if (known.Count == 0) Tweens.After(0, () => onLoadComplete(results)).InRealTime();
        foreach ((string name, string[] hashes) in known) ids.Add(AddGroup<T>(hashes, (_, it) => Finish(name, it)));
        DoNextTask();
        return ids;

        void Finish(string name, EngineObject? it)
        {
            // A failed load or a wrong type is entered as null, so it still counts towards the
            // end.
            results[name] = it as T;
            onLoadProcess?.Invoke(results.Count, known.Count);
            if (results.Count == known.Count) onLoadComplete(results);
        }
    }

    public void LoadCancel(int taskid)
    {
        int at = _allTaskGroupList.FindIndex(group => group.Id == taskid);
        if (at < 0) return;
        _allTaskGroupList[at].Stop();
        _allTaskGroupList.RemoveAt(at);
    }

    public void LoadCalcelAll()
    {
        foreach (LoaderTaskGroup group in _allTaskGroupList) group.Stop();
        _allTaskGroupList.Clear();
    }

    public void AsyncLoadAssetBundle(string assetHash, bool isLoadObj, Action<LoadAssetState, EngineObject?> callback) =>
        Routines.Start(null, IE_LoadAssetBundle(assetHash, typeof(EngineObject), isLoadObj, callback));

    public void UnloadAllAsset()
    {
        foreach (AssetBundleWapper wrapper in assetbundleMap.Values) wrapper.assetBundle?.Unload();
        assetbundleMap.Clear();
    }

    public Sprite? Load(string path, string subpath)
    {
        if (OpenAll(BResources.GetFullPath<Sprite>(path)) is not { } bundles) return null;
        if (Manifest.GetManifestItemByHash(bundles[^1]) is not { } item)
        {
            Log.Error($"不存在:{bundles[^1]}");
            return null;
        }
        // The atlas may lie in another item's bundle; without such a holder the item's own is
        // used.
        ManifestItem holder = HolderOf(item) ?? item;
        if (GetOpen(holder) is not { } wrapper) return null;
        string name = AssetBundleWapper.FileName(holder.Name);
        return wrapper.LoadAssetWithSubAssets(name).FirstOrDefault(sprite => sprite.Name == subpath);
    }

    public T? LoadFormAssetBundle<T>(string assetHash) where T : EngineObject =>
        TakeOut(Manifest.GetManifestItemByHash(assetHash), assetHash, typeof(T)) as T;

    public T? LoadFormAssetBundleByName<T>(string assetName) where T : EngineObject =>
        TakeOut(Manifest.GetManifestItemByName(assetName), assetName, typeof(T)) as T;
}

public sealed partial class AssetBundleWapper
{
    public IEnumerable<Sprite> LoadAssetWithSubAssets(string texName) =>
        (LoadAsset(texName, typeof(SpriteAtlas)) as SpriteAtlas)?.Sprites ?? [];
}

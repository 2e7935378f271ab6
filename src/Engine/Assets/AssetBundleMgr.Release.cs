/*
 * Gives back what loads have taken. UnloadAsset looks up an asset's hashes in the manifest and
 * either takes one use from each open bundle or, when forced, unloads it whatever its count.
 * Forget and GiveBackFiles pass their request on to the open bundles and leave the counts alone.
 */
using Valley.Foundation;

namespace Valley.Engine;

public sealed partial class AssetBundleMgr
{
    public void UnloadAsset<T>(string path, bool isForceUnload) where T : EngineObject =>
        UnloadAsset(BResources.GetFullPath<T>(path), isForceUnload);

    public void UnloadAsset(string? name, bool isForceUnload)
    {
        if (name is null)
        {
            BDebug.Log("路径不存在", LogType.UI);
            return;
        }
        foreach (string hash in Manifest.GetDirectDependenciesByName(name) ?? [])
            if (assetbundleMap.TryGetValue(hash, out AssetBundleWapper? wrapper)) Release(hash, wrapper, isForceUnload);
        // Unuse unloads a bundle at zero but leaves its entry; without this sweep a later load
        // would find the unloaded bundle in the map.
        foreach ((string hash, AssetBundleWapper wrapper) in assetbundleMap.ToArray())
            if (wrapper.counter < 1) assetbundleMap.Remove(hash);
    }

    internal void Forget<T>() where T : EngineObject
    {
        foreach (AssetBundleWapper wrapper in assetbundleMap.Values) wrapper.assetBundle?.Forget<T>();
    }

    internal void GiveBackFiles()
    {
        foreach (AssetBundleWapper wrapper in assetbundleMap.Values) wrapper.assetBundle?.GiveBackFile();
    }

    private void Release(string hash, AssetBundleWapper wrapper, bool isForceUnload)
    {
        if (!isForceUnload)
        {
            // From 2 uses to 1 the bundle stays open; from 1 to 0 it is unloaded.
            wrapper.Unuse();
            return;
        }
        wrapper.assetBundle?.Unload();
        assetbundleMap.Remove(hash);
        BDebug.Log(hash, LogType.UI);
    }
}

/*
 * Fills the manifest and answers questions about dependencies. Both ways of adding look up the
 * name first, so that an entry with fewer dependencies doesn't replace a fuller one.
 */
using Valley.Foundation;

namespace Valley.Engine;

public sealed partial class ManifestConfig
{
    public string[]? GetDirectDependenciesByHash(string hash) => WithDependencies(hash, GetManifestItemByHash(hash));

    public void AddItem(string name, string hash, List<string> dependencies, AssetTypeEnum type, string? packageName)
    {
        if (Manifest_NameKey.TryGetValue(name, out ManifestItem? known))
        {
            if (known.Hash != hash)
            {
                Log.Error($"有重名：{name},如无显式BResource.Load加载则无视,隐式会自动根据hash算依赖!");
                // The same name with another hash is kept beside the first: "a" is stored as
                // "a_r".
                name += "_r";
            }
            else if (dependencies.Count < known.Depend.Count) return;
        }
        Store(new ManifestItem { Name = name, Hash = hash, Depend = dependencies, Type = type, Package = packageName });
    }

    public void AddItem(ManifestItem item)
    {
        // Equal counts pass, so the later item is stored; hashes aren't compared here.
        if (Manifest_NameKey.TryGetValue(item.Name, out ManifestItem? known) && known.Depend.Count > item.Depend.Count) return;
        Store(item);
    }

    public List<string> GetAllAssetBundles() =>
        [.. Manifest_NameKey.SelectMany(entry => entry.Value.Depend.Prepend(entry.Key)).Distinct()];
}

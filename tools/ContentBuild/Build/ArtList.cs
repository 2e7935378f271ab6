using Valley.Engine;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>The list "Config.json", by which the game finds the bundle of an asset and the bundles that it needs.</summary>
internal static class ArtList
{
    public const string Folder = "Art";

    public static void Write(string folder, IReadOnlyDictionary<string, PackedAsset> assets)
    {
        IEnumerable<ManifestItem> items = assets.Values.Select(asset => new ManifestItem
        {
            Name = asset.Name,
            Hash = asset.Hash,
            Package = asset.Package,
            Type = asset.Type,
            Depend = [.. asset.Needs.Where(need => assets.ContainsKey(need.Name)).Select(need => assets[need.Name].Hash).Distinct()],
        });
        FileHelper.WriteAllText(Path.Combine(folder, "Config.json"), Json.Write(items));
    }
}

using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>The list "Config.json", by which the game finds the bundle of an asset and the bundles that it needs.</summary>
internal static class ArtList
{
    public const string Folder = "Art";

    public static void Write(string folder, IEnumerable<PackedAsset> assets)
    {
        PackedAsset[] all = [.. assets];
        Dictionary<string, string> hashes = all.ToDictionary(asset => asset.Name, asset => asset.Hash);
        var items = all.Select(asset => new
        {
            asset.Name,
            asset.Hash,
            asset.Package,
            asset.Type,
            Depend = asset.Needs.Select(need => need.Name).Where(hashes.ContainsKey).Select(name => hashes[name]).Distinct(),
        });
        FileHelper.WriteAllText(Path.Combine(folder, "Config.json"), Json.Write(items));
    }
}

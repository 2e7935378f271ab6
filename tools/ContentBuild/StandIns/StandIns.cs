using Valley.Engine;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>
/// Tables may name pictures, models and sounds that nobody has made yet. Until then the game gets a marked stand-in
/// under their names, so that it can be played meanwhile.
/// </summary>
internal static class StandIns
{
    public const string Name = "StandIn";

    /// <summary>Adds what is missing to the assets that have been packed.</summary>
    /// <returns>Where they are named.</returns>
    public static List<Fault> Fill(TableSet tables, Dictionary<string, PackedAsset> assets)
    {
        List<Fault> named = [];
        foreach (TableRow row in tables.Rows(typeof(Resourcetration)))
        {
            foreach ((string path, string extension) in NamesOf((Resourcetration)row.Record))
            {
                string name = BResources.ResourcePath + path + extension;
                if (assets.ContainsKey(name) || !assets.TryGetValue(BResources.ResourcePath + Name + extension, out PackedAsset? standIn)) continue;
                assets.Add(name, new PackedAsset { Name = name, Hash = PackOutput.HashOf(name), Package = standIn.Hash, Type = standIn.Type });
                named.Add(row.Fault(nameof(Resourcetration.SimplyChineseResource), $"nobody has made \"{path}{extension}\" yet"));
            }
        }
        return named;
    }

    private static IEnumerable<(string Path, string Extension)> NamesOf(Resourcetration row)
    {
        string extension = row.FileType switch
        {
            1 => ".png",
            2 or 5 => ".prefab",
            4 => ".ogg",
            _ => "",
        };
        if (extension.Length == 0) return [];
        string folder = AnalysisInTranslate.ResourcePath.GetValueOrDefault(row.FolderType, "");
        // "0" in the English column: the Chinese file serves both.
        return new[] { row.SimplyChineseResource, row.EnglishResource }.Where(name => name is not ("" or "0")).Select(name => (folder + name, extension));
    }
}

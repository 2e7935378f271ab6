using System.Text;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Makes the battle maps from their files and checks that they can be played.</summary>
public sealed class MapPacker : IContentPacker
{
    // All maps in one job: the game's path search is made for one thread.
    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        new PackJob("maps", [MapFile.Folder, TableSet.Folder], output => Pack(content, output)),
    ];

    private static void Pack(ContentSource content, PackOutput output)
    {
        foreach (string path in content.Files(MapFile.Folder, "*.csv"))
        {
            if (MapFile.Read(content, path, output) is not { } file) continue;
            PackMap(file, isGuide: false, content.Tables, output);
            if (file.HasGuide) PackMap(file, isGuide: true, content.Tables, output);
        }
    }

    private static void PackMap(MapFile file, bool isGuide, TableSet tables, PackOutput output)
    {
        MapMaker map = new(file, isGuide);
        MapCheck.Run(map, isGuide, tables, output);
        string name = isGuide ? file.Name + "_guide" : file.Name;
        output.Asset($"MapConfig/{name}.txt", Encoding.UTF8.GetBytes(Json.Write(map.Data)), AssetTypeEnum.TextFile);
    }
}

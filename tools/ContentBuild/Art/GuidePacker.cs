/*
 * Makes the tutorial's guide objects in a single job that reads the tables and one map. Pack reads
 * the map first, then lets the ids in the steps' OpenWall decide whether a row becomes a fence or
 * an arrow. Fence and Arrow turn the row's cells into places on the ground through Place, and
 * Piece wraps each result in a node with its position and rotation.
 */
using System.Numerics;
using System.Xml.Linq;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>
/// The fences and arrows of the tutorial. The game puts them at the middle of the map, so each is made where its row of
/// the table says.
/// </summary>
public sealed class GuidePacker : IContentPacker
{
    private const string Map = $"{MapFile.Folder}/map_json_1.csv";
    private const string Post = "MobaBattle/EffectParts/post", Way = "MobaBattle/EffectParts/way";

    /// <summary>Just above the paved places.</summary>
    private const float HeightOfArrow = 0.15f;

    /// <summary>
    /// Both inputs count in the job's fingerprint, so another file read by Pack has to be named
    /// here too, or its changes would not run the job again.
    /// </summary>
    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
        [new PackJob("guides", [TableSet.Folder, Map], output => Pack(content, output))];

    private static void Pack(ContentSource content, PackOutput output)
    {
        if (MapFile.Read(content, Map, output) is not { } file) return;
        MapGround ground = new(file);
        HashSet<int> fences = [.. content.Tables.Rows<Novice>().SelectMany(step => step.OpenWall)];
        Dictionary<int, Resourcetration> resources = content.Tables.Rows<Resourcetration>().ToDictionary(row => row.Id);
        foreach (Noviceresource row in content.Tables.Rows<Noviceresource>())
        {
            if (!resources.TryGetValue(row.Wall, out Resourcetration? resource)) continue;
            string path = AnalysisInTranslate.ResourcePath[resource.FolderType] + resource.SimplyChineseResource;
            XElement guide = ModelTemplate.Node(Path.GetFileName(path));
            guide.Add(fences.Contains(row.Id) ? Fence(row, ground) : [Arrow(row, ground)]);
            // The XML names post and way only as text; the needs let the build check that some job
            // makes them and list their bundles as dependencies.
            output.Object(path, guide, ArtOutput.Need(Post), ArtOutput.Need(Way));
        }
    }

    /// <summary>Along the row, then along the column, as the battle blocks them: each arm leaves its last cell open.</summary>
    private static XElement[] Fence(Noviceresource row, MapGround ground)
    {
        (int column, int line, int lastColumn, int lastLine) = (row.Initial[0], row.Initial[1], row.Destination[0], row.Destination[1]);
        // Both arms start at the Initial cell, which is the corner when row and column both
        // change.
        return [.. Arm(column, lastColumn, at => Place(ground, line, at), 0), .. Arm(line, lastLine, at => Place(ground, at, column), 90)];
    }

    private static IEnumerable<XElement> Arm(int from, int to, Func<int, Vector3> place, int angle)
    {
        if (from == to) yield break;
        // Going from 3 to 7 covers cells 3 to 6: the middle is 4.5 and the length 4. The sign
        // makes 7 to 3 cover 7 to 4, with its middle at 5.5.
        Vector3 middle = (place(from) + place(to - Math.Sign(to - from))) / 2;
        yield return Piece(middle, angle, ModelTemplate.Component(nameof(LightWall), ("length", Math.Abs(to - from)), ("bands", 1), ("post", Post)));
    }

    private static XElement Arrow(Noviceresource row, MapGround ground)
    {
        // The table stores column before row, while Place takes the row first, hence the swapped
        // indexes.
        Vector3 from = Place(ground, row.Initial[1], row.Initial[0]), to = Place(ground, row.Destination[1], row.Destination[0]);
        XElement arrows = ModelTemplate.Component(nameof(WayArrows), ("length", Vector3.Distance(from, to)), ("arrow", Way));
        return Piece((from + to) / 2 + new Vector3(0, HeightOfArrow, 0), Angles.SignedBetween(Vector3.UnitZ, to - from, Vector3.UnitY), arrows);
    }

    private static XElement Piece(Vector3 at, float angle, XElement content) => new("Node", new XAttribute("name", "piece"),
        new XAttribute("position", ModelTemplate.Numbers(at)), new XAttribute("rotation", ModelTemplate.Numbers(new Vector3(0, angle, 0))), content);

    private static Vector3 Place(MapGround ground, int row, int column)
    {
        (double x, double z) = ground.Centre((row, column));
        return new Vector3((float)x, 0, (float)z);
    }
}

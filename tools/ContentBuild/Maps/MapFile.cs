/*
 * Reads the CSV file of one map into typed lines and hands them on only when no fault was found.
 * Read converts the rows, takes the first as the map and checks names and sizes of the rest.
 * Faults are gathered in one list and all go to the output before the result is decided, so a
 * single run shows them together. MapMaker relies on this when it parses the names of elements
 * without asking again.
 */
using Valley.Art;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>The lines of "content/maps/NAME.csv"; the first is the map itself with its size and number.</summary>
public sealed class MapFile
{
    public const string Folder = "content/maps";

    private MapFile(string path, IReadOnlyList<TableRow> lines)
    {
        Path = path;
        Lines = lines;
    }

    public string Path { get; }

    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    public IReadOnlyList<TableRow> Lines { get; }

    /// <summary>
    /// The cast holds because only Read calls the constructor, and only after it has found a "Map"
    /// in the first line.
    /// </summary>
    public MapLine Map => (MapLine)Lines[0].Record;

    /// <summary>The tutorial plays on the same ground, against weaker units.</summary>
    public bool HasGuide => Map.GuideLogic > 0;

    /// <summary>Nothing when the lines have faults.</summary>
    public static MapFile? Read(ContentSource content, string path, PackOutput output)
    {
        List<Fault> faults = new();
        List<CsvCell[]> cells = CsvReader.Read(content.ReadText(path));
        TableFileReader reader = new(TableSchema.Of(typeof(MapLine)), path, cells.FirstOrDefault([]), faults);
        // The header is skipped, and rows that come back as null are dropped, so the checks below
        // see only typed lines.
        TableRow[] lines = [.. cells.Skip(1).Select(reader.ReadRow).OfType<TableRow>()];
        // An empty file, another word or a width of 2 gives null. Names can still be checked then,
        // but sizes need the map to compare with.
        MapLine? map = lines is [{ Record: MapLine { What: "Map", Width: > 2, Height: > 2 } first }, ..] ? first : null;
        if (map is null) faults.Add(new Fault(path, 2, 1, "the first line must be a \"Map\" with its width and height"));
        foreach (TableRow line in lines.Skip(1))
        {
            CheckNames(line, faults);
            if (map is not null) CheckSizes(line, map, faults);
        }
        foreach (Fault fault in faults) output.Fault(fault);
        return faults.Count == 0 ? new MapFile(path, lines) : null;
    }

    private static void CheckNames(TableRow row, List<Fault> faults)
    {
        MapLine line = (MapLine)row.Record;
        // What only blocks the ground has no object in the scene, so its look is not checked. The
        // names must match in case as well.
        if (Enum.IsDefined(typeof(GroundCover), line.What)) return;
        if (!Enum.IsDefined(typeof(ETileType), line.What)) faults.Add(row.Fault(nameof(line.What), $"nothing is called \"{line.What}\""));
        if (!Enum.IsDefined(typeof(EnumElementType), line.Look)) faults.Add(row.Fault(nameof(line.Look), $"no element looks like \"{line.Look}\""));
        // An empty RedLook is allowed, since the red side then takes Look.
        if (line.RedLook.Length > 0 && !Enum.IsDefined(typeof(EnumElementType), line.RedLook))
            faults.Add(row.Fault(nameof(line.RedLook), $"no element looks like \"{line.RedLook}\""));
    }

    /// <summary>A point that is forgotten in a number would else grow trees for minutes.</summary>
    private static void CheckSizes(TableRow row, MapLine map, List<Fault> faults)
    {
        MapLine line = (MapLine)row.Record;
        // The longer side is the limit for all columns. On a map of 150 by 80, 555 written for
        // 55.5 is caught, while a z of 120 passes.
        float largest = Math.Max(map.Width, map.Height);
        foreach ((string column, float size) in new[] { (nameof(line.X), line.X), (nameof(line.Z), line.Z), (nameof(line.Radius), line.Radius), (nameof(line.Width), line.Width), (nameof(line.Height), line.Height) })
            if (Math.Abs(size) > largest) faults.Add(row.Fault(column, $"nothing reaches further than the {largest} m of the map"));
        bool isArea = line.What is nameof(ETileType.EBorn) or nameof(ETileType.EMachine) or nameof(ETileType.EGrass) or nameof(ETileType.EDrawingBorn)
            or nameof(ETileType.ESpikeTrap) or nameof(ETileType.EPortal) or nameof(ETileType.EAirWall);
        // Without a width MapMaker would write a single place of 1 m instead of the rectangle
        // given twice.
        if (isArea && line is not { Width: > 0, Height: > 0 }) faults.Add(row.Fault(nameof(line.Width), "an area needs a width and a height"));
    }
}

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

    public MapLine Map => (MapLine)Lines[0].Record;

    /// <summary>The tutorial plays on the same ground, against weaker units.</summary>
    public bool HasGuide => Map.GuideLogic > 0;

    /// <summary>Nothing when the lines have faults.</summary>
    public static MapFile? Read(ContentSource content, string path, PackOutput output)
    {
        List<Fault> faults = new();
        List<CsvCell[]> cells = CsvReader.Read(content.ReadText(path));
        TableFileReader reader = new(TableSchema.Of(typeof(MapLine)), path, cells[0], faults);
        TableRow[] lines = [.. cells.Skip(1).Select(reader.ReadRow).OfType<TableRow>()];
        if (lines is not [{ Record: MapLine { What: "Map", Width: > 2, Height: > 2 } }, ..])
            faults.Add(new Fault(path, 2, 1, "the first line must be a \"Map\" with its width and height"));
        foreach (TableRow line in lines.Skip(1)) CheckNames(line, faults);
        foreach (Fault fault in faults) output.Fault(fault);
        return faults.Count == 0 ? new MapFile(path, lines) : null;
    }

    private static void CheckNames(TableRow row, List<Fault> faults)
    {
        MapLine line = (MapLine)row.Record;
        if (Enum.TryParse(line.What, out GroundCover _)) return;
        if (!Enum.TryParse(line.What, out ETileType _))
            faults.Add(row.Fault(nameof(line.What), $"nothing is called \"{line.What}\""));
        foreach ((string column, string look) in new[] { (nameof(line.Look), line.Look), (nameof(line.RedLook), line.RedLook) })
        {
            if (look.Length > 0 && !Enum.TryParse(look, out EnumElementType _))
                faults.Add(row.Fault(column, $"no element looks like \"{look}\""));
        }
    }
}

using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>A row as the game will read it, and the place of each of its cells.</summary>
public sealed class TableRow(object record, string path, int line)
{
    private readonly Dictionary<string, CsvCell> _cells = [];

    public object Record { get; } = record;

    public string Path { get; } = path;

    public int Line { get; } = line;

    public void Set(TableColumn column, CsvCell cell) => _cells[column.Name] = cell;

    /// <summary>A column that the file does not have points at the row.</summary>
    public Fault Fault(string column, string text)
    {
        CsvCell cell = _cells.GetValueOrDefault(column, new CsvCell("", Line, 1));
        return new Fault(Path, cell.Line, cell.Column, text);
    }
}

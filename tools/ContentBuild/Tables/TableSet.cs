using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>
/// All rows of "content/tables". A table may be spread over several files, TABLE.AREA.csv, one for each feature.
/// </summary>
public sealed class TableSet
{
    public const string Folder = "content/tables";

    private readonly Dictionary<Type, List<TableRow>> _rows = [];
    private readonly Dictionary<Type, HashSet<int>> _ids = [];
    private readonly HashSet<Type> _headless = [];
    private readonly List<Fault> _faults = [];

    private TableSet() { }

    /// <summary>Of the files alone: unknown columns, cells that can't be read, ids that stand twice.</summary>
    public IReadOnlyList<Fault> Faults => _faults;

    /// <summary>Whether a file has a wrong first line: then whole columns are empty, and most other faults are consequences.</summary>
    public bool IsBroken => _headless.Count > 0;

    public static TableSet Read(ContentSource content)
    {
        TableSet tables = new();
        Dictionary<string, TableSchema> schemas = TableSchema.All.ToDictionary(schema => schema.Row.Name);
        foreach (string path in content.Files(Folder, "*.csv"))
        {
            string name = Path.GetFileName(path).Split('.')[0];
            if (schemas.TryGetValue(name, out TableSchema? schema)) tables.ReadFile(schema, path, content.ReadText(path));
            else tables._faults.Add(new Fault(path, 1, 1, $"there is no table \"{name}\""));
        }
        foreach (TableSchema schema in schemas.Values) tables.CheckKeys(schema);
        return tables;
    }

    public IReadOnlyList<TableRow> Rows(Type row) => _rows.GetValueOrDefault(row, []);

    public IEnumerable<T> Rows<T>() where T : ITableRow => Rows(typeof(T)).Select(row => (T)row.Record);

    /// <summary>Whether a table has a row of this id.</summary>
    public bool Has(Type row, int id)
    {
        // Jobs run side by side.
        lock (_ids)
        {
            if (!_ids.TryGetValue(row, out HashSet<int>? known))
            {
                TableColumn key = TableSchema.Of(row).Key!;
                _ids.Add(row, known = [.. Rows(row).Select(target => (int)key.ValueOf(target.Record)!)]);
            }
            return known.Contains(id);
        }
    }

    private void ReadFile(TableSchema schema, string path, string text)
    {
        List<CsvCell[]> lines = CsvReader.Read(text);
        if (lines.Count == 0) return;
        int before = _faults.Count;
        TableFileReader reader = new(schema, path, lines[0], _faults);
        if (_faults.Count > before) _headless.Add(schema.Row);
        if (!_rows.TryGetValue(schema.Row, out List<TableRow>? known)) _rows.Add(schema.Row, known = []);
        known.AddRange(lines.Skip(1).Select(reader.ReadRow).OfType<TableRow>());
    }

    private void CheckKeys(TableSchema schema)
    {
        if (schema.Key is not { } key || _headless.Contains(schema.Row)) return;
        Dictionary<object, TableRow> first = new();
        foreach (TableRow row in Rows(schema.Row))
        {
            object id = key.ValueOf(row.Record)!;
            if (first.TryAdd(id, row)) continue;
            TableRow other = first[id];
            _faults.Add(row.Fault(key.Name, $"{schema.Row.Name} {id} stands also at {other.Path}({other.Line})"));
        }
    }
}

/*
 * Matches the header to the columns of the schema once, in the constructor; ReadRow then turns
 * each line into a record by position. Mistakes go into the caller's list with line and column
 * instead of stopping the reading, so one run can show many.
 */
using System.Globalization;
using System.Text.Json;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Turns the lines of one file into rows.</summary>
internal sealed class TableFileReader
{
    private readonly TableSchema _schema;
    private readonly string _path;
    private readonly List<Fault> _faults;
    /// <summary>
    /// Index i belongs to cell i of each line. Null marks a header that the schema doesn't know: it
    /// is reported once and its cells are skipped.
    /// </summary>
    private readonly TableColumn?[] _columns;

    public TableFileReader(TableSchema schema, string path, CsvCell[] header, List<Fault> faults)
    {
        _schema = schema;
        _path = path;
        _faults = faults;
        _columns = [.. header.Select(FindColumn)];
        if (schema.Key is { } key && !_columns.Contains(key)) Report(header[0], $"the column {key.Name} is missing");
    }

    public TableRow? ReadRow(CsvCell[] cells)
    {
        // With a cell too many or too few, values could land in the wrong columns, so the whole
        // line is dropped.
        if (cells.Length != _columns.Length)
        {
            Report(cells[0], $"{cells.Length} cells, but the first line names {_columns.Length} columns");
            return null;
        }
        TableRow row = new(Activator.CreateInstance(_schema.Row)!, _path, cells[0].Line);
        for (int i = 0; i < cells.Length; i++)
        {
            if (_columns[i] is { } column) ReadCell(row, column, cells[i]);
        }
        return row;
    }

    private void ReadCell(TableRow row, TableColumn column, CsvCell cell)
    {
        // Comes before parsing, so the row is given its cell even when that is empty or
        // unreadable.
        row.Set(column, cell);
        // An empty cell leaves the property as the constructor of the record set it; only a key
        // may not be empty.
        if (cell.Text.Length == 0)
        {
            if (column.IsKey) Report(cell, $"a row needs its {column.Name}");
            return;
        }
        try
        {
            column.SetValue(row.Record, Parse(column, cell.Text));
        }
        catch (Exception cause) when (cause is FormatException or OverflowException or JsonException)
        {
            Report(cell, $"{column.Name}: \"{cell.Text}\" is no {KindOf(column)}");
        }
    }

    /// <summary>
    /// Lists are read as JSON. The text "null" would give no list, so it is thrown as a
    /// JsonException and reported like other bad text. The invariant culture makes "1.5" mean the
    /// same on every machine.
    /// </summary>
    private static object? Parse(TableColumn column, string text) => column.IsList
        ? JsonSerializer.Deserialize(text, column.Type) ?? throw new JsonException()
        : Convert.ChangeType(text, column.Type, CultureInfo.InvariantCulture);

    private static string KindOf(TableColumn column) => column switch
    {
        { IsList: true } => "list such as [1,2,3]",
        { Declaration: "REAL" } => "number",
        _ => "whole number",
    };

    private TableColumn? FindColumn(CsvCell cell)
    {
        TableColumn? found = _schema.Columns.FirstOrDefault(column => column.Name == cell.Text);
        if (found is null) Report(cell, $"{_schema.Row.Name} has no column \"{cell.Text}\"");
        return found;
    }

    private void Report(CsvCell cell, string text) => _faults.Add(new Fault(_path, cell.Line, cell.Column, text));
}

/*
 * Turns result rows into records without searching for properties by name on each row. Reflection
 * builds one table of fills for each T; Of matches it to a statement's columns once and keeps the
 * map on the statement, and Read then runs just the matched fills.
 */
using System.Reflection;

namespace Valley.Foundation;

/// <summary>Fills new records from result rows: a column fills the property whose name is exactly its own.</summary>
internal sealed class RowMap<T> where T : class, new()
{
    private delegate void Fill(T row, TableStatement from, int column);

    private static readonly Dictionary<string, Fill> _fills = typeof(T)
        .GetProperties(BindingFlags.Public | BindingFlags.Instance)
        .Where(property => property.CanWrite)
        .ToDictionary(property => property.Name, Filling);

    private readonly List<(int Column, Fill Fill)> _columns = [];

    private RowMap(TableStatement statement)
    {
        // A column without a writable property of that name is skipped; a property without a
        // column keeps its initial value.
        for (int i = 0; i < statement.ColumnCount; i++)
        {
            if (_fills.TryGetValue(statement.ColumnName(i), out Fill? fill)) _columns.Add((i, fill));
        }
    }

    /// <summary>
    /// The cast needs a kept statement to serve one T only; a map made for another would throw
    /// here.
    /// </summary>
    public static RowMap<T> Of(TableStatement statement) => (RowMap<T>)(statement.Map ??= new RowMap<T>(statement));

    public T Read(TableStatement from)
    {
        T row = new();
        foreach ((int column, Fill fill) in _columns) fill(row, from, column);
        return row;
    }

    /// <summary>Nearly all columns are of one of three types, and the battle reads thousands of them at its start.</summary>
    private static Fill Filling(PropertyInfo property)
    {
        Type type = property.PropertyType;
        if (type == typeof(int)) return Number(Setter<int>(property));
        if (type == typeof(string)) return Text(Setter<string>(property));
        if (type == typeof(List<int>)) return Numbers(Setter<List<int>>(property));
        return (row, from, column) =>
        {
            if (Cell.Read(from, column, type) is { } value) property.SetValue(row, value);
        };
    }

    private static Fill Number(Action<T, int> set) => (row, from, column) => set(row, from.Int(column));

    private static Fill Text(Action<T, string> set) => (row, from, column) =>
    {
        if (from.Text(column) is { } text) set(row, text);
    };

    private static Fill Numbers(Action<T, List<int>> set) => (row, from, column) =>
    {
        ReadOnlySpan<byte> text = from.Bytes(column);
        // An empty cell keeps the record's initial list; Ints would throw on it, as it needs an
        // opening bracket.
        if (text.Length > 0) set(row, JsonLists.Ints(text));
    };

    /// <summary>
    /// The delegate takes the row as its first argument, so one serves all rows and spares a
    /// reflection call for each value.
    /// </summary>
    private static Action<T, TValue> Setter<TValue>(PropertyInfo property) => property.SetMethod!.CreateDelegate<Action<T, TValue>>();
}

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
        for (int i = 0; i < statement.ColumnCount; i++)
        {
            if (_fills.TryGetValue(statement.ColumnName(i), out Fill? fill)) _columns.Add((i, fill));
        }
    }

    public static RowMap<T> Of(TableStatement statement) => (RowMap<T>)(statement.Map ??= new RowMap<T>(statement));

    public T Read(TableStatement from)
    {
        T row = new();
        foreach ((int column, Fill fill) in _columns) fill(row, from, column);
        return row;
    }

    private static Fill Filling(PropertyInfo property)
    {
        Type type = property.PropertyType;
        if (type == typeof(int)) return Number(property, (from, column) => from.Int(column));
        if (type == typeof(long)) return Number(property, (from, column) => from.Long(column));
        if (type == typeof(double)) return Number(property, (from, column) => from.Double(column));
        if (type == typeof(float)) return Number(property, (from, column) => (float)from.Double(column));
        if (type == typeof(string)) return Text(property);
        if (type == typeof(List<int>)) return Json(property, JsonLists.Ints);
        if (type.IsArray || type.IsGenericType) return (row, from, column) => FillAny(property, row, from, column);
        return (_, _, _) => throw new NotSupportedException($"Don't know how to read {type}");
    }

    private static Fill Number<TValue>(PropertyInfo property, Func<TableStatement, int, TValue> read)
    {
        Action<T, TValue> set = Setter<TValue>(property);
        return (row, from, column) => set(row, read(from, column));
    }

    private static Fill Text(PropertyInfo property)
    {
        Action<T, string> set = Setter<string>(property);
        return (row, from, column) =>
        {
            if (from.Text(column) is { } text) set(row, text);
        };
    }

    private static Fill Json<TValue>(PropertyInfo property, Func<ReadOnlySpan<byte>, TValue> parse)
    {
        Action<T, TValue> set = Setter<TValue>(property);
        return (row, from, column) =>
        {
            ReadOnlySpan<byte> text = from.Bytes(column);
            if (text.Length > 0) set(row, parse(text));
        };
    }

    private static void FillAny(PropertyInfo property, T row, TableStatement from, int column)
    {
        ReadOnlySpan<byte> text = from.Bytes(column);
        if (text.Length > 0) property.SetValue(row, JsonLists.Any(text, property.PropertyType));
    }

    private static Action<T, TValue> Setter<TValue>(PropertyInfo property) => property.SetMethod!.CreateDelegate<Action<T, TValue>>();
}

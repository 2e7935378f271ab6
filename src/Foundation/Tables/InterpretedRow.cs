using System.Reflection;

namespace Valley.Foundation;

/// <summary>Fills a record whose class is interpreted: a column fills the property whose name is exactly its own.</summary>
internal static class InterpretedRow
{
    public static object Read(Type type, TableStatement from)
    {
        object row = OwnCode.Create(type);
        for (int i = 0; i < from.ColumnCount; i++)
        {
            if (type.GetProperty(from.ColumnName(i)) is not { CanWrite: true } property) continue;
            if (Value(property, from, i) is { } value) property.SetValue(row, value);
        }
        return row;
    }

    private static object? Value(PropertyInfo property, TableStatement from, int column)
    {
        Type type = property.PropertyType;
        if (type == typeof(int)) return from.Int(column);
        if (type == typeof(long)) return from.Long(column);
        if (type == typeof(double)) return from.Double(column);
        if (type == typeof(float)) return (float)from.Double(column);
        if (type == typeof(string)) return from.Text(column);
        ReadOnlySpan<byte> text = from.Bytes(column);
        return text.Length > 0 ? JsonLists.Any(text, type) : null;
    }
}

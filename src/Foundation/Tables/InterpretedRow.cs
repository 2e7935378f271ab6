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
            if (Cell.Read(from, i, property.PropertyType) is { } value) property.SetValue(row, value);
        }
        return row;
    }
}

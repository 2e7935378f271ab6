namespace Valley.Foundation;

/// <summary>What a column can hold: the types that its property may have.</summary>
internal static class Cell
{
    /// <summary>
    /// Whole numbers must be declared as such: many look-ups compare with a quoted number, which finds nothing
    /// in a column without a type.
    /// </summary>
    public static string DeclarationOf(Type type)
    {
        if (type == typeof(int) || type == typeof(long)) return "INTEGER";
        return type == typeof(double) || type == typeof(float) ? "REAL" : "TEXT";
    }

    /// <returns>Nothing for an empty cell that is no number.</returns>
    public static object? Read(TableStatement from, int column, Type type)
    {
        if (type == typeof(int)) return from.Int(column);
        if (type == typeof(long)) return from.Long(column);
        if (type == typeof(double)) return from.Double(column);
        if (type == typeof(float)) return (float)from.Double(column);
        if (type == typeof(string)) return from.Text(column);
        if (!type.IsArray && !type.IsGenericType) throw new NotSupportedException($"Don't know how to read {type}");
        ReadOnlySpan<byte> text = from.Bytes(column);
        return text.Length > 0 ? JsonLists.Any(text, type) : null;
    }
}

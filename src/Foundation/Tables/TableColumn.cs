using System.Collections;
using System.Reflection;

namespace Valley.Foundation;

public sealed record TableColumn(PropertyInfo Property)
{
    public string Name => Property.Name;

    public Type Type => Property.PropertyType;

    /// <summary>The type of row that the column's ids name, if any.</summary>
    public Type? References { get; } = Property.GetCustomAttribute<ReferencesAttribute>()?.Row;

    public bool IsList => Type != typeof(string) && typeof(IEnumerable).IsAssignableFrom(Type);

    /// <summary>
    /// Whole numbers must be declared as such: many look-ups compare with a quoted number, which finds nothing
    /// in a column without a type.
    /// </summary>
    public string Declaration => Type switch
    {
        _ when Type == typeof(int) || Type == typeof(long) => "INTEGER",
        _ when Type == typeof(double) || Type == typeof(float) => "REAL",
        _ => "TEXT",
    };
}

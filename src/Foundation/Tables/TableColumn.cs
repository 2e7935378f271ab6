using System.Collections;
using System.Reflection;

namespace Valley.Foundation;

/// <summary>A column of a table: a property of its row type.</summary>
public sealed class TableColumn(PropertyInfo property)
{
    private const string KeyName = "Id";

    public string Name => property.Name;

    public Type Type => property.PropertyType;

    public bool IsKey => Name == KeyName;

    /// <summary>The type of row that the column's ids name, if any.</summary>
    public Type? References { get; } = property.GetCustomAttribute<ReferencesAttribute>()?.Row;

    public bool IsList => Type != typeof(string) && Type.IsAssignableTo(typeof(IEnumerable));

    public string Declaration => Cell.DeclarationOf(Type);

    public object? ValueOf(object row) => property.GetValue(row);

    public void SetValue(object row, object? value) => property.SetValue(row, value);

    /// <summary>The value as the database holds it: lists are JSON.</summary>
    public object? CellOf(object row) => IsList ? Json.Write(ValueOf(row)) : ValueOf(row);
}

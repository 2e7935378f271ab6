using System.Reflection;

namespace Valley.Foundation;

/// <summary>The table of a row type: its name is the type's name in lower case, its columns are the type's properties.</summary>
public sealed class TableSchema
{
    private TableSchema(Type row)
    {
        Row = row;
        Columns = [.. row.GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(property => property.CanWrite)
            .Select(property => new TableColumn(property))];
        Key = Columns.FirstOrDefault(column => column.IsKey);
    }

    /// <summary>All tables of the game.</summary>
    public static IReadOnlyList<TableSchema> All { get; } =
        [.. typeof(ITableRow).Assembly.GetTypes().Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(ITableRow))).Select(Of)];

    public Type Row { get; }

    public string TableName => NameOf(Row);

    public IReadOnlyList<TableColumn> Columns { get; }

    public TableColumn? Key { get; }

    public static TableSchema Of(Type row) => new(row);

    public static string NameOf(Type row) => row.Name.ToLowerInvariant();
}

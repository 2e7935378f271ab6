using System.Collections;

namespace Valley.Foundation;

/// <summary>The side that builds the tables; it needs a connection that can write.</summary>
public sealed partial class SQLiteService
{
    /// <summary>Leaves an empty table, whatever there was before.</summary>
    public void CreateDBByType(Type row)
    {
        TableSchema schema = TableSchema.Of(row);
        Open.Execute($"drop table if exists {schema.TableName}");
        Open.Execute($"create table {schema.TableName} ({string.Join(", ", schema.Columns.Select(Declaration))})");
    }

    public void CreateTableDB<T>() where T : class => CreateDBByType(typeof(T));

    public void DropTableDB<T>() where T : class => Open.Execute($"drop table {TableSchema.NameOf(typeof(T))}");

    /// <summary>All rows must be of one type.</summary>
    public void InsertTable(IEnumerable rows)
    {
        TableSchema? schema = null;
        TableStatement? insert = null;
        foreach (object row in rows)
        {
            schema ??= TableSchema.Of(row.GetType());
            insert ??= Open.Prepare($"insert into {schema.TableName} values ({string.Join(", ", schema.Columns.Select(_ => "?"))})");
            Run(insert, schema.Columns.Select(column => column.CellOf(row)));
        }
        insert?.Dispose();
    }

    public void InsertDB<T>(T row) where T : class => InsertTable(new[] { row });

    public void UpdateDB<T>(T row) where T : class
    {
        TableSchema schema = TableSchema.Of(typeof(T));
        string cells = string.Join(", ", schema.Columns.Select(column => $"\"{column.Name}\" = ?"));
        using TableStatement update = Open.Prepare($"update {schema.TableName} set {cells} where {KeyOf(schema).Name} = ?");
        Run(update, schema.Columns.Append(KeyOf(schema)).Select(column => column.CellOf(row)));
    }

    public void DeleteDB<T>(T row) where T : class
    {
        TableSchema schema = TableSchema.Of(typeof(T));
        using TableStatement delete = Open.Prepare($"delete from {schema.TableName} where {KeyOf(schema).Name} = ?");
        Run(delete, [KeyOf(schema).CellOf(row)]);
    }

    public void DeleteAllDB<T>() where T : class => Open.Execute($"delete from {TableSchema.NameOf(typeof(T))}");

    public List<T> GetTable<T>() where T : class, new() => GetTableRuntime().ToSearch<T>("*");

    private TableConnection Open => Connection ?? throw new InvalidOperationException("Cannot create commands from unopened database");

    private static TableColumn KeyOf(TableSchema schema) =>
        schema.Key ?? throw new InvalidOperationException($"The rows of {schema.TableName} have no key");

    private static string Declaration(TableColumn column) =>
        $"\"{column.Name}\" {column.Declaration}{(column.IsKey ? " primary key" : "")}";

    private static void Run(TableStatement statement, IEnumerable<object?> values)
    {
        int index = 0;
        foreach (object? value in values) statement.Bind(++index, value);
        statement.Step();
        statement.Reset();
    }
}

/*
 * Creates, drops and empties tables by row type, and writes single rows. Updates and deletes find
 * their row by the key column of the type's TableSchema, so they throw for a type without a key,
 * while the other methods do not ask for one.
 */
namespace Valley.Foundation;

public sealed partial class SQLiteService
{
    public void CreateTableDB<T>() where T : class => CreateDBByType(typeof(T));

    public void DropTableDB<T>() where T : class => Open.Execute($"drop table {TableSchema.NameOf(typeof(T))}");

    /// <summary>
    /// Goes through InsertTable as an array of one.
    /// </summary>
    public void InsertDB<T>(T row) where T : class => InsertTable(new[] { row });

    public void UpdateDB<T>(T row) where T : class
    {
        TableSchema schema = TableSchema.Of(typeof(T));
        string cells = string.Join(", ", schema.Columns.Select(column => $"\"{column.Name}\" = ?"));
        using TableStatement update = Open.Prepare($"update {schema.TableName} set {cells} where {KeyOf(schema).Name} = ?");
        // Values fill the question marks in order: first the columns as they were joined above,
        // then the key once more for the where clause.
        Run(update, schema.Columns.Append(KeyOf(schema)).Select(column => column.CellOf(row)));
    }

    public void DeleteDB<T>(T row) where T : class
    {
        TableSchema schema = TableSchema.Of(typeof(T));
        using TableStatement delete = Open.Prepare($"delete from {schema.TableName} where {KeyOf(schema).Name} = ?");
        Run(delete, [KeyOf(schema).CellOf(row)]);
    }

    public void DeleteAllDB<T>() where T : class => Open.Execute($"delete from {TableSchema.NameOf(typeof(T))}");

    private static TableColumn KeyOf(TableSchema schema) =>
        schema.Key ?? throw new InvalidOperationException($"The rows of {schema.TableName} have no key");
}

/*
 * Drops and recreates a table from its row type, and fills it from row objects. TableSchema gives
 * both steps the same columns in the same order, so values go in by position. The table must exist
 * before rows are inserted.
 */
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

    /// <summary>All rows must be of one type.</summary>
    public void InsertTable(IEnumerable rows)
    {
        TableSchema? schema = null;
        TableStatement? insert = null;
        foreach (object row in rows)
        {
            // The first row fixes the table and the statement; with no rows nothing is prepared or
            // written.
            schema ??= TableSchema.Of(row.GetType());
            insert ??= Open.Prepare($"insert into {schema.TableName} values ({string.Join(", ", schema.Columns.Select(_ => "?"))})");
            Run(insert, schema.Columns.Select(column => column.CellOf(row)));
        }
        insert?.Dispose();
    }

    public List<T> GetTable<T>() where T : class, new() => GetTableRuntime().ToSearch<T>("*");

    private TableConnection Open => Connection ?? throw new InvalidOperationException("Cannot create commands from unopened database");

    /// <summary>
    /// Only a column named Id gets "primary key", so SQLite refuses a second row with the same id.
    /// </summary>
    private static string Declaration(TableColumn column) =>
        $"\"{column.Name}\" {column.Declaration}{(column.IsKey ? " primary key" : "")}";

    private static void Run(TableStatement statement, IEnumerable<object?> values)
    {
        // SQLite counts parameters from 1, so the index is raised before each bind.
        int index = 0;
        foreach (object? value in values) statement.Bind(++index, value);
        statement.Step();
        statement.Reset();
    }
}

namespace Valley.Foundation;

/// <summary>Hands out a fresh query over one connection.</summary>
public sealed partial class SQLiteService(TableConnection? connection)
{
    public TableConnection? Connection { get; } = connection;

    public RowQuery GetTableRuntime() => new(Connection);

    public void Close() => Connection?.Close();
}

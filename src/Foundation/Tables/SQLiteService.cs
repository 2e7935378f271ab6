namespace Valley.Foundation;

/// <summary>Hands out a fresh query over one connection.</summary>
public sealed partial class SQLiteService(TableConnection? connection)
{
    public TableConnection? Connection { get; } = connection;

    public RowQuery GetTableRuntime() => new(Connection);

    /// <summary>The first row with this id; none when there is no such row.</summary>
    public T? FindRow<T>(int id) where T : class, new() => GetTableRuntime().Where("Id={0}", id).ToSearch<T>("*").FirstOrDefault();

    public void Close() => Connection?.Close();
}

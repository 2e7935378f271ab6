namespace Valley.Foundation;

/// <summary>Every look-up in the configuration tables starts here.</summary>
public static class SqliteHelper
{
    private static SQLiteService _service = new(null);

    /// <summary>Over the connection that is open now, also after the database was opened anew.</summary>
    public static SQLiteService DB
    {
        get
        {
            if (_service.Connection != SqliteLoder.Connection) _service = new SQLiteService(SqliteLoder.Connection);
            return _service;
        }
    }
}

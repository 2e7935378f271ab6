namespace Valley.Foundation;

/// <summary>Every look-up in the configuration tables starts here.</summary>
public static class SqliteHelper
{
    private static SQLiteService service = new(null);

    /// <summary>Over the connection that is open now, also after the database was opened anew.</summary>
    public static SQLiteService DB
    {
        get
        {
            if (service.Connection != SqliteLoder.Connection) service = new SQLiteService(SqliteLoder.Connection);
            return service;
        }
    }
}

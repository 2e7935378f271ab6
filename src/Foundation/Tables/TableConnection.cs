using System.Text;
using SQLitePCL;

namespace Valley.Foundation;

/// <summary>
/// An open database file. Statements are prepared once and kept. A read-only connection stays inside one read
/// transaction, because locking the file anew would cost more than the look-up itself.
/// </summary>
public sealed class TableConnection : IDisposable
{
    private const int MostStatements = 500;
    private const int BusyTimeout = 100;

    private readonly Dictionary<(Type Row, string Selection, string Condition), TableStatement> _kept = [];
    private readonly string _path;
    private sqlite3? _handle;

    static TableConnection() => Batteries_V2.Init();

    private TableConnection(string path) => _path = path;

    public bool IsOpen => _handle is not null;

    private sqlite3 Handle => _handle ?? throw new InvalidOperationException("Cannot create commands from unopened database");

    /// <param name="key">Empty for a file that is not enciphered.</param>
    public static TableConnection Open(string path, OpenFlags flags, string key)
    {
        try
        {
            return Open(path, flags, key, isStretched: false);
        }
        catch (DatabaseException fault) when (fault.Code == raw.SQLITE_NOTADB && key.Length > 0)
        {
            return Open(path, flags, key, isStretched: true);
        }
    }

    /// <param name="isStretched">As other tools make such files unless they are told otherwise.</param>
    private static TableConnection Open(string path, OpenFlags flags, string key, bool isStretched)
    {
        TableConnection connection = new(path);
        try
        {
            connection.Start(flags, key, isStretched);
            return connection;
        }
        catch
        {
            connection.Close();
            throw;
        }
    }

    public void Execute(string sql)
    {
        int result = raw.sqlite3_exec(Handle, sql);
        if (result != raw.SQLITE_OK) throw Fault(result);
    }

    /// <summary>All of it or nothing.</summary>
    public void Transact(Action changes)
    {
        Execute("begin");
        try
        {
            changes();
            Execute("commit");
        }
        catch
        {
            // A full disk has ended it already.
            if (raw.sqlite3_get_autocommit(Handle) == 0) Execute("rollback");
            throw;
        }
    }

    /// <summary>Reads the whole file once. Throws when a part of it is damaged.</summary>
    public void CheckWhole()
    {
        using TableStatement check = Prepare("pragma quick_check(1)");
        if (check.Step() && check.Text(0) is not "ok" and { } fault) throw new DatabaseException($"{_path}: {fault}", raw.SQLITE_CORRUPT);
    }

    /// <summary>A statement that the caller disposes of.</summary>
    public TableStatement Prepare(string sql)
    {
        int result = raw.sqlite3_prepare_v3(Handle, sql, raw.SQLITE_PREPARE_PERSISTENT, out sqlite3_stmt statement);
        return result == raw.SQLITE_OK ? new TableStatement(this, statement) : throw Fault(result);
    }

    public void Close()
    {
        DropStatements();
        _handle?.Dispose();
        _handle = null;
    }

    public void Dispose() => Close();

    /// <summary>The statement that reads rows of this type by this condition; it stays prepared for the next time.</summary>
    internal TableStatement KeptReader(Type row, string selection, string condition)
    {
        if (_kept.TryGetValue((row, selection, condition), out TableStatement? statement)) return statement;
        // Conditions with the values written into the text would pile up for ever.
        if (_kept.Count >= MostStatements) DropStatements();
        statement = Prepare(RowQuery.GenerateCommand(selection, TableSchema.NameOf(row), condition));
        _kept.Add((row, selection, condition), statement);
        return statement;
    }

    internal DatabaseException Fault(int code) => new($"{_path}: {raw.sqlite3_errmsg(Handle).utf8_to_string()} ({code})", code);

    private void Start(OpenFlags flags, string key, bool isStretched)
    {
        Check(raw.sqlite3_open_v2(_path, out _handle, (int)flags, null));
        if (key.Length > 0)
        {
            Check(raw.sqlite3_key(_handle, Encoding.UTF8.GetBytes(key)));
            // Stretching protects weak passwords. This key is none, and the default takes half a second of each start.
            if (!isStretched) Execute("pragma kdf_iter = 1000");
        }
        raw.sqlite3_busy_timeout(_handle, BusyTimeout);
        if (flags == OpenFlags.ReadOnly) Execute("begin");
        // Without writable_schema nothing could be read of a file that was cut short.
        if (flags.HasFlag(OpenFlags.Exclusive)) Check(raw.sqlite3_exec(_handle, "pragma writable_schema = on; pragma locking_mode = exclusive; begin exclusive; commit"));
        // A wrong key shows with the first read only.
        Check(raw.sqlite3_exec(_handle, "select count(*) from sqlite_master"));
    }

    private void Check(int result)
    {
        if (result != raw.SQLITE_OK) throw new DatabaseException($"Could not open database file: {_path} ({result})", result);
    }

    private void DropStatements()
    {
        foreach (TableStatement statement in _kept.Values) statement.Dispose();
        _kept.Clear();
    }
}

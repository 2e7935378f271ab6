using System.Collections;

namespace Valley.Foundation;

/// <summary>
/// Finds the table database "Local.db" and opens it: below the given root if it lies there, else a copy in the
/// persistent folder, which is made from the packaged one when it is missing.
/// </summary>
public static partial class SqliteLoder
{
    private const string Database = "Local";

    public static TableConnection? Connection { get; private set; }

    /// <summary>Told each time a connection has been opened.</summary>
    public static Action? CopyComplete { get; set; }

    /// <summary>Told once, with the reason, when there will be no database: no file, or the wrong key.</summary>
    public static Action<string>? LoadFailed { get; set; }

    public static void Load(string root) => connectionDB(root, Database, OpenFlags.ReadOnly);

    /// <summary>For programs without frames, in which nothing could be fetched later: throws when the tables aren't there.</summary>
    public static void LoadAtOnce(string root)
    {
        string file = FileBelow(root, Database);
        bool isThere = File.Exists(file);
        if (isThere) Load(root);
        if (!isThere || Connection is null) throw new FileNotFoundException($"There are no tables to read: {file}");
    }

    public static void connectionDB(string path, string dbName, OpenFlags flags)
    {
        Connection?.Close();
        Connection = null;
        string file = FileBelow(path, dbName);
        if (!File.Exists(file)) IEnumeratorTool.StartRoutine(IE_LoadSqlite(dbName, flags));
        else if (Open(file, flags) is not { } fault) CopyComplete?.Invoke();
        else if (LocalCopies.Discard(file)) IEnumeratorTool.StartRoutine(IE_LoadSqlite(dbName, flags));
        else Fail(fault);
    }

    public static TableConnection CreateConnetion(string path, OpenFlags flags)
    {
        TableConnection connection = TableConnection.Open(path, flags, Keys.Database);
        Log.Info("连接sqlite 成功!");
        return connection;
    }

    /// <returns>What is wrong with the file, or nothing.</returns>
    private static string? Open(string path, OpenFlags flags)
    {
        BDebug.Log("DB加载路径:" + path, "red", LogType.UI);
        TableConnection? opened = null;
        try
        {
            opened = CreateConnetion(path, flags);
            if (LocalCopies.Holds(path)) opened.CheckWhole();
        }
        catch (DatabaseException fault)
        {
            opened?.Close();
            return fault.Message;
        }
        Connection = opened;
        return null;
    }

    /// <summary>A damaged copy gives way to the packaged one, once.</summary>
    private static IEnumerator IE_LoadSqlite(string dbName, OpenFlags flags)
    {
        string local = FileBelow(Folders.Persistent, dbName);
        string? fault = File.Exists(local) ? Open(local, flags) : local;
        if (fault is not null)
        {
            LocalCopies.Discard(local);
            string packaged = FileBelow(Folders.Packaged, dbName);
            // Where updates come, a copy would pass for tables that they have brought.
            Task<bool> copy = Task.Run(() => !File.Exists(LocalCopies.List) && FileHelper.Try(() => FileHelper.WriteAllBytes(local, File.ReadAllBytes(packaged))));
            while (!copy.IsCompleted) yield return null;
            // Where there is none, the packaged one is read where it lies.
            fault = Open(copy.Result || !File.Exists(packaged) ? local : packaged, flags);
        }
        if (fault is null) CopyComplete?.Invoke();
        else Fail(fault);
    }

    private static string FileBelow(string root, string dbName) => IPath.Combine(root, $"{QNUtils.GetPlatformPath()}/{dbName}.db");

    private static void Fail(string reason)
    {
        BDebug.LogError("加载失败DB:" + reason, LogType.UI);
        LoadFailed?.Invoke(reason);
    }
}

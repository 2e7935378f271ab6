/*
 * Serves rows of a read-only database by their number. A table is read whole when its type is
 * first asked for, then kept in _read, so later calls get the same row objects.
 */
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>The game's tables, each read once.</summary>
internal sealed class GameTables : IDisposable
{
    private readonly TableConnection _connection;
    private readonly SQLiteService _database;
    private readonly Dictionary<Type, object> _read = [];

    public GameTables(string content)
    {
        _connection = TableConnection.Open(Path.Combine(content, QNUtils.GetPlatformPath(), "Local.db"), OpenFlags.ReadOnly, Keys.Database);
        _database = new SQLiteService(_connection);
    }

    public IReadOnlyCollection<T> All<T>() where T : class, new() => Table<T>().Values;

    public T? Find<T>(int id) where T : class, new() => Table<T>().GetValueOrDefault(id);

    /// <summary>What a client asks for by an id that doesn't exist is refused.</summary>
    public T Get<T>(int id) where T : class, new() => Find<T>(id) ?? throw new Refusal(Code.NotPossible);

    /// <summary>
    /// Throws a Refusal, as Get does, if the row is missing.
    /// </summary>
    public int Common(int id) => (int)Get<Common>(id).Value;

    public void Dispose() => _connection.Dispose();

    private SortedDictionary<int, T> Table<T>() where T : class, new()
    {
        if (_read.TryGetValue(typeof(T), out object? table)) return (SortedDictionary<int, T>)table;
        // Tables without an Id column are keyed by their Level.
        System.Reflection.PropertyInfo key = typeof(T).GetProperty("Id") ?? typeof(T).GetProperty(nameof(LevelCost.Level))!;
        // Sorted, so All runs from the lowest key up; NewRole relies on it for the first map. Two
        // rows with one key throw here.
        SortedDictionary<int, T> rows = new(_database.GetTable<T>().ToDictionary(row => (int)key.GetValue(row)!));
        _read.Add(typeof(T), rows);
        return rows;
    }
}

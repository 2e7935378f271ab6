using System.Reflection;
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// One table, read whole. Whoever asks gets a row of his own: skills and buffs write into theirs. The lists of a row
/// are shared and may only be replaced.
/// </summary>
internal sealed class BattleTable<T>(Func<T, int> keyOf) : IBattleTable
    where T : class, new()
{
    private static readonly Func<object, object> _clone = typeof(object)
        .GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!
        .CreateDelegate<Func<object, object>>();

    private readonly Dictionary<int, T> _rowByKey = [];
    private volatile List<T>? _rows;

    public void Load()
    {
        if (_rows is not null) return;

        lock (TableBattleTool.Reading)
        {
            if (_rows is not null) return;
            List<T> rows = SqliteHelper.DB.GetTableRuntime().ToSearch<T>("*");
            foreach (T row in rows) _rowByKey.TryAdd(keyOf(row), row);
            _rows = rows;
        }
    }

    public void Clear()
    {
        _rows = null;
        _rowByKey.Clear();
    }

    /// <summary>The first row with the key; without one, the line is logged when there is a line.</summary>
    public T? Find(int key, string? missing = null)
    {
        Load();
        if (_rowByKey.TryGetValue(key, out T? row)) return Copy(row);

        if (missing is not null) Log.Error($"[策划]: {missing}{key}");
        return null;
    }

    public T? FindFirst(Predicate<T> match)
    {
        Load();
        return _rows!.Find(match) is { } row ? Copy(row) : null;
    }

    public List<T> FindAll(Predicate<T> match)
    {
        Load();
        return _rows!.FindAll(match).ConvertAll(Copy);
    }

    public List<T> GetAll(string empty)
    {
        Load();
        if (_rows!.Count == 0) Log.Error($"[策划]: {empty}");
        return _rows.ConvertAll(Copy);
    }

    private static T Copy(T row) => (T)_clone(row);
}

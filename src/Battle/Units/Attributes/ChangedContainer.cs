/*
 * Stores numbers in four parallel lists, where one index gives a key's value, time of last change
 * and dependent relation. A write passes through Find, is dropped if nothing changes, and
 * otherwise tells the listeners and then runs the relation, which may write further keys.
 * Subclasses replace the lookup, the clock and the access to values.
 */
using Valley.Foundation;

namespace Valley.Battle;

public delegate void ChangedHandler(int key, int oldValue, int newValue);

/// <summary>Whole numbers by key. Tells of every real change and recomputes what depends on it.</summary>
public partial class ChangedContainer
{
    private readonly List<int> _keys = [];
    private readonly List<int> _values = [];
    private readonly List<int> _times = [];
    private readonly List<IRelateChanged?> _related = [];

    public event ChangedHandler? OnValueChanged;

    public void Add(int key, IRelateChanged? relate)
    {
        // A subclass's IndexOf must answer negative until the key's row is appended, or the key
        // would be refused here.
        if (ContainsKey(key))
        {
            Log.Error($"[{GetType().FullName}]key={key}已存在，不能重复添加");
            return;
        }

        _keys.Add(key);
        _values.Add(0);
        _times.Add(GetTime());
        _related.Add(relate);
    }

    public bool ContainsKey(int key) => IndexOf(key) >= 0;

    /// <summary>
    /// This is the live list, not a copy; changing it would shift the indexes that the other lists
    /// share.
    /// </summary>
    public List<int> GetAllKey() => _keys;

    public virtual void SetValue(int key, int value)
    {
        int index = Find(key);
        if (index < 0) return;

        int old = _values[index];
        // Stopping at an equal value also ends chains of dependent writes.
        if (old == value) return;

        // The value is stored before anybody is told, so listeners and the relation read the new
        // one.
        _values[index] = value;
        _times[index] = GetTime();
        OnValueChanged?.Invoke(key, old, value);
        _related[index]?.Handler();
    }

    public virtual int GetValue(int key)
    {
        int index = Find(key);
        return index < 0 ? 0 : _values[index];
    }

    /// <summary>
    /// Zeroes all values without raising OnValueChanged or running Handler; relations get only
    /// their own Reset.
    /// </summary>
    public virtual void Reset()
    {
        for (int i = 0; i < _keys.Count; i++)
        {
            _values[i] = 0;
            _times[i] = GetTime();
            _related[i]?.Reset();
        }
    }

    public virtual int GetTime() => 0;

    /// <summary>Where a key lies. Subclasses with a fixed set of keys answer faster than by a search.</summary>
    protected virtual int IndexOf(int key) => _keys.IndexOf(key);

    private int Find(int key)
    {
        int index = IndexOf(key);
        if (index < 0) Log.Error($"[{GetType().FullName}]key={key}不存在");
        return index;
    }
}

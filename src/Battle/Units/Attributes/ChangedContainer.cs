using Valley.Foundation;

namespace Valley.Battle;

public delegate void ChangedHandler(int key, int oldValue, int newValue);

/// <summary>Whole numbers by key. Tells of every real change and recomputes what depends on it.</summary>
public partial class ChangedContainer
{
    private readonly List<int> _lstKey = [];
    private readonly List<int> _lstValue = [];
    private readonly List<int> _lstTime = [];
    private readonly List<IRelateChanged?> _lstRelate = [];

    public event ChangedHandler? OnValueChanged;

    public void Add(int key, IRelateChanged? relate)
    {
        if (ContainsKey(key))
        {
            Log.Error($"[{GetType().FullName}]key={key}已存在，不能重复添加");
            return;
        }

        _lstKey.Add(key);
        _lstValue.Add(0);
        _lstTime.Add(GetTime());
        _lstRelate.Add(relate);
    }

    public bool ContainsKey(int key) => IndexOf(key) >= 0;

    public List<int> GetAllKey() => _lstKey;

    public virtual void SetValue(int key, int value)
    {
        int index = Find(key);
        if (index < 0) return;

        int old = _lstValue[index];
        if (old == value) return;

        _lstValue[index] = value;
        _lstTime[index] = GetTime();
        OnValueChanged?.Invoke(key, old, value);
        _lstRelate[index]?.Handler();
    }

    public virtual int GetValue(int key)
    {
        int index = Find(key);
        return index < 0 ? 0 : _lstValue[index];
    }

    public virtual void Reset()
    {
        for (int i = 0; i < _lstKey.Count; i++)
        {
            _lstValue[i] = 0;
            _lstTime[i] = GetTime();
            _lstRelate[i]?.Reset();
        }
    }

    public virtual int GetTime() => 0;

    /// <summary>Where a key lies. Subclasses with a fixed set of keys answer faster than by a search.</summary>
    protected virtual int IndexOf(int key) => _lstKey.IndexOf(key);

    private int Find(int key)
    {
        int index = IndexOf(key);
        if (index < 0) Log.Error($"[{GetType().FullName}]key={key}不存在");
        return index;
    }
}

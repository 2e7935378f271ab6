using Valley.Foundation;

namespace Valley.Battle;

public delegate void ChangedHandler(int key, int oldValue, int newValue);

/// <summary>Whole numbers by key. Tells of every real change and recomputes what depends on it.</summary>
public class ChangedContainer
{
    private readonly List<int> m_lstKey = [];
    private readonly List<int> m_lstValue = [];
    private readonly List<int> m_lstTime = [];
    private readonly List<IRelateChanged?> m_lstRelate = [];

    public event ChangedHandler? OnValueChanged;

    public void Add(int key, IRelateChanged? relate)
    {
        if (ContainsKey(key))
        {
            Log.Error($"[{GetType().FullName}]key={key}已存在，不能重复添加");
            return;
        }

        m_lstKey.Add(key);
        m_lstValue.Add(0);
        m_lstTime.Add(GetTime());
        m_lstRelate.Add(relate);
    }

    public bool ContainsKey(int key) => IndexOf(key) >= 0;

    public List<int> GetAllKey() => m_lstKey;

    public virtual void SetValue(int key, int value)
    {
        int index = Find(key);
        if (index < 0) return;

        int old = m_lstValue[index];
        if (old == value) return;

        m_lstValue[index] = value;
        m_lstTime[index] = GetTime();
        OnValueChanged?.Invoke(key, old, value);

        // A listener may have ended the unit and with it this container.
        if (index < m_lstRelate.Count) m_lstRelate[index]?.Handler();
    }

    public virtual int GetValue(int key)
    {
        int index = Find(key);
        return index < 0 ? 0 : m_lstValue[index];
    }

    public virtual int GetLastTime(int key)
    {
        int index = Find(key);
        return index < 0 ? 0 : m_lstTime[index];
    }

    public virtual void Reset()
    {
        for (int i = 0; i < m_lstKey.Count; i++)
        {
            m_lstValue[i] = 0;
            m_lstTime[i] = GetTime();
            m_lstRelate[i]?.Reset();
        }
    }

    public virtual void Clear()
    {
        m_lstKey.Clear();
        m_lstValue.Clear();
        m_lstTime.Clear();
        foreach (IRelateChanged? relate in m_lstRelate) relate?.Clear();
        m_lstRelate.Clear();
        OnValueChanged = null;
    }

    public virtual int GetTime() => 0;

    /// <summary>Where a key lies. Subclasses with a fixed set of keys answer faster than by a search.</summary>
    protected virtual int IndexOf(int key) => m_lstKey.IndexOf(key);

    private int Find(int key)
    {
        int index = IndexOf(key);
        if (index < 0) Log.Error($"[{GetType().FullName}]key={key}不存在");
        return index;
    }
}

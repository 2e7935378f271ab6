namespace Valley.Battle;

/// <summary>
/// A list that finds its items at once. Removing an item moves the last one into its place, so the set is walked by
/// position and offers no enumeration.
/// </summary>
public sealed class IndexedSet<T> : IList<T>
    where T : notnull
{
    private readonly List<T> m_List = [];
    private readonly Dictionary<T, int> m_Dictionary = [];

    public int Count => m_List.Count;

    public bool IsReadOnly => false;

    public T this[int index]
    {
        get => m_List[index];
        set
        {
            m_Dictionary.Remove(m_List[index]);
            m_List[index] = value;
            m_Dictionary[value] = index;
        }
    }

    public void Add(T item)
    {
        m_Dictionary.Add(item, m_List.Count);
        m_List.Add(item);
    }

    public bool AddUnique(T item)
    {
        if (Contains(item))
        {
            return false;
        }
        Add(item);
        return true;
    }

    public bool Remove(T item)
    {
        if (!m_Dictionary.TryGetValue(item, out int index))
        {
            return false;
        }
        RemoveAt(index);
        return true;
    }

    public void RemoveAt(int index)
    {
        m_Dictionary.Remove(m_List[index]);
        int last = m_List.Count - 1;
        if (index != last)
        {
            m_List[index] = m_List[last];
            m_Dictionary[m_List[index]] = index;
        }
        m_List.RemoveAt(last);
    }

    public void RemoveAll(Predicate<T> match)
    {
        int index = 0;
        while (index < Count)
        {
            if (match(m_List[index]))
            {
                RemoveAt(index);
            }
            else
            {
                index++;
            }
        }
    }

    public bool Contains(T item) => m_Dictionary.ContainsKey(item);

    public int IndexOf(T item) => m_Dictionary.TryGetValue(item, out int index) ? index : -1;

    public void CopyTo(T[] array, int arrayIndex) => m_List.CopyTo(array, arrayIndex);

    public void Clear()
    {
        m_List.Clear();
        m_Dictionary.Clear();
    }

    public void Sort(Comparison<T> sortLayoutFunction)
    {
        StableSort.Sort(m_List, sortLayoutFunction);
        for (int i = 0; i < m_List.Count; i++)
        {
            m_Dictionary[m_List[i]] = i;
        }
    }

    public void Insert(int index, T item) => throw new NotSupportedException(
        "Random Insertion is semantically invalid, since this structure does not guarantee ordering.");

    public IEnumerator<T> GetEnumerator() => throw new NotImplementedException();

    System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();
}

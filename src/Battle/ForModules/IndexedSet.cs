/*
 * Keeps the items in a list and, beside it, a dictionary from each item to its position, so
 * membership, lookup and removal by item need no scan. Every change has to leave the two in step:
 * adding and removing touch just the entries concerned, while sorting renumbers them all. A
 * position that a caller holds can be stale after a removal or a sort.
 */
namespace Valley.Battle;

/// <summary>
/// A list that finds its items at once. Removing an item moves the last one into its place, so the set is walked by
/// position and offers no enumeration.
/// </summary>
public sealed class IndexedSet<T> : IList<T>
    where T : notnull
{
    private readonly List<T> _list = [];
    private readonly Dictionary<T, int> _dictionary = [];

    public int Count => _list.Count;

    public bool IsReadOnly => false;

    public T this[int index]
    {
        get => _list[index];
        set
        {
            // The old item's entry goes first; were it removed last, setting the same item again
            // would lose its entry.
            _dictionary.Remove(_list[index]);
            _list[index] = value;
            _dictionary[value] = index;
        }
    }

    public void Add(T item)
    {
        // The dictionary throws on a duplicate, so it comes before the list has changed, while the
        // count is still the new item's position.
        _dictionary.Add(item, _list.Count);
        _list.Add(item);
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
        if (!_dictionary.TryGetValue(item, out int index))
        {
            return false;
        }
        RemoveAt(index);
        return true;
    }

    public void RemoveAt(int index)
    {
        _dictionary.Remove(_list[index]);
        int last = _list.Count - 1;
        // Removing position 0 of A, B, C puts C there and records it as 0. The last item has
        // nothing to move, and writing its entry would bring it back into the dictionary.
        if (index != last)
        {
            _list[index] = _list[last];
            _dictionary[_list[index]] = index;
        }
        _list.RemoveAt(last);
    }

    public void RemoveAll(Predicate<T> match)
    {
        int index = 0;
        while (index < Count)
        {
            if (match(_list[index]))
            {
                // The index stays, because the former last item may now stand here untested.
                RemoveAt(index);
            }
            else
            {
                index++;
            }
        }
    }

    public bool Contains(T item) => _dictionary.ContainsKey(item);

    public int IndexOf(T item) => _dictionary.TryGetValue(item, out int index) ? index : -1;

    public void CopyTo(T[] array, int arrayIndex) => _list.CopyTo(array, arrayIndex);

    public void Clear()
    {
        _list.Clear();
        _dictionary.Clear();
    }

    public void Sort(Comparison<T> sortLayoutFunction)
    {
        StableSort.Sort(_list, sortLayoutFunction);
        // Sorting only moves items, so overwriting each position is enough.
        for (int i = 0; i < _list.Count; i++)
        {
            _dictionary[_list[i]] = i;
        }
    }

    public void Insert(int index, T item) => throw new NotSupportedException(
        "Random Insertion is semantically invalid, since this structure does not guarantee ordering.");

    public IEnumerator<T> GetEnumerator() => throw new NotImplementedException();

    System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();
}

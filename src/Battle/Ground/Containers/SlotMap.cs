using System.Diagnostics.CodeAnalysis;

namespace Valley.Battle;

/// <summary>
/// Entries in numbered slots. A new entry takes the slot that was freed last, so after A, B, C, the removal of B and
/// the adding of D the order is A, D, C. For few entries: a key is found by looking through the slots.
/// Walk it from 0 to <see cref="SlotCount"/> and skip the free slots.
/// </summary>
public sealed class SlotMap<TKey, TValue>
    where TKey : notnull
{
    private readonly List<Slot> _slots = [];
    private int _freedLast = -1;

    public int Count { get; private set; }

    /// <summary>Used and free slots.</summary>
    public int SlotCount => _slots.Count;

    public bool TryGetAt(int slot, [MaybeNullWhen(false)] out TValue value)
    {
        value = _slots[slot].Value;
        return _slots[slot].IsUsed;
    }

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        int slot = Find(key);
        value = slot < 0 ? default : _slots[slot].Value;
        return slot >= 0;
    }

    public bool ContainsKey(TKey key) => Find(key) >= 0;

    /// <summary>False, and nothing changes, when the key is there already.</summary>
    public bool TryAdd(TKey key, TValue value)
    {
        if (ContainsKey(key))
        {
            return false;
        }
        Slot entry = new(key, value, IsUsed: true, FreedBefore: -1);
        if (_freedLast < 0)
        {
            _slots.Add(entry);
        }
        else
        {
            int slot = _freedLast;
            _freedLast = _slots[slot].FreedBefore;
            _slots[slot] = entry;
        }
        Count++;
        return true;
    }

    public bool Remove(TKey key)
    {
        int slot = Find(key);
        if (slot < 0)
        {
            return false;
        }
        _slots[slot] = new(default!, default!, IsUsed: false, _freedLast);
        _freedLast = slot;
        Count--;
        return true;
    }

    public void Clear()
    {
        _slots.Clear();
        _freedLast = -1;
        Count = 0;
    }

    private int Find(TKey key)
    {
        for (int slot = 0; slot < _slots.Count; slot++)
        {
            if (_slots[slot].IsUsed && EqualityComparer<TKey>.Default.Equals(_slots[slot].Key, key))
            {
                return slot;
            }
        }
        return -1;
    }

    private readonly record struct Slot(TKey Key, TValue Value, bool IsUsed, int FreedBefore);
}

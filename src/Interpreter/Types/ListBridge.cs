using System.Collections;

namespace Valley.Interpreter;

/// <summary>Stands for a list of the module. The compiler makes one of its own for each "[a, b]" that becomes an interface.</summary>
internal sealed class ListBridge<T> : StandardBridge, IReadOnlyList<T>, IList<T>
{
    private readonly SequenceBridge<T> _items = new();

    private Type Counted => Instance.Type.Is(typeof(IReadOnlyCollection<T>)) ? typeof(IReadOnlyCollection<T>) : typeof(ICollection<T>);

    private Type Indexed => Instance.Type.Is(typeof(IReadOnlyList<T>)) ? typeof(IReadOnlyList<T>) : typeof(IList<T>);

    public int Count => (int)Call(Counted, "get_Count", typeof(int))!;

    public bool IsReadOnly => !Instance.Type.Is(typeof(ICollection<T>)) || (bool)Call(typeof(ICollection<T>), "get_IsReadOnly", typeof(bool))!;

    public T this[int index]
    {
        get => (T)Call(Indexed, "get_Item", typeof(T), index)!;
        set => Call(typeof(IList<T>), "set_Item", typeof(void), index, value);
    }

    public IEnumerator<T> GetEnumerator()
    {
        _items.Instance = Instance;
        return _items.GetEnumerator();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public int IndexOf(T item) => (int)Call(typeof(IList<T>), nameof(IndexOf), typeof(int), item)!;

    public void Insert(int index, T item) => Call(typeof(IList<T>), nameof(Insert), typeof(void), index, item);

    public void RemoveAt(int index) => Call(typeof(IList<T>), nameof(RemoveAt), typeof(void), index);

    public void Add(T item) => Call(typeof(ICollection<T>), nameof(Add), typeof(void), item);

    public void Clear() => Call(typeof(ICollection<T>), nameof(Clear), typeof(void));

    public bool Contains(T item) => (bool)Call(typeof(ICollection<T>), nameof(Contains), typeof(bool), item)!;

    public bool Remove(T item) => (bool)Call(typeof(ICollection<T>), nameof(Remove), typeof(bool), item)!;

    public void CopyTo(T[] array, int start)
    {
        foreach (T item in this) array[start++] = item;
    }
}

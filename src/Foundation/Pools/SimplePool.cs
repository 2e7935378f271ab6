/*
 * Reuses objects through a stack without locking or resetting them; ListPool clears its lists
 * first and keeps one pool per thread.
 */
namespace Valley.Foundation;

/// <summary>Keeps up to <see cref="maxSize"/> objects that were given back; the latest goes out first.</summary>
public sealed class SimplePool<T> where T : class, new()
{
    private readonly Stack<T> _stack = new();
    private int _maxSize;

    public SimplePool(int maxSize) => this.maxSize = maxSize;

    public int maxSize
    {
        get => _maxSize;
        set
        {
            // A negative size counts as 0. Lowering it from 5 to 3 with five waiting drops the
            // latest two.
            _maxSize = Math.Max(0, value);
            while (_stack.Count > _maxSize) _stack.Pop();
        }
    }

    public int Size() => _stack.Count;

    public void Clear() => _stack.Clear();

    public T Get() => _stack.TryPop(out T? waiting) ? waiting : new T();

    public void Recycle(T element)
    {
        if (_stack.TryPeek(out T? latest) && ReferenceEquals(latest, element))
        {
            Log.Error("Internal error. Trying to destroy object that is already released to pool.");
            return;
        }
        // A full pool lets the object go to the garbage collector.
        if (_stack.Count < _maxSize) _stack.Push(element);
    }
}

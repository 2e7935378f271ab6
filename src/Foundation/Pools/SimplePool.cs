namespace Valley.Foundation;

/// <summary>Keeps up to <see cref="maxSize"/> objects that were given back; the latest goes out first.</summary>
public sealed class SimplePool<T> where T : class, new()
{
    private readonly Stack<T> m_Stack = new();
    private int m_MaxSize;

    public SimplePool(int maxSize) => this.maxSize = maxSize;

    public int maxSize
    {
        get => m_MaxSize;
        set
        {
            m_MaxSize = Math.Max(0, value);
            while (m_Stack.Count > m_MaxSize) m_Stack.Pop();
        }
    }

    public int Size() => m_Stack.Count;

    public void Clear() => m_Stack.Clear();

    public T Get() => m_Stack.TryPop(out T? waiting) ? waiting : new T();

    public void Recycle(T element)
    {
        if (m_Stack.TryPeek(out T? latest) && ReferenceEquals(latest, element))
        {
            Log.Error("Internal error. Trying to destroy object that is already released to pool.");
            return;
        }
        if (m_Stack.Count < m_MaxSize) m_Stack.Push(element);
    }
}

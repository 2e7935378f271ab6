namespace Valley.Foundation;

/// <summary>Records that are used again, first in, first out. One pool for each type, without an upper bound.</summary>
public sealed class CObjectPool<T> : Singleton<CObjectPool<T>>, IObjectPool where T : class, IPoolable, new()
{
    private Queue<T> _pool = new();
    private bool _isInitialised;

    /// <summary>Makes a record when none is waiting.</summary>
    public Func<T> Make { get; init; } = static () => new T();

    public void Init(int capacity)
    {
        if (_isInitialised) return;
        _pool = new Queue<T>(capacity);
        _isInitialised = true;
    }

    public T GetObject() => _pool.TryDequeue(out T? waiting) ? waiting : Make();

    public void SaveObject(T obj)
    {
        obj.Reset();
        _pool.Enqueue(obj);
    }

    public IPoolable GetPoolable(params object?[] param) => GetObject();

    public void SavePoolable(IPoolable obj) => SaveObject((T)obj);

    public void Clear()
    {
        _isInitialised = false;
        _pool.Clear();
    }
}

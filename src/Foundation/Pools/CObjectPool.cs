namespace Valley.Foundation;

/// <summary>
/// Records that are used again, first in, first out. One pool for each type, without an upper bound; each thread finds
/// only its own records there.
/// </summary>
public sealed class CObjectPool<T> : Singleton<CObjectPool<T>>, IObjectPool where T : class, IPoolable, new()
{
    private readonly ThreadLocal<Queue<T>> _pool = new(static () => new Queue<T>());

    /// <summary>Makes a record when none is waiting.</summary>
    public Func<T> Make { get; init; } = static () => new T();

    public void Init(int capacity) => _pool.Value!.EnsureCapacity(capacity);

    public T GetObject() => _pool.Value!.TryDequeue(out T? waiting) ? waiting : Make();

    public void SaveObject(T obj)
    {
        obj.Reset();
        _pool.Value!.Enqueue(obj);
    }

    public IPoolable GetPoolable(params object?[] param) => GetObject();

    public void SavePoolable(IPoolable obj) => SaveObject((T)obj);

    public void Clear() => _pool.Value!.Clear();
}

// Both pools are called SimplePool; this one counts what is handed out and belongs to SimplePoolManager.
namespace Valley.Foundation.Tools;

/// <summary>Objects that are made on demand, handed out, given back, and cleaned up together at the end.</summary>
public sealed class SimplePool<T>(int size)
{
    public const int MinSize = 10;

    private readonly List<PoolObject> _cache = new(size);
    private readonly Queue<PoolObject> _queue = new(size);

    public Action<T>? OnClear { get; set; }

    public T? Get(Func<T>? onCreate)
    {
        if (_queue.TryDequeue(out PoolObject? free)) free.Use = true;
        if (free is { _value: { } value }) return value;
        if (onCreate is null) return default;
        if (free is null)
        {
            free = new PoolObject { Use = true };
            _cache.Add(free);
        }
        return free._value = onCreate();
    }

    public void Release(T value)
    {
        foreach (PoolObject held in _cache)
        {
            if (!held.Use || !EqualityComparer<T>.Default.Equals(held._value, value)) continue;
            held.Use = false;
            _queue.Enqueue(held);
        }
    }

    public void Clear()
    {
        foreach (PoolObject held in _cache)
        {
            if (held._value is { } value) OnClear?.Invoke(value);
        }
        _cache.Clear();
        _queue.Clear();
    }

    private sealed class PoolObject
    {
        public T? _value;
        public bool Use;
    }
}

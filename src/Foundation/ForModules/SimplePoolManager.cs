/*
 * Keeps pools by key and makes each one when it is first asked for. Releasing under an unknown key
 * does nothing.
 */
namespace Valley.Foundation.Tools;

/// <summary>One <see cref="SimplePool{T}"/> for each key.</summary>
public sealed class SimplePoolManager<K, T> where K : notnull
{
    private readonly Dictionary<K, SimplePool<T>> _pools = [];

    public SimplePool<T> CreateOrGetPool(K key, Action<T>? onClear) => CreateOrGetPool(key, SimplePool<T>.MinSize, onClear);

    public SimplePool<T> CreateOrGetPool(K key, int size, Action<T>? onClear)
    {
        // Size and onClear count only when the pool is made; later calls with the same key get the
        // existing pool unchanged.
        if (!_pools.TryGetValue(key, out SimplePool<T>? pool))
        {
            pool = new SimplePool<T>(size) { OnClear = onClear };
            _pools.Add(key, pool);
        }
        return pool;
    }

    public T? Get(K key, Func<T>? onCreate, Action<T>? onClear) => CreateOrGetPool(key, onClear).Get(onCreate);

    public void Release(K key, T value)
    {
        if (_pools.TryGetValue(key, out SimplePool<T>? pool)) pool.Release(value);
    }

    /// <summary>
    /// Runs onClear for objects still handed out too, then forgets the pools, so the next request
    /// makes a new one.
    /// </summary>
    public void ClearAll()
    {
        foreach (SimplePool<T> pool in _pools.Values) pool.Clear();
        _pools.Clear();
    }
}

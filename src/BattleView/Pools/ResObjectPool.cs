using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Ready objects of one template: the oldest parked one is taken first, and copies are made when none is left.</summary>
public abstract class ResObjectPool<T> where T : EngineObject
{
    private Queue<T> _pool = new();
    private int _capacity;
    private bool _isInitialised;
    private T? _template;

    public void Init(T? template, int capacity)
    {
        if (_isInitialised) return;
        _isInitialised = true;
        _pool = new Queue<T>(capacity);
        (_template, _capacity) = (template, capacity);
        if (template is null) return;
        for (int i = 0; i < _capacity; i++) RecycleObject(Copy(template));
    }

    /// <summary>Comes back inactive when it was parked, else as the template is; whoever takes it places and shows it.</summary>
    public T? GetObject()
    {
        while (_pool.TryDequeue(out T? parked))
            if (EngineObject.Exists(parked)) return parked;
        return EngineObject.Exists(_template) ? Copy(_template) : null;
    }

    /// <summary>What has been destroyed together with its place stays out.</summary>
    public void RecycleObject(T it)
    {
        if (!EngineObject.Exists(it)) return;
        Reset(it);
        _pool.Enqueue(it);
    }

    protected virtual void Reset(T it)
    {
    }

    protected abstract T Copy(T template);
}

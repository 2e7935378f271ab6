namespace Valley.Foundation;

/// <summary>
/// Named values that tell their listeners when they change. Every manager of the lobby owns one: it declares its
/// names, publishes under them, and knows nobody who listens.
/// </summary>
public class ADataListener
{
    /// <summary>How many values are kept for the first listener of a name.</summary>
    private const int MostCached = 20;

    private readonly Dictionary<string, object?> _dataMap = [];
    private readonly Dictionary<string, LobbySignal<object?>> _callbackMap = [];
    private readonly Dictionary<string, LobbySignal<object?>> _onceCallbackMap = [];
    private readonly Dictionary<string, List<object?>> _valueCacheMap = [];
    private readonly Queue<(string Name, Action<object?> Action)> _removeTaskQueue = new();

    protected IReadOnlyDictionary<string, object?> Values => _dataMap;

    /// <summary>Declares a name; its value stays if it has one.</summary>
    public virtual void AddData(string name) => _dataMap.TryAdd(name, null);

    public virtual void SetData(string name, object? value, bool isTriggerCallback)
    {
        ApplyRemovals();
        if (!_dataMap.ContainsKey(name))
        {
            BDebug.LogError("设置无效,无该数据:" + name, LogType.UI);
            return;
        }
        _dataMap[name] = value;
        if (!isTriggerCallback) return;
        // Taken away first: a listener may tell this name's next value itself.
        while (_onceCallbackMap.Remove(name, out LobbySignal<object?>? once)) once.Dispatch(value);
        if (_callbackMap.TryGetValue(name, out LobbySignal<object?>? listeners)) listeners.Dispatch(value);
        else Cache(name, value);
    }

    public virtual void TriggerEvent(string name, object? value, bool isUseCallback) => SetData(name, value, isUseCallback);

    /// <summary>Asking for a name declares it.</summary>
    public virtual T? GetData<T>(string name)
    {
        if (_dataMap.GetValueOrDefault(name) is { } value) return (T)value;
        _dataMap[name] = null;
        return default;
    }

    /// <param name="isTriggerCacheData">Calls back at once with what was published before anybody listened.</param>
    public virtual void AddListener(string name, Action<object?> callback, bool isTriggerCacheData)
    {
        if (!_dataMap.ContainsKey(name)) BDebug.LogError("暂时无数据,提前监听:" + name, LogType.UI);
        Add(_callbackMap, name, callback, isTriggerCacheData);
    }

    public virtual void AddListenerOnce(string name, Action<object?> callback, bool isTriggerCacheData)
    {
        if (!_dataMap.ContainsKey(name)) BDebug.LogError("无数据,提前监听:" + name, LogType.UI);
        Add(_onceCallbackMap, name, callback, isTriggerCacheData);
    }

    public virtual void ClearListener(string name) => _callbackMap.Remove(name);

    /// <summary>Takes effect with the next value, because a listener may remove itself while it is called.</summary>
    public virtual void RemoveListener(string name, Action<object?> callback) => _removeTaskQueue.Enqueue((name, callback));

    public virtual void RemoveListener(string name) => ClearListener(name);

    /// <summary>In the order in which they were declared.</summary>
    public List<string> GetDataNames() => [.. _dataMap.Keys];

    public bool ContainsKey(string name) => _dataMap.ContainsKey(name);

    private void Add(Dictionary<string, LobbySignal<object?>> map, string name, Action<object?> callback, bool isTriggerCacheData)
    {
        if (!map.TryGetValue(name, out LobbySignal<object?>? listeners)) map.Add(name, listeners = new LobbySignal<object?>());
        listeners.AddListener(callback);
        if (!isTriggerCacheData || !_valueCacheMap.TryGetValue(name, out List<object?>? cached)) return;
        foreach (object? value in cached.ToArray()) callback(value);
        _valueCacheMap[name] = [];
    }

    private protected virtual void Cache(string name, object? value)
    {
        if (!_valueCacheMap.TryGetValue(name, out List<object?>? cached)) _valueCacheMap.Add(name, cached = []);
        if (cached.Count >= MostCached) cached.RemoveAt(0);
        cached.Add(value);
    }

    private void ApplyRemovals()
    {
        while (_removeTaskQueue.TryDequeue(out (string Name, Action<object?> Action) task))
        {
            if (_callbackMap.TryGetValue(task.Name, out LobbySignal<object?>? listeners)) listeners.RemoveListener(task.Action);
        }
    }
}

namespace Valley.Foundation;

/// <summary>What the typed listeners have in common, so that one list can hold them all.</summary>
public abstract class ABaseDataListenerT;

/// <summary>
/// Named values of one type. Unlike <see cref="ADataListener"/> it calls the newest listener first and keeps every
/// value that nobody has heard of yet.
/// </summary>
public class ADataListenerT<T> : ABaseDataListenerT
{
    private readonly Dictionary<string, T?> _dataMap = [];
    private readonly Dictionary<string, List<Subscriber>> _callbackMap = [];
    private readonly Dictionary<string, List<Subscriber>> _onceCallbackMap = [];
    private readonly Dictionary<string, List<T?>> _valueCacheMap = [];

    public virtual void InitData() { }

    public virtual void AddData(string name) => _dataMap.TryAdd(name, default);

    public virtual void SetData(string name, T? value, bool isTriggerCallback)
    {
        if (!_dataMap.ContainsKey(name))
        {
            BDebug.LogError("设置无效,无该数据:" + name, LogType.UI);
            return;
        }
        _dataMap[name] = value;
        if (!isTriggerCallback) return;
        if (_onceCallbackMap.TryGetValue(name, out List<Subscriber>? once)) CallAll(once, value, areDropped: true);
        if (_callbackMap.TryGetValue(name, out List<Subscriber>? listeners)) CallAll(listeners, value, areDropped: false);
        else ListOf(_valueCacheMap, name).Add(value);
    }

    public virtual void TriggerEvent(string name, T? value, bool isUseCallback) => SetData(name, value, isUseCallback);

    /// <summary>Asking for a name declares it.</summary>
    public virtual T? GetData(string name)
    {
        AddData(name);
        return _dataMap[name];
    }

    public virtual void AddListener(string name, Action<T?> callback, bool isTriggerCacheData)
    {
        if (!_dataMap.ContainsKey(name)) BDebug.LogError("暂时无数据,提前监听:" + name, LogType.UI);
        Add(_callbackMap, name, callback, isTriggerCacheData);
    }

    public virtual void AddListenerOnce(string name, Action<T?> callback, bool isTriggerCacheData)
    {
        if (!_dataMap.ContainsKey(name)) BDebug.LogError("无数据,提前监听:" + name, LogType.UI);
        Add(_onceCallbackMap, name, callback, isTriggerCacheData);
    }

    public virtual void ClearListener(string name) => _callbackMap.Remove(name);

    public virtual void RemoveListener(string name, Action<T?> callback)
    {
        if (!_callbackMap.TryGetValue(name, out List<Subscriber>? listeners)) return;
        int at = listeners.FindIndex(subscriber => subscriber.Listener == (Delegate)callback);
        if (at >= 0) listeners.RemoveAt(at);
    }

    public virtual void RemoveListener(string name) => ClearListener(name);

    public List<string> GetDataNames() => [.. _dataMap.Keys];

    public bool ContainsKey(string name) => _dataMap.ContainsKey(name);

    private void Add(Dictionary<string, List<Subscriber>> map, string name, Action<T?> callback, bool isTriggerCacheData)
    {
        ListOf(map, name).Add(new Subscriber(callback));
        if (!isTriggerCacheData || !_valueCacheMap.TryGetValue(name, out List<T?>? cached)) return;
        foreach (T? value in cached.ToArray()) callback(value);
        cached.Clear();
    }

    private static void CallAll(List<Subscriber> listeners, T? value, bool areDropped)
    {
        for (int i = listeners.Count - 1; i >= 0; i--)
        {
            // A listener may have removed others while it was called.
            if (i >= listeners.Count) continue;
            Subscriber listener = listeners[i];
            if (areDropped || listener.IsGone) listeners.RemoveAt(i);
            if (!listener.IsGone) listener.Run(callback => ((Action<T?>)callback)(value));
        }
    }

    private static List<TItem> ListOf<TItem>(Dictionary<string, List<TItem>> map, string name)
    {
        if (!map.TryGetValue(name, out List<TItem>? list)) map.Add(name, list = []);
        return list;
    }
}

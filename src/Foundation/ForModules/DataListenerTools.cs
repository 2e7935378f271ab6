namespace Valley.Foundation;

/// <summary>The calls of <see cref="ADataListener"/> with the members of an enumeration as names.</summary>
public static class DataListenerTools
{
    extension(ADataListener listener)
    {
        public void AddData(Enum name) => listener.AddData(name.ToString());

        public void SetData(Enum name, object? value, bool isTriggerCallback) =>
            listener.SetData(name.ToString(), value, isTriggerCallback);

        public void TriggerEvent(Enum name, object? value, bool isUseCallback) =>
            listener.TriggerEvent(name.ToString(), value, isUseCallback);

        public T? GetData<T>(Enum name) => listener.GetData<T>(name.ToString());

        public void AddListener(Enum name, Action<object?> callback, bool isTriggerCacheData) =>
            listener.AddListener(name.ToString(), callback, isTriggerCacheData);

        public void AddListenerOnce(Enum name, Action<object?> callback, bool isTriggerCacheData) =>
            listener.AddListenerOnce(name.ToString(), callback, isTriggerCacheData);

        public void ClearListener(Enum name) => listener.ClearListener(name.ToString());

        public void RemoveListener(Enum name, Action<object?> callback) => listener.RemoveListener(name.ToString(), callback);

        public void RemoveListener(Enum name) => listener.RemoveListener(name.ToString());

        public bool ContainsKey(Enum name) => listener.ContainsKey(name.ToString());
    }
}

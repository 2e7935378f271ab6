using Valley.Engine;

namespace Valley.Client;

public abstract partial class M_AWindow
{
    private readonly Dictionary<string, Action<object?>> _callbackMap = [];

    public void RegisterAction(string name, Action<object?> handler) => _callbackMap[name] = handler;

    public void SendMessage(M_WindowData data)
    {
        foreach ((string name, object? value) in data.DataMap)
            if (_callbackMap.TryGetValue(name, out Action<object?>? handler)) handler(value);
    }

    public void AsyncLoad(Action callback)
    {
        Load();
        callback();
    }
}

public static partial class M_UITools
{
    public static void AutoSetComValue(Node transform, object data) => UITools.AutoSetComValue(transform, data);
}

public sealed partial class M_WindowData
{
    public static M_WindowData Create() => new();

    public void AddData(string name, object? value) => DataMap[name] = value;

    public void AddEvnet(string name) => DataMap[name] = null;
}

namespace Valley.Foundation;

/// <summary>A listener that several features share by its name.</summary>
public sealed class DataListenerService : ADataListener;

public static partial class DataListenerServer
{
    private static readonly Dictionary<string, DataListenerService> _serviceMap = [];

    public static DataListenerService Create(string name) => GetService(name);

    /// <summary>Makes it when there is none yet.</summary>
    public static DataListenerService GetService(string name)
    {
        if (!_serviceMap.TryGetValue(name, out DataListenerService? service)) _serviceMap.Add(name, service = new DataListenerService());
        return service;
    }
}

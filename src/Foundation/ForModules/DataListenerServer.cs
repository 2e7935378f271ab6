namespace Valley.Foundation;

/// <summary>A listener that several features share by its name.</summary>
public class DataListenerService : ADataListener;

public static class DataListenerServer
{
    private static readonly Dictionary<string, DataListenerService> _serviceMap = [];
    private static readonly Dictionary<string, ABaseDataListenerT> _serviceTMap = [];

    public static DataListenerService Create(string name) => GetService(name);

    /// <summary>Makes it when there is none yet.</summary>
    public static DataListenerService GetService(string name)
    {
        if (!_serviceMap.TryGetValue(name, out DataListenerService? service)) _serviceMap.Add(name, service = new DataListenerService());
        return service;
    }

    /// <summary>From now on the service of this name is the game's own.</summary>
    public static void SetService(string name, DataListenerService service) => _serviceMap[name] = service;

    public static ADataListenerT<T>? Create<T>(string name) => GetService<T>(name);

    /// <summary>Nothing when the service of this name has values of another type.</summary>
    public static ADataListenerT<T>? GetService<T>(string name)
    {
        if (!_serviceTMap.TryGetValue(name, out ABaseDataListenerT? service)) _serviceTMap.Add(name, service = new ADataListenerT<T>());
        return service as ADataListenerT<T>;
    }

    public static void DelService(string name) => _serviceMap.Remove(name);

    /// <summary>The typed ones stay.</summary>
    public static void DelALLService() => _serviceMap.Clear();
}

namespace Valley.Foundation;

public static partial class DataListenerServer
{
    private static readonly Dictionary<string, ABaseDataListenerT> _serviceTMap = [];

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

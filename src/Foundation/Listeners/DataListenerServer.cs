namespace Valley.Foundation;

/// <summary>A listener that several features share by its name.</summary>
public sealed class DataListenerService : ADataListener;

public static class DataListenerServer
{
    private static readonly Dictionary<string, DataListenerService> serviceMap = [];

    public static DataListenerService Create(string name) => GetService(name);

    /// <summary>Makes it when there is none yet.</summary>
    public static DataListenerService GetService(string name)
    {
        if (!serviceMap.TryGetValue(name, out DataListenerService? service)) serviceMap.Add(name, service = new DataListenerService());
        return service;
    }

    public static void DelService(string name) => serviceMap.Remove(name);

    public static void DelALLService() => serviceMap.Clear();
}

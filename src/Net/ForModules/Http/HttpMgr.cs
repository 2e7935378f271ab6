namespace Valley.Net;

/// <summary>Hands out clients again once they are idle, and keeps the layers.</summary>
public sealed class HttpMgr
{
    private readonly Dictionary<int, HttpLayer> layerMap = [];
    private readonly List<HttpClient> httpClients = [];

    private HttpMgr() { }

    public static HttpMgr Inst { get; } = new();

    public HttpClient GetFreeHttpClient(Dictionary<string, string>? heads = null)
    {
        HttpClient? client = httpClients.Find(known => !known.IsBusy);
        if (client is null) httpClients.Add(client = new HttpClient());
        foreach (var (name, value) in heads ?? []) client.SetHeader(name, value);
        return client;
    }

    public HttpLayer GetLayer(int layerid)
    {
        if (!layerMap.TryGetValue(layerid, out HttpLayer? layer)) layerMap[layerid] = layer = new HttpLayer();
        return layer;
    }
}

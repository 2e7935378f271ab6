/*
 * Keeps a pool of HttpClient instances and one HttpLayer for each number, shared through Inst.
 * Both are made when first needed and kept from then on.
 */
namespace Valley.Net;

/// <summary>Hands out clients again once they are idle, and keeps the layers.</summary>
public sealed class HttpMgr
{
    private readonly Dictionary<int, HttpLayer> _layerMap = [];
    private readonly List<HttpClient> _httpClients = [];

    private HttpMgr() { }

    public static HttpMgr Inst { get; } = new();

    public HttpClient GetFreeHttpClient(Dictionary<string, string>? heads = null)
    {
        // Being handed out doesn't make a client busy, only a running transfer does: two calls
        // without one in between can give the same client.
        HttpClient? client = _httpClients.Find(known => !known.IsBusy);
        if (client is null) _httpClients.Add(client = new HttpClient());
        foreach ((string name, string value) in heads ?? []) client.SetHeader(name, value);
        return client;
    }

    public HttpLayer GetLayer(int layerid)
    {
        if (!_layerMap.TryGetValue(layerid, out HttpLayer? layer)) _layerMap[layerid] = layer = new HttpLayer();
        return layer;
    }
}

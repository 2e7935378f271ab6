using Valley.Foundation;

namespace Valley.Net;

/// <summary>
/// The client's side of the gateway: messages are addressed by route names, whose numbers the handshake tells. What
/// arrives waits in one queue until the main thread takes it.
/// </summary>
public sealed class SocketClient
{
    private readonly Lock _lockObj = new();
    private readonly Queue<SocketMsg> _msgCache = new();
    private readonly Dictionary<int, Action<byte[]?>?> _handlers = [];
    private List<string> _route = [];
    private SocketClientChild _nowSocket = new();

    public void Connect(string host, int port)
    {
        _nowSocket.Dispose();
        SocketClientChild link = new();
        // A link that has been left behind has nothing more to say.
        link.Init(msg => ReceiveMsg(link, msg), InitRoute);
        _nowSocket = link;
        link.Connect(host, port);
    }

    public void DisConnect()
    {
        _nowSocket.DisConnect();
        lock (_lockObj) _msgCache.Clear();
    }

    public void SendMsg(string cmd, ReadOnlySpan<byte> body)
    {
        int index = GetCmdIndex(cmd);
        if (index < 0) Log.Info($"cmd not exists: {cmd}");
        else _nowSocket.Send(index, body);
    }

    /// <summary>One handler a route; it stays after it has run.</summary>
    public void AddHandler(string cmd, Action<byte[]?>? handler)
    {
        lock (_lockObj)
        {
            if (FindRoute(cmd) is { } index) _handlers[index] = handler;
        }
    }

    public void RemoveHandler(string cmd, Action<byte[]?>? handler = null)
    {
        lock (_lockObj)
        {
            if (FindRoute(cmd) is { } index) _handlers.Remove(index);
        }
    }

    public void OnOpen(Action handler) => SetEvent(SocketOpenOrClose.open, handler);

    public void OnClose(Action handler) => SetEvent(SocketOpenOrClose.close, handler);

    public int GetCmdIndex(string cmd)
    {
        lock (_lockObj) return _route.IndexOf(cmd);
    }

    public string? GetCmdString(int index)
    {
        lock (_lockObj) return index >= 0 && index < _route.Count ? _route[index] : null;
    }

    /// <summary>Runs the handler of at most one message: once a rendered frame, on the main thread.</summary>
    public void ReadTcpMsg()
    {
        lock (_lockObj)
        {
            if (_msgCache.TryDequeue(out SocketMsg msg) && _handlers.TryGetValue(msg.msgId, out Action<byte[]?>? handler)) handler?.Invoke(msg.msg);
        }
    }

    /// <summary>Datagrams share routes and handlers, but not the queue: the handler runs at once, on the thread that received.</summary>
    public void ReadUdpMsg(int index, byte[] body)
    {
        Action<byte[]?>? handler;
        lock (_lockObj) _handlers.TryGetValue(index, out handler);
        handler?.Invoke(body);
    }

    public void InitRoute(List<string> routes)
    {
        lock (_lockObj) _route = [.. routes];
    }

    private void ReceiveMsg(SocketClientChild link, SocketMsg msg)
    {
        lock (_lockObj)
        {
            if (link == _nowSocket) _msgCache.Enqueue(msg);
        }
    }

    private void SetEvent(SocketOpenOrClose kind, Action handler)
    {
        lock (_lockObj) _handlers[(int)kind] = _ => handler();
    }

    private int? FindRoute(string cmd)
    {
        int index = _route.IndexOf(cmd);
        if (index >= 0) return index;
        Log.Warning($"cmd not exists: {cmd}");
        return null;
    }
}

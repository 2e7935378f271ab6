using Valley.Foundation;

namespace Valley.Net;

/// <summary>
/// The client's side of the gateway: messages are addressed by route names, whose numbers the handshake tells. What
/// arrives waits in one queue until the main thread takes it.
/// </summary>
public sealed class SocketClient
{
    private readonly Lock lockObj = new();
    private readonly Queue<SocketMsg> msgCache = new();
    private readonly Dictionary<int, Action<byte[]?>?> handlers = [];
    private List<string> route = [];
    private SocketClientChild nowSocket = new();

    public void Connect(string host, int port)
    {
        nowSocket.Dispose();
        SocketClientChild link = new();
        // A link that has been left behind has nothing more to say.
        link.Init(msg => ReceiveMsg(link, msg), InitRoute);
        nowSocket = link;
        link.Connect(host, port);
    }

    public void DisConnect()
    {
        nowSocket.DisConnect();
        lock (lockObj) msgCache.Clear();
    }

    public void SendMsg(string cmd, ReadOnlySpan<byte> body)
    {
        int index = GetCmdIndex(cmd);
        if (index < 0) Log.Info($"cmd not exists: {cmd}");
        else nowSocket.Send(index, body);
    }

    /// <summary>One handler a route; it stays after it has run.</summary>
    public void AddHandler(string cmd, Action<byte[]?>? handler)
    {
        lock (lockObj)
        {
            if (FindRoute(cmd) is { } index) handlers[index] = handler;
        }
    }

    public void RemoveHandler(string cmd, Action<byte[]?>? handler = null)
    {
        lock (lockObj)
        {
            if (FindRoute(cmd) is { } index) handlers.Remove(index);
        }
    }

    public void OnOpen(Action handler) => SetEvent(SocketOpenOrClose.open, handler);

    public void OnClose(Action handler) => SetEvent(SocketOpenOrClose.close, handler);

    public int GetCmdIndex(string cmd)
    {
        lock (lockObj) return route.IndexOf(cmd);
    }

    public string? GetCmdString(int index)
    {
        lock (lockObj) return index >= 0 && index < route.Count ? route[index] : null;
    }

    /// <summary>Runs the handler of at most one message: once a rendered frame, on the main thread.</summary>
    public void ReadTcpMsg()
    {
        lock (lockObj)
        {
            if (msgCache.TryDequeue(out SocketMsg msg) && handlers.TryGetValue(msg.msgId, out Action<byte[]?>? handler)) handler?.Invoke(msg.msg);
        }
    }

    /// <summary>Datagrams share routes and handlers, but not the queue: the handler runs at once, on the thread that received.</summary>
    public void ReadUdpMsg(int index, byte[] body)
    {
        Action<byte[]?>? handler;
        lock (lockObj) handlers.TryGetValue(index, out handler);
        handler?.Invoke(body);
    }

    public void InitRoute(List<string> routes)
    {
        lock (lockObj) route = [.. routes];
    }

    private void ReceiveMsg(SocketClientChild link, SocketMsg msg)
    {
        lock (lockObj)
        {
            if (link == nowSocket) msgCache.Enqueue(msg);
        }
    }

    private void SetEvent(SocketOpenOrClose kind, Action handler)
    {
        lock (lockObj) handlers[(int)kind] = _ => handler();
    }

    private int? FindRoute(string cmd)
    {
        int index = route.IndexOf(cmd);
        if (index >= 0) return index;
        Log.Warning($"cmd not exists: {cmd}");
        return null;
    }
}

using System.Collections.Concurrent;
using Valley.Foundation;

namespace Valley.Net;

/// <summary>
/// The client's side of the gateway: messages are addressed by route names, whose numbers each handshake tells anew. What
/// arrives waits in one queue until the main thread takes it.
/// </summary>
public sealed class SocketClient
{
    /// <summary>Bytes. Each picture takes one message; a gateway that says so much more is out of order and must not fill the memory.</summary>
    private const int MostWaiting = 32 << 20;

    /// <summary>An empty message takes room, too.</summary>
    private const int LeastOfMessage = 1 << 10;

    private readonly Lock _lockObj = new();
    private readonly Queue<(string? Route, SocketMsg Msg)> _msgCache = new();
    private readonly Dictionary<string, Action<byte[]?>?> _handlers = [];
    private readonly ConcurrentDictionary<string, Action<byte[]?>> _datagramHandlers = [];
    private readonly WaitingRequests _waiting = new();
    private List<string> _route = [];
    private SocketClientChild _nowSocket = new();
    private Action? _opened, _closed;
    private long _waitingBytes;

    public TimeSpan PatienceForHandshake { get; set; } = TimeSpan.FromSeconds(10);

    /// <summary>After that a request counts as unanswered. The link stays: whether it lives is told by its heartbeat.</summary>
    public TimeSpan PatienceForAnswers { get; set; } = TimeSpan.FromSeconds(15);

    public void Connect(string host, int port)
    {
        SocketClientChild link = new();
        link.Init(msg => ReceiveMsg(link, msg), routes => InitRoute(link, routes));
        Replace(link);
        link.Connect(host, port, PatienceForHandshake);
    }

    /// <summary>The close handler hears nothing of it, but whoever waits for an answer does.</summary>
    public void DisConnect() => Replace(new SocketClientChild());

    /// <summary>Ends an open link as if it had been lost.</summary>
    public void GiveUp()
    {
        if (_nowSocket.IsOpen) _nowSocket.SocketClose("The gateway doesn't answer");
    }

    /// <summary>For what gets no answer, or one that nobody waits for.</summary>
    public void SendMsg(string cmd, ReadOnlySpan<byte> body)
    {
        int index = GetCmdIndex(cmd);
        if (index < 0) Log.Info($"cmd not exists: {cmd}");
        else _nowSocket.Send(index, body);
    }

    /// <param name="reply">Called once: with the answer, or with nothing when there will be none.</param>
    public void Request(string cmd, ReadOnlySpan<byte> body, Action<byte[]?> reply)
    {
        bool canAsk = _nowSocket.IsOpen && GetCmdIndex(cmd) >= 0;
        // Before it is sent: nothing may overtake it.
        if (canAsk) _waiting.Add(cmd, reply);
        SendMsg(cmd, body);
        if (!canAsk) reply(null);
    }

    /// <summary>
    /// One handler a route, for what comes unasked; it stays after it has run, and through other links. Only a route of the last
    /// handshake can get one, so handlers are added when a link has opened.
    /// </summary>
    public void AddHandler(string cmd, Action<byte[]?>? handler)
    {
        if (Exists(cmd)) _handlers[cmd] = handler;
    }

    /// <param name="handler">Isn't compared: a route has only one.</param>
    public void RemoveHandler(string cmd, Action<byte[]?>? handler = null)
    {
        if (Exists(cmd)) _handlers.Remove(cmd);
    }

    public void OnOpen(Action handler) => _opened = handler;

    public void OnClose(Action handler) => _closed = handler;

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
        (string? Route, SocketMsg Msg) next;
        bool isAny;
        lock (_lockObj)
        {
            isAny = _msgCache.TryDequeue(out next);
            if (isAny) _waitingBytes -= SizeOf(next.Msg);
        }
        if (isAny) Handle(next.Route, next.Msg);
        else _waiting.EndOverdue(PatienceForAnswers);
    }

    /// <summary>Datagrams share the routes, but neither the handlers nor the queue: theirs run at once, on the thread that received.</summary>
    public void AddUdpHandler(string cmd, Action<byte[]?>? handler)
    {
        if (!Exists(cmd)) return;
        if (handler is null) _datagramHandlers.TryRemove(cmd, out _);
        else _datagramHandlers[cmd] = handler;
    }

    public void ReadUdpMsg(int index, byte[] body)
    {
        if (GetCmdString(index) is { } route) _datagramHandlers.GetValueOrDefault(route)?.Invoke(body);
    }

    /// <summary>Never under the lock: a handler may take as long as it likes, and other locks.</summary>
    private void Handle(string? route, SocketMsg msg)
    {
        switch (msg.msgId)
        {
            case (int)SocketOpenOrClose.open:
                _opened?.Invoke();
                break;
            case (int)SocketOpenOrClose.close:
                EndWaiting();
                _closed?.Invoke();
                break;
            default:
                if (route is not null) (_waiting.Take(route) ?? _handlers.GetValueOrDefault(route))?.Invoke(msg.msg);
                break;
        }
    }

    private void InitRoute(SocketClientChild link, List<string> routes)
    {
        lock (_lockObj)
        {
            if (link == _nowSocket) _route = [.. routes];
        }
    }

    private void ReceiveMsg(SocketClientChild link, SocketMsg msg)
    {
        lock (_lockObj)
        {
            // A link that has been left behind has nothing more to say.
            if (link != _nowSocket) return;
            if (_waitingBytes > MostWaiting && msg.msgId >= 0)
            {
                ForgetWaiting();
                throw new InvalidDataException("The gateway says more than anybody can read");
            }
            _msgCache.Enqueue((GetCmdString(msg.msgId), msg));
            _waitingBytes += SizeOf(msg);
        }
    }

    private void Replace(SocketClientChild link)
    {
        SocketClientChild old = _nowSocket;
        lock (_lockObj)
        {
            _nowSocket = link;
            ForgetWaiting();
        }
        old.Dispose();
        EndWaiting();
    }

    private static int SizeOf(SocketMsg msg) => LeastOfMessage + (msg.msg?.Length ?? 0);

    private void ForgetWaiting()
    {
        _msgCache.Clear();
        _waitingBytes = 0;
    }

    private void EndWaiting()
    {
        foreach (Action<byte[]?> reply in _waiting.TakeAll())
        {
            try
            {
                reply(null);
            }
            catch (Exception fault)
            {
                Log.Error("Whoever waited for an answer could not take that there is none", fault);
            }
        }
    }

    private bool Exists(string cmd)
    {
        if (GetCmdIndex(cmd) >= 0) return true;
        Log.Warning($"cmd not exists: {cmd}");
        return false;
    }
}

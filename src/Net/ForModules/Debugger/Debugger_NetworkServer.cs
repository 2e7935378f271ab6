using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Valley.Foundation;

namespace Valley.Net;

/// <summary>
/// A developer's console inside the running game: a tool on the same machine sends numbered commands, handlers answer.
/// Nothing opens it by itself. Handlers run on background threads.
/// </summary>
public static class Debugger_NetworkServer
{
    private static readonly ConcurrentDictionary<int, OnReceiveMsg> _callbackMap = [];
    private static readonly ConcurrentDictionary<int, FramedLink> _links = [];
    private static TcpListener? _server;
    private static int _lastLink;

    /// <returns>Nothing for no answer.</returns>
    public delegate byte[]? OnReceiveMsg(string content);

    /// <summary>A second call does nothing. Commands can do anything, so only this machine gets in.</summary>
    public static void Start(int point)
    {
        if (_server is not null) return;
        TcpListener server = new(IPAddress.Loopback, point);
        server.Start();
        _server = server;
        Log.Info($"网络调试器启动成功,地址:{server.LocalEndpoint}");
        _ = Task.Run(() => Accept(server));
    }

    /// <summary>The first handler of a command stays its only one.</summary>
    public static void AddLogicProcess(int id, OnReceiveMsg callback) => _callbackMap.TryAdd(id, callback);

    public static void ParseProtocal(int cid, byte[] bytes)
    {
        if (!FramedLink.TryTakeApart(bytes, out int id, out byte[] content) || !_callbackMap.TryGetValue(id, out OnReceiveMsg? handler)) return;
        if (handler(Encoding.UTF8.GetString(content)) is { Length: > 0 } answer && _links.TryGetValue(cid, out FramedLink? link))
            link.Send(FramedLink.Compose(id, answer));
    }

    private static async Task Accept(TcpListener listener)
    {
        while (true) _ = Serve(Interlocked.Increment(ref _lastLink), await listener.AcceptTcpClientAsync());
    }

    private static async Task Serve(int cid, TcpClient connection)
    {
        using FramedLink link = _links[cid] = new FramedLink(connection);
        Log.Info($"调试器客户端连接成功：{cid}");
        await link.Read(message => Handle(cid, message));
        _links.TryRemove(cid, out _);
        Log.Info($"调试器客户端断开连接：{cid}");
    }

    /// <summary>A fault in one command ends neither the connection nor the game.</summary>
    private static void Handle(int cid, byte[] message)
    {
        try
        {
            ParseProtocal(cid, message);
        }
        catch (Exception fault)
        {
            Log.Error("A command of the debugger failed", fault);
        }
    }
}

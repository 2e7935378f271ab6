using System.Net;
using System.Net.Sockets;
using Valley.Foundation;

namespace Valley.Net;

/// <summary>The tool's side of the console. Answers come on a background thread.</summary>
public static class Debugger_NetworkClient
{
    private const int UsualPort = 10001;

    private static readonly Dictionary<int, List<Action<byte[]>>> _callbackMap = [];
    private static FramedLink? _client;

    /// <summary>Where nobody listens there is no connection afterwards, and the log says so.</summary>
    public static void Connect(string ip, int port)
    {
        _client?.Dispose();
        _client = null;
        try
        {
            FramedLink link = _client = new FramedLink(new TcpClient(ip, port));
            _ = Task.Run(() => link.Read(ParseProtocal));
        }
        catch (SocketException fault)
        {
            Log.Warning($"Nobody listens at {ip}:{port}: {fault.Message}");
        }
    }

    /// <summary>Without a connection this opens the usual one, and the message is not sent.</summary>
    public static void Send(int pid, string content)
    {
        if (_client is not { IsConnected: true })
        {
            Connect(IPAddress.Loopback.ToString(), UsualPort);
            return;
        }
        try
        {
            _client.Send(FramedLink.Compose(pid, content));
        }
        catch (IOException fault)
        {
            Log.Warning($"The console has gone: {fault.Message}");
        }
    }

    public static void AddListener(int id, Action<byte[]> callback)
    {
        lock (_callbackMap)
        {
            if (!_callbackMap.TryGetValue(id, out List<Action<byte[]>>? listeners)) _callbackMap[id] = listeners = [];
            if (!listeners.Contains(callback)) listeners.Add(callback);
        }
    }

    public static void ParseProtocal(byte[] bytes)
    {
        if (!FramedLink.TryTakeApart(bytes, out int id, out byte[] content)) return;
        Action<byte[]>[] listeners;
        lock (_callbackMap) listeners = [.. _callbackMap.GetValueOrDefault(id) ?? []];
        foreach (Action<byte[]> listener in listeners) listener(content);
    }
}

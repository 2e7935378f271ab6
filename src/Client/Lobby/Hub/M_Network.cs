using System.Buffers.Binary;
using Valley.Engine;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Client;

/// <summary>
/// The way to the servers, on "QNFrame": requests and pushes through the gateway, frames of a battle as datagrams.
/// </summary>
[FrameOrder(-80)]
public sealed class M_Network : Behaviour
{
    private readonly Lock _channel = new();
    private readonly SocketClient _clientNew = new();
    private SocketOpenOrClose _netState;
    private UdpConnection? _connection;

    public static M_Network? Inst { get; private set; }

    /// <summary>Told when a link has opened or closed, not each time that another try fails.</summary>
    public Action<SocketOpenOrClose>? TcpNetworkNewStateChange { get; set; }

    /// <summary>Told when the way to a battle has been given up.</summary>
    public Action? OnDisconnect { get; set; }

    public SocketOpenOrClose GetTcpNetState() => _netState;

    protected override void OnCreated()
    {
        Inst ??= this;
        Scenes.Keep(Node);
    }

    protected override void OnUpdate() => _clientNew.ReadTcpMsg();

    protected override void OnDestroyed()
    {
        DisconnectUDP();
        _clientNew.DisConnect();
        if (Inst == this) Inst = null;
    }

    /// <param name="stateAction">Hears one event: the first open or close after this call.</param>
    public void TcpConnect(string host, int port, Action<SocketOpenOrClose>? stateAction)
    {
        BDebug.LogFormat("连接Tcp服务器{0}:{1}", LogType.UI, host, port);
        _clientNew.OnOpen(() => Tell(SocketOpenOrClose.open));
        _clientNew.OnClose(() => Tell(SocketOpenOrClose.close));
        _clientNew.Connect(host, port);

        void Tell(SocketOpenOrClose state)
        {
            if (_netState != state)
            {
                _netState = state;
                TcpNetworkNewStateChange?.Invoke(state);
            }
            Action<SocketOpenOrClose>? once = stateAction;
            stateAction = null;
            once?.Invoke(state);
        }
    }

    public void TcpReConnect(string host, int port, Action<SocketOpenOrClose>? stateAction) => TcpConnect(host, port, stateAction);

    /// <param name="handler">Called once: with the answer, or with nothing when there will be none.</param>
    public void TcpRequest(string route, byte[] body, Action<byte[]?> handler) => _clientNew.Request(route, body, handler);

    /// <summary>For what gets no answer.</summary>
    public void TcpSend(string route, byte[] body) => _clientNew.SendMsg(route, body);

    public void TcpOnListener(string route, Action<byte[]?> handler) => _clientNew.AddHandler(route, handler);

    public void TcpRemoveListener(string route, Action<byte[]?>? handler = null) => _clientNew.RemoveHandler(route, handler);

    public void TcpDisConnect()
    {
        _clientNew.DisConnect();
        _netState = SocketOpenOrClose.close;
    }

    /// <summary>A link on which nobody is let in is as good as lost.</summary>
    public void TcpGiveUp() => _clientNew.GiveUp();

    public void ConnectUDP(string ip, int port, Action<bool>? completion = null)
    {
        ReplaceChannel(new UdpConnection(ip, port) { OnData = ReadDatagram });
        completion?.Invoke(true);
    }

    public void DisconnectUDP() => ReplaceChannel(null);

    /// <summary>Any thread may call. A route that the handshake didn't name goes out as the highest number, which servers drop.</summary>
    public void SendUdpCommand(string route, byte[]? body)
    {
        if (body is null) return;
        byte[] datagram = new byte[2 + body.Length];
        BinaryPrimitives.WriteUInt16BigEndian(datagram, (ushort)_clientNew.GetCmdIndex(route));
        body.CopyTo(datagram, 2);
        lock (_channel)
        {
            if (_connection is { isConnect: false })
            {
                Log.Info("udp 重新创建socket ...........................");
                _connection.Connect();
            }
            _connection?.Send(datagram);
        }
    }

    public void AddUdpHandle(string route, Action<byte[]?>? handler) => _clientNew.AddUdpHandler(route, handler);

    private void ReplaceChannel(UdpConnection? next)
    {
        UdpConnection? old;
        lock (_channel) (old, _connection) = (_connection, next);
        if (old is null) return;
        old.OnData = null;
        old.Dispose();
        OnDisconnect?.Invoke();
    }

    private void ReadDatagram(byte[] datagram)
    {
        if (datagram.Length >= 2) _clientNew.ReadUdpMsg(BinaryPrimitives.ReadUInt16BigEndian(datagram), datagram[2..]);
    }
}

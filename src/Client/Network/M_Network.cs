/*
 * Carries the traffic with the servers over two ways that share one SocketClient for routes and
 * handlers. Gateway messages are read in OnUpdate, so their handlers run on the main thread;
 * datagrams reach their handlers through ReadDatagram, as the connection delivers them. ConnectUDP
 * has to come before SendUdpCommand, which reopens a dropped socket with the remembered address.
 * The link to the gateway reports its changes through TcpNetworkNewStateChange.
 */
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
    /// <summary>
    /// Guards connection, ip and port. It is entered again by the same thread, as SendUdpCommand
    /// calls ConnectUDP and that calls DisconnectUDP, so it must stay a re-entrant lock.
    /// </summary>
    private readonly Lock channel = new();
    private readonly SocketClient clientNew = new();
    private SocketOpenOrClose netState;
    private UdpConnection? connection;
    private string ip = "";
    private int port;

    public static M_Network? Inst { get; private set; }

    /// <summary>Told when a link has opened or closed, not each time that another try fails.</summary>
    public Action<SocketOpenOrClose>? TcpNetworkNewStateChange { get; set; }

    /// <summary>Told when the way to a battle has been given up.</summary>
    public Action? OnDisconnect { get; set; }

    public SocketOpenOrClose GetTcpNetState() => netState;

    protected override void OnCreated()
    {
        // The first instance stays the shared one; a later one does not replace it.
        Inst ??= this;
        Scenes.Keep(Node);
    }

    protected override void OnUpdate() => clientNew.ReadTcpMsg();

    protected override void OnDestroyed()
    {
        DisconnectUDP();
        clientNew.DisConnect();
        if (Inst == this) Inst = null;
    }

    /// <param name="stateAction">Hears one event: the first open or close after this call.</param>
    public void TcpConnect(string host, int port, Action<SocketOpenOrClose>? stateAction)
    {
        BDebug.LogFormat("连接Tcp服务器{0}:{1}", LogType.UI, host, port);
        // Both handlers are set before connecting, so that no early event is missed.
        clientNew.OnOpen(() => Tell(SocketOpenOrClose.open));
        clientNew.OnClose(() => Tell(SocketOpenOrClose.close));
        clientNew.Connect(host, port);

        void Tell(SocketOpenOrClose state)
        {
            // After an open link is lost, five failed tries in a row tell the general listener of
            // one close, not five.
            if (netState != state)
            {
                netState = state;
                TcpNetworkNewStateChange?.Invoke(state);
            }
            Action<SocketOpenOrClose>? once = stateAction;
            // Cleared before the call, so that an event raised from inside the callback cannot run
            // it a second time.
            stateAction = null;
            once?.Invoke(state);
        }
    }

    public void TcpReConnect(string host, int port, Action<SocketOpenOrClose>? stateAction) => TcpConnect(host, port, stateAction);

    /// <summary>The answer comes on the same route.</summary>
    public void TcpRequest(string route, byte[] body, Action<byte[]?> handler)
    {
        // Registered before sending, so that the answer finds its handler.
        clientNew.AddHandler(route, handler);
        clientNew.SendMsg(route, body);
    }

    public void TcpOnListener(string route, Action<byte[]?> handler) => clientNew.AddHandler(route, handler);

    public void TcpRemoveListener(string route, Action<byte[]?>? handler = null) => clientNew.RemoveHandler(route, handler);

    public void TcpDisConnect() => clientNew.DisConnect();

    public void ConnectUDP(string ip, int port, Action<bool>? completion = null)
    {
        lock (channel)
        {
            (this.ip, this.port) = (ip, port);
            // An older connection is closed first, which also raises OnDisconnect. On the first
            // call there is none, and nothing is raised.
            DisconnectUDP();
            connection = new UdpConnection(ip, port) { OnData = ReadDatagram };
        }
        completion?.Invoke(true);
    }

    public void DisconnectUDP()
    {
        lock (channel)
        {
            if (connection is not { } old) return;
            // Detached before disposal, so that a late datagram is no longer passed on.
            old.OnData = null;
            old.Dispose();
            connection = null;
        }
        // Reached only if there was a connection, so a repeated call stays silent.
        OnDisconnect?.Invoke();
    }

    public void SendUdpCommand(string route, byte[]? body)
    {
        lock (channel)
        {
            // Before the first ConnectUDP and after DisconnectUDP a command is dropped silently.
            if (body is null || connection is null) return;
            if (!connection.isConnect)
            {
                Log.Info("udp 重新创建socket ...........................");
                // Replaces the connection field, so the Send below already uses the new socket.
                ConnectUDP(ip, port);
            }
            // Two bytes of route index, high byte first, then the body: index 300 with a body of 3
            // bytes gives 5 bytes that begin with 01 2C.
            byte[] datagram = new byte[2 + body.Length];
            BinaryPrimitives.WriteUInt16BigEndian(datagram, (ushort)clientNew.GetCmdIndex(route));
            body.CopyTo(datagram, 2);
            connection.Send(datagram);
        }
    }

    /// <summary>
    /// Goes into the same SocketClient as the gateway's handlers.
    /// </summary>
    public void AddUdpHandle(string route, Action<byte[]?>? handler) => clientNew.AddHandler(route, handler);

    private void ReadDatagram(byte[] datagram)
    {
        // A datagram too short for the route index is ignored; one of exactly two bytes passes on
        // an empty body.
        if (datagram.Length >= 2) clientNew.ReadUdpMsg(BinaryPrimitives.ReadUInt16BigEndian(datagram), datagram[2..]);
    }
}

using System.Net;
using System.Net.Sockets;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>The socket over which the frames of all battles go.</summary>
internal sealed class BattleServer : IDisposable
{
    private const int LargestDatagram = 65535;

    /// <summary>Whoever comes back late asks for each frame of his battle. He can't run half as many in a second.</summary>
    private const int MostAtOnce = 500, MostASecond = 1000;

    private const int MostSenders = 1000;

    private readonly Socket _socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
    private readonly World _world;
    private readonly Dictionary<EndPoint, Pace> _paces = [];
    private volatile bool _isClosed;

    public BattleServer(World world, int port)
    {
        _world = world;
        _socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
        Port = ((IPEndPoint)_socket.LocalEndPoint!).Port;
        world.Battles.Datagrams = (to, datagram) => world.Line.Carry(() => Send(to, datagram));
        _ = Receive();
    }

    public int Port { get; }

    public void Dispose()
    {
        _isClosed = true;
        _socket.Dispose();
    }

    private void Send(EndPoint to, byte[] datagram)
    {
        if (_isClosed) return;
        try
        {
            _socket.SendTo(datagram, to);
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
        {
            Log.Info($"A frame could not be sent: {fault.Message}");
        }
    }

    private void Take(EndPoint from, byte[] datagram)
    {
        if (_isClosed) return;
        lock (_world.Gate) _world.Battles.Receive(from, datagram);
    }

    /// <summary>What is too much waits, and what is far too much is lost.</summary>
    private async Task Admit(EndPoint from, byte[] datagram)
    {
        if (_paces.Count > MostSenders) _paces.Clear();
        if (!_paces.TryGetValue(from, out Pace? pace)) _paces.Add(from, pace = new Pace(MostAtOnce, MostASecond));
        if (pace.Take() is not { } wait) return;
        await Task.Delay(wait).ConfigureAwait(false);
        _world.Line.Carry(() => Take(from, datagram));
    }

    private async Task Receive()
    {
        byte[] buffer = new byte[LargestDatagram];
        IPEndPoint anybody = new(IPAddress.Any, 0);
        while (!_isClosed)
        {
            try
            {
                SocketReceiveFromResult received = await _socket.ReceiveFromAsync(buffer, anybody).ConfigureAwait(false);
                _ = Admit(received.RemoteEndPoint, buffer[..received.ReceivedBytes]);
            }
            catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
            {
                // Some systems tell here that a client has closed its port: that concerns nobody else.
            }
        }
    }
}

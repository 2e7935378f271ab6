using System.Net;
using System.Net.Sockets;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>The socket over which the frames of all battles go.</summary>
internal sealed class BattleServer : IDisposable
{
    private const int LargestDatagram = 65535;

    private readonly Socket _socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
    private readonly World _world;
    private volatile bool _isClosed;

    public BattleServer(World world, int port)
    {
        _world = world;
        _socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
        Port = ((IPEndPoint)_socket.LocalEndPoint!).Port;
        world.Battles.Datagrams = Send;
        _ = Receive();
    }

    public int Port { get; }

    /// <summary>A bad line: told of each datagram that leaves, it says whether it gets lost.</summary>
    public Func<bool> IsLost { get; set; } = () => false;

    public void Dispose()
    {
        _isClosed = true;
        _socket.Dispose();
    }

    private void Send(EndPoint to, byte[] datagram)
    {
        if (_isClosed || IsLost()) return;
        try
        {
            _socket.SendTo(datagram, to);
        }
        catch (SocketException fault)
        {
            Log.Info($"A frame could not be sent: {fault.Message}");
        }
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
                lock (_world.Gate) _world.Battles.Receive(received.RemoteEndPoint, buffer.AsSpan(0, received.ReceivedBytes));
            }
            catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
            {
                // Some systems tell here that a client has closed its port: that concerns nobody else.
            }
        }
    }
}

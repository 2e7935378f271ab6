using System.Net;
using System.Net.Sockets;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>The socket over which the frames of all battles go.</summary>
internal sealed class BattleServer : IDisposable
{
    private const int LargestDatagram = 65535;

    private readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
    private readonly World world;
    private volatile bool isClosed;

    public BattleServer(World world, int port)
    {
        this.world = world;
        socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
        Port = ((IPEndPoint)socket.LocalEndPoint!).Port;
        world.Battles.Datagrams = Send;
        _ = Receive();
    }

    public int Port { get; }

    /// <summary>A bad line: told of each datagram that leaves, it says whether it gets lost.</summary>
    public Func<bool> IsLost { get; set; } = () => false;

    public void Dispose()
    {
        isClosed = true;
        socket.Dispose();
    }

    private void Send(EndPoint to, byte[] datagram)
    {
        if (isClosed || IsLost()) return;
        try
        {
            socket.SendTo(datagram, to);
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
        while (!isClosed)
        {
            try
            {
                SocketReceiveFromResult received = await socket.ReceiveFromAsync(buffer, anybody).ConfigureAwait(false);
                lock (world.Gate) world.Battles.Receive(received.RemoteEndPoint, buffer.AsSpan(0, received.ReceivedBytes));
            }
            catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
            {
                // Some systems tell here that a client has closed its port: that concerns nobody else.
            }
        }
    }
}

using System.Net;
using System.Net.Sockets;
using Valley.Foundation;

namespace Valley.Net;

/// <summary>
/// Sends whole datagrams to the battle server and hands out what it answers, on the thread that received it. What
/// comes from anybody else is dropped.
/// </summary>
public class UdpConnection : IDisposable
{
    private const int LargestDatagram = 65535, MostEarly = 16;

    private readonly string _ip;
    private readonly int _port;
    private readonly bool _isIPv6;

    /// <summary>Sent while the server's name was still being looked up, which may take seconds.</summary>
    private readonly Queue<byte[]> _early = new();
    private IPEndPoint? _remoteEndPoint;
    private volatile Socket? _socket;

    public UdpConnection(string ip, int port, bool isIPv6 = false)
    {
        (_ip, _port, _isIPv6) = (ip, port, isIPv6);
        if (IPAddress.TryParse(ip, out IPAddress? address)) _remoteEndPoint = new IPEndPoint(address, port);
        Connect();
    }

    public Action<byte[]>? OnData { get; set; }

    /// <summary>False once the channel has been found broken; its owner connects it anew.</summary>
    public bool isConnect { get; private set; }

    private AddressFamily Family => _isIPv6 ? AddressFamily.InterNetworkV6 : AddressFamily.InterNetwork;

    public void Connect()
    {
        _socket?.Dispose();
        Socket socket = new(Family, SocketType.Dgram, ProtocolType.Udp);
        // Receiving needs a port of our own, which the system would else give at the first send.
        socket.Bind(new IPEndPoint(_isIPv6 ? IPAddress.IPv6Any : IPAddress.Any, 0));
        _socket = socket;
        isConnect = true;
        _ = Receive(socket);
    }

    public void Send(byte[] datagram)
    {
        lock (_early)
        {
            if (_remoteEndPoint is null)
            {
                if (_early.Count < MostEarly) _early.Enqueue(datagram);
                return;
            }
        }
        try
        {
            _socket?.SendTo(datagram, _remoteEndPoint);
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
        {
            Log.Info($"socket send error:{fault.Message}");
        }
    }

    public virtual void Dispose()
    {
        _socket?.Dispose();
        _socket = null;
        GC.SuppressFinalize(this);
    }

    private async Task Receive(Socket from)
    {
        byte[] buffer = new byte[LargestDatagram];
        try
        {
            IPEndPoint server = _remoteEndPoint ?? await FindServer().ConfigureAwait(false);
            while (true)
            {
                SocketReceiveFromResult received = await from.ReceiveFromAsync(buffer, server).ConfigureAwait(false);
                if (received.ReceivedBytes > 0 && received.RemoteEndPoint.Equals(server)) Handle(buffer[..received.ReceivedBytes]);
            }
        }
        catch (ObjectDisposedException)
        {
        }
        catch (SocketException fault)
        {
            // Closing the socket ends the wait in this way too.
            if (from != _socket) return;
            Log.Info(fault.Message);
            isConnect = false;
        }
    }

    private async Task<IPEndPoint> FindServer()
    {
        IPAddress[] found = await Dns.GetHostAddressesAsync(_ip, Family).ConfigureAwait(false);
        IPEndPoint server = new(found[0], _port);
        lock (_early) _remoteEndPoint = server;
        while (_early.TryDequeue(out byte[]? datagram)) Send(datagram);
        return server;
    }

    /// <summary>One message that nobody can read must not end the channel.</summary>
    private void Handle(byte[] datagram)
    {
        try
        {
            OnData?.Invoke(datagram);
        }
        catch (Exception fault)
        {
            Log.Error("A message of the battle server could not be handled", fault);
        }
    }
}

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
    private const int LargestDatagram = 65535;

    private readonly IPEndPoint _remoteEndPoint;
    private readonly bool _isIPv6;
    private Socket? _socket;

    public UdpConnection(string ip, int port, bool isIPv6 = false)
    {
        _isIPv6 = isIPv6;
        _remoteEndPoint = new IPEndPoint(IPAddress.TryParse(ip, out IPAddress? address) ? address : Dns.GetHostAddresses(ip, Family)[0], port);
        Connect();
    }

    public Action<byte[]>? OnData { get; set; }

    /// <summary>False once the channel has been found broken; its owner makes a new one.</summary>
    public bool isConnect { get; private set; }

    private AddressFamily Family => _isIPv6 ? AddressFamily.InterNetworkV6 : AddressFamily.InterNetwork;

    public void Connect()
    {
        _socket?.Dispose();
        _socket = new Socket(Family, SocketType.Dgram, ProtocolType.Udp);
        // Receiving needs a port of our own, which the system would else give at the first send.
        _socket.Bind(new IPEndPoint(_isIPv6 ? IPAddress.IPv6Any : IPAddress.Any, 0));
        isConnect = true;
        _ = Receive(_socket);
    }

    public void Send(byte[] datagram)
    {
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
            while (true)
            {
                SocketReceiveFromResult received = await from.ReceiveFromAsync(buffer, _remoteEndPoint).ConfigureAwait(false);
                if (received.ReceivedBytes > 0 && received.RemoteEndPoint.Equals(_remoteEndPoint)) Handle(buffer[..received.ReceivedBytes]);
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

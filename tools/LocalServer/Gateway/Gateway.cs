using System.Net;
using System.Net.Sockets;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Takes the clients' links and carries their messages to the world and back.</summary>
internal sealed class Gateway : IDisposable
{
    /// <summary>Some systems let a program open a thousand files and links, and one that has used them up may end at any moment.</summary>
    private const int MostLinks = 300;

    /// <summary>Milliseconds.</summary>
    private const int BeforeNextTry = 100;

    private readonly TcpListener _listener;
    private readonly World _world;

    /// <summary>The oldest first.</summary>
    private readonly List<GatewayLink> _links = [];
    private volatile bool _isClosed;

    public Gateway(World world, int port)
    {
        _world = world;
        _listener = new TcpListener(IPAddress.Loopback, port);
        _listener.Start();
        Port = ((IPEndPoint)_listener.LocalEndpoint).Port;
        _ = Accept();
    }

    public int Port { get; }

    /// <summary>Ends what has fallen silent.</summary>
    public void CloseSilent()
    {
        foreach (GatewayLink link in AllLinks())
        {
            if (link.IsSilent) link.Close();
            else link.Break();
        }
    }

    public void Dispose()
    {
        _isClosed = true;
        _listener.Stop();
        foreach (GatewayLink link in AllLinks()) link.Close();
    }

    private GatewayLink[] AllLinks()
    {
        lock (_links) return [.. _links];
    }

    private async Task Accept()
    {
        while (!_isClosed)
        {
            try
            {
                Socket socket = await _listener.AcceptSocketAsync().ConfigureAwait(false);
                if (HasRoom()) _ = Serve(socket);
                else socket.Dispose();
            }
            catch (Exception fault) when (fault is SocketException or ObjectDisposedException or InvalidOperationException)
            {
                // The listener has been stopped, or a client has gone again before he was in, or the system has no room for him.
                await Task.Delay(BeforeNextTry).ConfigureAwait(false);
            }
        }
    }

    /// <summary>A link on which nobody plays makes way for a newcomer. Else a single client could keep everybody out.</summary>
    private bool HasRoom()
    {
        lock (_links)
        {
            if (_links.Count < MostLinks) return true;
            if (_links.Find(link => link.Session.Player?.Session != link.Session) is not { } idle) return false;
            _links.Remove(idle);
            idle.Close();
            return true;
        }
    }

    private async Task Serve(Socket socket)
    {
        using GatewayLink link = new(socket, _world);
        lock (_links) _links.Add(link);
        try
        {
            await link.Run().ConfigureAwait(false);
        }
        catch (Exception fault) when (fault is not (IOException or SocketException or ObjectDisposedException or OperationCanceledException))
        {
            Log.Warning($"A link to the gateway was closed: {fault.Message}");
        }
        catch (Exception)
        {
            // The client has gone.
        }
        finally
        {
            lock (_links) _links.Remove(link);
            lock (_world.Gate) _world.Leave(link.Session);
        }
    }
}

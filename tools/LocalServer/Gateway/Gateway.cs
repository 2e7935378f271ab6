using System.Net;
using System.Net.Sockets;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Takes the clients' links and carries their messages to the world and back.</summary>
internal sealed class Gateway : IDisposable
{
    private readonly TcpListener _listener;
    private readonly World _world;
    private readonly HashSet<GatewayLink> _links = [];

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
        _listener.Stop();
        foreach (GatewayLink link in AllLinks()) link.Close();
    }

    private GatewayLink[] AllLinks()
    {
        lock (_links) return [.. _links];
    }

    private async Task Accept()
    {
        try
        {
            while (true) _ = Serve(await _listener.AcceptSocketAsync().ConfigureAwait(false));
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException or InvalidOperationException)
        {
            // The listener has been stopped.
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

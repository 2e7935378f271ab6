using System.Net;
using System.Net.Sockets;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Takes the clients' links and carries their messages to the world and back.</summary>
internal sealed class Gateway : IDisposable
{
    private readonly TcpListener listener;
    private readonly World world;
    private readonly HashSet<GatewayLink> links = [];

    public Gateway(World world, int port)
    {
        this.world = world;
        listener = new TcpListener(IPAddress.Loopback, port);
        listener.Start();
        Port = ((IPEndPoint)listener.LocalEndpoint).Port;
        _ = Accept();
    }

    public int Port { get; }

    /// <summary>Ends what has fallen silent.</summary>
    public void CloseSilent()
    {
        foreach (GatewayLink link in AllLinks())
        {
            if (link.IsSilent) link.Close();
        }
    }

    public void Dispose()
    {
        listener.Stop();
        foreach (GatewayLink link in AllLinks()) link.Close();
    }

    private GatewayLink[] AllLinks()
    {
        lock (links) return [.. links];
    }

    private async Task Accept()
    {
        try
        {
            while (true) _ = Serve(await listener.AcceptSocketAsync().ConfigureAwait(false));
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException or InvalidOperationException)
        {
            // The listener has been stopped.
        }
    }

    private async Task Serve(Socket socket)
    {
        using GatewayLink link = new(socket, world);
        lock (links) links.Add(link);
        try
        {
            await link.Run().ConfigureAwait(false);
        }
        catch (Exception fault) when (fault is not (SocketException or ObjectDisposedException or OperationCanceledException))
        {
            Log.Warning($"A link to the gateway was closed: {fault.Message}");
        }
        catch (Exception)
        {
            // The client has gone.
        }
        finally
        {
            lock (links) links.Remove(link);
            lock (world.Gate) world.Leave(link.Session);
        }
    }
}

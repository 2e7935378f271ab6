using Valley.Client;

namespace Valley.Tests.Client;

/// <summary>Nothing reaches the server before it is let through.</summary>
internal sealed class DelayedGateway(IGatewayLink server) : IGatewayLink
{
    private readonly Queue<Action> _onTheWay = [];

    public void LetThrough()
    {
        while (_onTheWay.TryDequeue(out Action? request)) request();
    }

    public void Request(string route, byte[] body, Action<byte[]?> reply) => _onTheWay.Enqueue(() => server.Request(route, body, reply));

    public void Listen(string route, Action<byte[]?> handler) { }

    public void Forget(string route) { }
}

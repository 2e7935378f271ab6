using Valley.Client;

namespace Valley.Tests.Client;

/// <summary>Nothing reaches the server before it is let through.</summary>
internal sealed class DelayedGateway(IGatewayLink server) : IGatewayLink
{
    private readonly Queue<(string Route, byte[] Body, Action<byte[]?> Reply)> _onTheWay = [];

    public void LetThrough()
    {
        while (_onTheWay.TryDequeue(out (string Route, byte[] Body, Action<byte[]?> Reply) request)) server.Request(request.Route, request.Body, request.Reply);
    }

    /// <summary>The line breaks, and nobody who waits gets an answer.</summary>
    public void Break()
    {
        while (_onTheWay.TryDequeue(out (string Route, byte[] Body, Action<byte[]?> Reply) request)) request.Reply(null);
    }

    public void Request(string route, byte[] body, Action<byte[]?> reply) => _onTheWay.Enqueue((route, body, reply));

    public void Listen(string route, Action<byte[]?> handler) { }

    public void Forget(string route) { }
}

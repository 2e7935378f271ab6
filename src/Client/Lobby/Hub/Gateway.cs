using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the lobby asks of the network. Tests and previews play the gateway themselves.</summary>
public interface IGatewayLink
{
    void Request(string route, byte[] body, Action<byte[]?> reply);

    void Listen(string route, Action<byte[]?> handler);

    void Forget(string route);
}

/// <summary>Requests to the gateway with typed messages.</summary>
public static class Gateway
{
    public static IGatewayLink Link { get; set; } = new NetworkLink();

    /// <summary>The answer comes on the same route; a second request on it takes over both answers.</summary>
    public static void Request<TReply>(string route, IMessage request, Action<TReply> reply) where TReply : IMessage<TReply>, new() =>
        Link.Request(route, request.ToByteArray(), body =>
        {
            TReply answer = new MessageParser<TReply>(() => new TReply()).ParseFrom(body ?? []);
            BDebug.Log($"//?{route}{answer}", LogType.Msg);
            reply(answer);
        });

    /// <summary>For what the gateway answers with a push, or not at all.</summary>
    public static void Send(string route, IMessage request) => Link.Request(route, request.ToByteArray(), static _ => { });

    private sealed class NetworkLink : IGatewayLink
    {
        public void Request(string route, byte[] body, Action<byte[]?> reply) => M_Network.Inst?.TcpRequest(route, body, reply);

        public void Listen(string route, Action<byte[]?> handler) => M_Network.Inst?.TcpOnListener(route, handler);

        public void Forget(string route) => M_Network.Inst?.TcpRemoveListener(route);
    }
}

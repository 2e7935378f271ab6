using CsMsg;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the lobby asks of the network. Tests and previews play the gateway themselves.</summary>
public interface IGatewayLink
{
    /// <param name="reply">Called once: with the answer, or with nothing when there will be none.</param>
    void Request(string route, byte[] body, Action<byte[]?> reply);

    void Send(string route, byte[] body) => Request(route, body, static _ => { });

    void Listen(string route, Action<byte[]?> handler);

    void Forget(string route);
}

/// <summary>Requests to the gateway with typed messages.</summary>
public static class Gateway
{
    public static IGatewayLink Link { get; set; } = new NetworkLink();

    /// <param name="noAnswer">Called in place of the reply when the link is lost, or silent for too long, and for an answer that can't be read.</param>
    /// <returns>Tells when the wait is over, however it ends: for what must not be asked twice meanwhile.</returns>
    public static PendingRequest Request<TReply>(IMessage request, Action<TReply> reply, Action? noAnswer = null)
        where TReply : IMessage<TReply>, new()
    {
        string route = MessageRoute.Of(request);
        PendingRequest pending = new();
        Link.Request(route, request.ToByteArray(), body => pending.End(() =>
        {
            TReply? answer = body is null ? default : Read<TReply>(route, body);
            // What opens the gateway stays out of the log.
            if (BDebug.IsOn(LogType.Msg)) BDebug.Log($"//?{route}{(route.StartsWith("connector.main.", StringComparison.Ordinal) ? "" : answer)}", LogType.Msg);
            if (answer is null) noAnswer?.Invoke();
            else reply(answer);
        }));
        return pending;
    }

    /// <summary>For what the gateway answers with a push, or not at all.</summary>
    public static void Send(IMessage request) => Link.Send(MessageRoute.Of(request), request.ToByteArray());

    private static TReply? Read<TReply>(string route, byte[] body) where TReply : IMessage<TReply>, new()
    {
        try
        {
            return new MessageParser<TReply>(() => new TReply()).ParseFrom(body);
        }
        catch (InvalidProtocolBufferException fault)
        {
            Log.Error($"The answer to {route} can't be read", fault);
            return default;
        }
    }

    private sealed class NetworkLink : IGatewayLink
    {
        public void Request(string route, byte[] body, Action<byte[]?> reply)
        {
            if (M_Network.Inst is { } network) network.TcpRequest(route, body, reply);
            else reply(null);
        }

        public void Send(string route, byte[] body) => M_Network.Inst?.TcpSend(route, body);

        public void Listen(string route, Action<byte[]?> handler) => M_Network.Inst?.TcpOnListener(route, handler);

        public void Forget(string route) => M_Network.Inst?.TcpRemoveListener(route);
    }
}

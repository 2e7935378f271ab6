/*
 * Answers the lobby's requests without a server, by asking a list of ISamplePlayer features found
 * through reflection. Enter sets the link, hands the hub an entry message that the features have
 * filled, and only then lets them act on the hub. The reply comes at once, inside the call to
 * Request.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Stands in for the gateway and knows one made-up player.</summary>
public sealed class SampleGateway : IGatewayLink
{
    /// <summary>
    /// Each class needs a constructor without parameters, or CreateInstance throws. Where two
    /// features could answer, the earlier one in this list wins.
    /// </summary>
    private readonly List<ISamplePlayer> _features =
    [
        .. OwnCode.Types.Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(ISamplePlayer)))
            .Select(type => (ISamplePlayer)Activator.CreateInstance(type)!),
    ];

    /// <summary>All that was asked, in order.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>From now on the lobby talks to it, and the player is in.</summary>
    public static SampleGateway Enter()
    {
        SampleGateway gateway = new();
        // The link is set before the hub gets its data, so a request made while it takes them in
        // already comes here.
        Gateway.Link = gateway;
        Hub.AntiAddictionMgr.isAuthentication = true;
        Hub.NetSetBaseInfo(gateway.Entry());
        foreach (ISamplePlayer feature in gateway._features) feature.Experience(Hub);
        return gateway;
    }

    public s2c_connector_main_enter Entry()
    {
        s2c_connector_main_enter entry = new() { Time = SamplePlayer.Now, Role = new roleInfo() };
        foreach (ISamplePlayer feature in _features) feature.Fill(entry);
        return entry;
    }

    public object? SubjectOf(WidgetEnum widget) => _features.Select(feature => feature.SubjectOf(widget)).FirstOrDefault(subject => subject is not null);

    public void Request(string route, byte[] body, Action<byte[]?> reply)
    {
        Asked.Add(route);
        foreach (ISamplePlayer feature in _features)
        {
            if (feature.Answer(route, body) is not { } answer) continue;
            reply(answer.ToByteArray());
            return;
        }
        Log.Info($"The sample player has no answer to {route}.");
        // The asker is called back even when no feature knows the route, with null in place of a
        // body.
        reply(null);
    }

    /// <summary>
    /// The handler is not kept, so nothing is ever pushed to the lobby from here.
    /// </summary>
    public void Listen(string route, Action<byte[]?> handler) { }

    public void Forget(string route) { }
}

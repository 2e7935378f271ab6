namespace Valley.Net;

/// <summary>The gateway's first answer: how often to give a sign of life, and the routes, whose places are their numbers.</summary>
public sealed class Proto_Handshake
{
    /// <summary>Seconds; 0 for none.</summary>
    public float heartbeat;

    public List<string>? route;
}

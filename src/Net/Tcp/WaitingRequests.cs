namespace Valley.Net;

/// <summary>
/// Who waits for an answer. An answer doesn't name its request, but the gateway answers the requests on a route in their
/// order. Only the main thread asks.
/// </summary>
internal sealed class WaitingRequests
{
    private readonly List<(string Route, Action<byte[]?> Reply, long Since)> _all = [];

    public void Add(string route, Action<byte[]?> reply) => _all.Add((route, reply, TimeProvider.System.GetTimestamp()));

    /// <summary>The oldest one on this route; from now on it no longer waits.</summary>
    public Action<byte[]?>? Take(string route)
    {
        int first = _all.FindIndex(request => request.Route == route);
        if (first < 0) return null;
        Action<byte[]?> reply = _all[first].Reply;
        _all.RemoveAt(first);
        return reply;
    }

    /// <summary>The oldest one of all, if it has waited for longer than this. An answer that still comes goes to the next one on its route.</summary>
    public Action<byte[]?>? TakeOverdue(TimeSpan patience) =>
        _all.Count > 0 && TimeProvider.System.GetElapsedTime(_all[0].Since) > patience ? Take(_all[0].Route) : null;

    public Action<byte[]?>[] TakeAll()
    {
        Action<byte[]?>[] replies = [.. _all.Select(request => request.Reply)];
        _all.Clear();
        return replies;
    }
}

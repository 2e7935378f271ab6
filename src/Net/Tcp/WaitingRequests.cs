namespace Valley.Net;

/// <summary>
/// Who waits for an answer. An answer doesn't name its request, but the gateway answers the requests on a route in their
/// order. Only the main thread asks.
/// </summary>
internal sealed class WaitingRequests
{
    private readonly List<Request> _all = [];

    /// <summary>The routes of answers that nobody waits for any longer, and that may still come.</summary>
    private readonly List<string> _late = [];

    public void Add(string route, Action<byte[]?> reply) => _all.Add(new Request(route, reply, TimeProvider.System.GetTimestamp()));

    /// <summary>Who takes the next answer on this route: the oldest request, which from now on no longer waits.</summary>
    public Action<byte[]?>? Take(string route)
    {
        Request? first = _all.Find(request => request.Route == route);
        if (_late.Remove(route)) return answer => first?.Doubtful = answer;
        if (first is null) return null;
        _all.Remove(first);
        return first.Reply;
    }

    /// <summary>Ends the oldest wait of all, if it has lasted for longer than this.</summary>
    public void EndOverdue(TimeSpan patience)
    {
        if (_all.Count == 0 || TimeProvider.System.GetElapsedTime(_all[0].Since) <= patience) return;
        Request first = _all[0];
        _all.RemoveAt(0);
        // With only one answer for two requests it was the earlier one's that got lost.
        if (first.Doubtful is null) _late.Add(first.Route);
        first.Reply(first.Doubtful);
    }

    public Action<byte[]?>[] TakeAll()
    {
        Action<byte[]?>[] replies = [.. _all.Select(request => request.Reply)];
        _all.Clear();
        _late.Clear();
        return replies;
    }

    private sealed class Request(string route, Action<byte[]?> reply, long since)
    {
        public string Route => route;

        public Action<byte[]?> Reply => reply;

        public long Since => since;

        /// <summary>Came while this one waited, but an earlier request was still without its answer.</summary>
        public byte[]? Doubtful { get; set; }
    }
}

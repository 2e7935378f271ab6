namespace Valley.Servers;

/// <summary>How much one player may ask for: more than any honest client ever does, and too little to hold up the others.</summary>
internal sealed class Pace(int atOnce, int aSecond)
{
    private static readonly TimeSpan _longestWait = TimeSpan.FromSeconds(2);

    private readonly long _each = TimeProvider.System.TimestampFrequency / aSecond;
    private readonly Lock _sync = new();
    private long _next;

    /// <summary>
    /// How long this request has to wait. None when there are too many before it: it is turned away, and does not hold up what
    /// comes later, which may be somebody else's.
    /// </summary>
    public TimeSpan? Take()
    {
        lock (_sync)
        {
            long now = TimeProvider.System.GetTimestamp(), turn = Math.Max(_next, now - atOnce * _each) + _each;
            TimeSpan wait = turn > now ? TimeProvider.System.GetElapsedTime(now, turn) : TimeSpan.Zero;
            if (wait > _longestWait) return null;
            _next = turn;
            return wait;
        }
    }

    public Task Wait() => Task.Delay(Take() ?? throw new Refusal(Code.NotPossible));
}

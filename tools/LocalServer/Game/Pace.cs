namespace Valley.Servers;

/// <summary>How much one player may ask for: more than any honest client ever does, and too little to hold up the others.</summary>
internal sealed class Pace(int atOnce, int aSecond)
{
    private readonly long _each = TimeProvider.System.TimestampFrequency / aSecond;
    private readonly Lock _sync = new();
    private long _next;

    /// <summary>How long this request has to wait.</summary>
    public TimeSpan Take()
    {
        lock (_sync)
        {
            long now = TimeProvider.System.GetTimestamp();
            _next = Math.Max(_next, now - atOnce * _each) + _each;
            return _next > now ? TimeProvider.System.GetElapsedTime(now, _next) : TimeSpan.Zero;
        }
    }

    public Task Wait() => Take() is { Ticks: > 0 } wait ? Task.Delay(wait) : Task.CompletedTask;
}

namespace Valley.Servers;

/// <summary>What happens to messages between the server and its clients. On the loopback address nothing does by itself.</summary>
public sealed record Line
{
    private static readonly TimeSpan _lateness = TimeSpan.FromMilliseconds(400);

    public static Line Good { get; } = new();

    /// <summary>A telephone on a train.</summary>
    public static Line Rough { get; } = new()
    {
        ShortestDelay = TimeSpan.FromMilliseconds(150), LongestDelay = TimeSpan.FromMilliseconds(600),
        Lost = 10, Doubled = 5, Late = 5,
        BreaksAfter = TimeSpan.FromMinutes(2),
    };

    /// <summary>Between a request and its answer. A datagram takes half of the shortest one each way.</summary>
    public TimeSpan ShortestDelay { get; init; }
    public TimeSpan LongestDelay { get; init; }

    /// <summary>Of a hundred datagrams, both ways.</summary>
    public int Lost { get; init; }
    public int Doubled { get; init; }
    public int Late { get; init; }

    /// <summary>Links stay open, but nothing goes over them: what a lost network looks like from both ends.</summary>
    public bool IsSilent { get; init; }

    /// <summary>How long a link to the gateway lasts on average before it is cut or falls silent; none: for ever.</summary>
    public TimeSpan? BreaksAfter { get; init; }

    /// <summary>How long the next message of a link takes.</summary>
    internal TimeSpan Delay() => ShortestDelay + (LongestDelay - ShortestDelay) * Random.Shared.NextDouble();

    /// <summary>When a link that opens now will break.</summary>
    internal TimeSpan? Lifetime() => BreaksAfter * (0.5 + Random.Shared.NextDouble());

    /// <summary>Carries a datagram over: not at all, once or twice, now or later.</summary>
    internal void Carry(Action deliver)
    {
        if (Happens(Lost)) return;
        Deliver(deliver);
        if (Happens(Doubled)) Deliver(deliver);
    }

    private static bool Happens(int ofHundred) => Random.Shared.Next(100) < ofHundred;

    private void Deliver(Action deliver)
    {
        TimeSpan delay = ShortestDelay / 2 + (Happens(Late) ? _lateness : TimeSpan.Zero);
        if (delay == TimeSpan.Zero) deliver();
        else _ = Task.Delay(delay).ContinueWith(_ => deliver(), TaskScheduler.Default);
    }
}

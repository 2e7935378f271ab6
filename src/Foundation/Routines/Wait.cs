namespace Valley.Foundation;

/// <summary>Something a routine can wait for: a load, a request, another routine.</summary>
public interface IPending
{
    bool IsDone { get; }
}

/// <summary>What a routine yields to say when its next step runs. Yielding nothing means the next frame.</summary>
public abstract record Wait
{
    /// <summary>Waits in the game's time, which a time scale of 0 stops.</summary>
    public static Wait Seconds(float seconds) => new ForSeconds(seconds, IsReal: false);

    public static Wait RealSeconds(float seconds) => new ForSeconds(seconds, IsReal: true);

    public static Wait Until(Func<bool> predicate) => new UntilTrue(predicate);

    /// <summary>Goes on in the same frame, after everything has been laid out and drawn.</summary>
    public static Wait EndOfFrame { get; } = new UntilFrameEnds();

    public sealed record ForSeconds(float Duration, bool IsReal) : Wait;

    public sealed record UntilTrue(Func<bool> Predicate) : Wait;

    public sealed record UntilFrameEnds : Wait;
}

/*
 * A clock for tests in which date and timestamp come from one value that Step moves.
 */
namespace Valley.Tests.LocalServer;

/// <summary>Stands still until a test moves it.</summary>
internal sealed class SteppedTime : TimeProvider
{
    private DateTimeOffset _now = new(2030, 6, 5, 12, 0, 0, TimeSpan.Zero);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    /// <summary>
    /// One unit per tick: a Step of one second adds 10,000,000 to GetTimestamp, which
    /// GetElapsedTime turns back into one second.
    /// </summary>
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => _now;

    public override long GetTimestamp() => _now.Ticks;

    public void Step(TimeSpan by) => _now += by;
}

namespace Valley.Tests.Play;

/// <summary>A server on this clock makes its frames so many times faster.</summary>
internal sealed class FastTime(int times) : TimeProvider
{
    private readonly long start = System.GetTimestamp();
    private readonly DateTimeOffset begin = System.GetUtcNow();

    public override long TimestampFrequency => System.TimestampFrequency;

    public override long GetTimestamp() => start + (System.GetTimestamp() - start) * times;

    public override DateTimeOffset GetUtcNow() => begin + GetElapsedTime(start);
}

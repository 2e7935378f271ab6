namespace Valley.Tests.Play;

/// <summary>A server on this clock makes its frames so many times faster.</summary>
internal sealed class FastTime(int times) : TimeProvider
{
    private readonly long _start = System.GetTimestamp();
    private readonly DateTimeOffset _begin = System.GetUtcNow();

    public override long TimestampFrequency => System.TimestampFrequency;

    public override long GetTimestamp() => _start + (System.GetTimestamp() - _start) * times;

    public override DateTimeOffset GetUtcNow() => _begin + GetElapsedTime(_start);
}

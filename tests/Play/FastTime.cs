namespace Valley.Tests.Play;

/// <summary>A server on this clock makes its frames so many times faster.</summary>
internal sealed class FastTime(int times) : TimeProvider
{
    private readonly Lock _sync = new();
    private readonly long _start = System.GetTimestamp();
    private readonly DateTimeOffset _begin = System.GetUtcNow();
    private long _lost;
    private long? _stoppedAt;

    public override long TimestampFrequency => System.TimestampFrequency;

    /// <summary>For a wait that is counted in frames: how long it takes depends on the machine, and the server may lose its patience.</summary>
    public bool IsStopped
    {
        set
        {
            lock (_sync)
            {
                if (_stoppedAt is { } stop) _lost += System.GetTimestamp() - stop;
                _stoppedAt = value ? System.GetTimestamp() : null;
            }
        }
    }

    public override long GetTimestamp()
    {
        lock (_sync) return _start + ((_stoppedAt ?? System.GetTimestamp()) - _lost - _start) * times;
    }

    public override DateTimeOffset GetUtcNow() => _begin + GetElapsedTime(_start);
}

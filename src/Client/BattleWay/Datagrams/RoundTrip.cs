namespace Valley.Client;

/// <summary>How long a datagram and its answer take. One that was late for once says nothing: of the last two the quicker counts.</summary>
public sealed class RoundTrip
{
    private readonly Lock _sync = new();
    private double? _begun;
    private double _last, _beforeLast;

    public double Milliseconds
    {
        get
        {
            lock (_sync) return Math.Min(_last, _beforeLast);
        }
    }

    /// <param name="now">Milliseconds.</param>
    public void Begin(double now)
    {
        lock (_sync) _begun = now;
    }

    /// <summary>Called by the network, and twice for an answer that comes twice.</summary>
    public void Return(double now)
    {
        lock (_sync)
        {
            if (_begun is not { } begun) return;
            (_beforeLast, _last, _begun) = (_last, now - begun, null);
        }
    }
}

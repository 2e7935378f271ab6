namespace Valley.Interface;

/// <summary>
/// The wait for an answer of the server. It ends once and for certain: by the answer, which may be a refusal, by a lost
/// link, or by a server that has been silent for too long. Belongs to the main thread.
/// </summary>
public sealed class PendingRequest
{
    private static List<PendingRequest>? _begun;

    private Action? _over;

    public PendingRequest() => _begun?.Add(this);

    /// <summary>For what turned out to need no request.</summary>
    public static PendingRequest None { get; } = new() { IsOver = true };

    public bool IsOver { get; private set; }

    /// <summary>Calls back once the answer has been dealt with; at once when the wait is over already.</summary>
    public PendingRequest WhenOver(Action callback)
    {
        if (IsOver) callback();
        else _over += callback;
        return this;
    }

    /// <summary>The waits that begin while something runs: so it need not hand them on.</summary>
    public static IReadOnlyList<PendingRequest> BegunBy(Action act)
    {
        List<PendingRequest>? outer = _begun;
        List<PendingRequest> begun = _begun = [];
        try
        {
            act();
        }
        finally
        {
            _begun = outer;
        }
        return begun;
    }

    public void End(Action dealWithAnswer)
    {
        try
        {
            dealWithAnswer();
        }
        finally
        {
            IsOver = true;
            Action? over = _over;
            _over = null;
            over?.Invoke();
        }
    }
}

namespace Valley.Foundation;

/// <summary>
/// An event of the lobby, a property of whoever tells of it. Its listeners run in the order in which they were added; one
/// that is added on the way is called too, which the battle's signals must not do. A window stops listening when it is gone.
/// </summary>
public abstract partial class BaseLobbySignal
{
    private readonly List<Subscriber> _listeners = [];
    private int _depth;

    /// <summary>For whoever only wants to know that it happened.</summary>
    public void AddListener(Action listener) => Add(listener);

    protected void Add(Delegate listener) => _listeners.Add(new Subscriber(listener));

    protected void CallAll(Action<Delegate> call)
    {
        _depth++;
        for (int i = 0; i < _listeners.Count; i++)
            if (!_listeners[i].IsGone) _listeners[i].Run(call);
        // A listener may tell the same event again: nobody moves up in the list while it is being read.
        if (--_depth == 0) _listeners.RemoveAll(static subscriber => subscriber.IsGone);
    }
}

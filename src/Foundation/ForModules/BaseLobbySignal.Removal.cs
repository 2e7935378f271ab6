namespace Valley.Foundation;

public abstract partial class BaseLobbySignal
{
    private static readonly Nobody _nobody = new();

    /// <summary>Takes back the first subscription.</summary>
    internal void RemoveListener(Delegate listener)
    {
        int at = _listeners.FindIndex(subscriber => !subscriber.IsGone && subscriber.Listener == listener);
        if (at >= 0) _listeners[at] = new Subscriber(listener, _nobody);
    }

    internal bool IsHeardByOthersThan(IListenerOwner owner) => _listeners.Exists(subscriber => !subscriber.IsGone && subscriber.Owner != owner);

    private sealed class Nobody : IListenerOwner
    {
        public bool IsGone => true;
    }
}

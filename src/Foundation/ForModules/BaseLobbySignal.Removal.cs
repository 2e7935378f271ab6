namespace Valley.Foundation;

public abstract partial class BaseLobbySignal
{
    /// <summary>Takes back the first subscription.</summary>
    internal void RemoveListener(Delegate listener)
    {
        int at = _listeners.FindIndex(subscriber => subscriber.Listener == listener);
        if (at >= 0) _listeners.RemoveAt(at);
    }
}

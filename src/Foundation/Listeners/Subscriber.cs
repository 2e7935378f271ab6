namespace Valley.Foundation;

/// <summary>A callback and whom it belongs to.</summary>
internal readonly record struct Subscriber<T>(Action<T?> Callback, IListenerOwner? Owner)
{
    public Subscriber(Action<T?> callback) : this(callback, ListenerOwner.Of(callback)) { }

    public bool IsGone => Owner is { IsGone: true };
}

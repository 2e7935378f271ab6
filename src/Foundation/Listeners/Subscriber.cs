namespace Valley.Foundation;

/// <summary>A listener and whom it belongs to.</summary>
internal readonly record struct Subscriber(Delegate Listener, IListenerOwner? Owner)
{
    public Subscriber(Delegate listener) : this(listener, ListenerOwner.Of(listener)) { }

    public bool IsGone => Owner is { IsGone: true };

    /// <summary>A listener that fails takes nothing from the others.</summary>
    public void Run(Action<Delegate> call)
    {
        try
        {
            call(Listener);
        }
        catch (Exception fault)
        {
            Log.Error($"{Listener.Method.DeclaringType}.{Listener.Method.Name} failed as a listener", fault);
        }
    }
}

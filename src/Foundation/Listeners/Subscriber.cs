namespace Valley.Foundation;

/// <summary>A callback and whom it belongs to.</summary>
internal readonly record struct Subscriber<T>(Action<T?> Callback, IListenerOwner? Owner)
{
    public Subscriber(Action<T?> callback) : this(callback, ListenerOwner.Of(callback)) { }

    public bool IsGone => Owner is { IsGone: true };

    /// <summary>A listener that fails takes nothing from the others.</summary>
    public void Tell(T? value)
    {
        try
        {
            Callback(value);
        }
        catch (Exception fault)
        {
            Log.Error($"{Callback.Method.DeclaringType}.{Callback.Method.Name} could not take {value?.GetType().Name ?? "nothing"}", fault);
        }
    }
}

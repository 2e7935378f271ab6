/*
 * Tells listeners of an event, bare or with one value, through the base's CallAll, which runs them
 * in turn.
 */
namespace Valley.Foundation;

/// <inheritdoc/>
public sealed class LobbySignal : BaseLobbySignal
{
    public void Dispatch() => CallAll(static listener => ((Action)listener)());
}

/// <inheritdoc/>
public sealed class LobbySignal<T> : BaseLobbySignal
{
    public void AddListener(Action<T> listener) => Add(listener);

    public void Dispatch(T value) => CallAll(listener =>
    {
        // Listeners added without a parameter share the same list, so the delegate's type decides
        // how each is called.
        if (listener is Action<T> curious) curious(value);
        else ((Action)listener)();
    });
}

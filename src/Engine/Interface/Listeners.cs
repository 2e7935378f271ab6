namespace Valley.Engine;

/// <summary>Whoever wants to hear of something. They are called in the order in which they were added.</summary>
public class Listeners
{
    private Action? _listeners;

    public void AddListener(Action listener) => _listeners += listener;
    public void RemoveListener(Action listener) => _listeners -= listener;
    public void RemoveAllListeners() => _listeners = null;

    /// <summary>From now on this one alone: a cell of a list serves many things, one after another.</summary>
    public void SetListener(Action? listener) => _listeners = listener;

    public void Invoke() => _listeners?.Invoke();
}

public sealed class Listeners<T>
{
    private Action<T>? _listeners;

    public void AddListener(Action<T> listener) => _listeners += listener;
    public void RemoveListener(Action<T> listener) => _listeners -= listener;
    public void RemoveAllListeners() => _listeners = null;
    public void Invoke(T value) => _listeners?.Invoke(value);
}

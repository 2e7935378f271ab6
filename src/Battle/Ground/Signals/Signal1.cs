/*
 * Raises an event with one value: += and -= change the base's list, and Dispatch hands t0 to each
 * listener in it, catching per call.
 */
namespace Valley.Battle;

/// <inheritdoc/>
public sealed class Signal<T> : BaseSignal<Action<T>>
{
    public event Action<T> Listener
    {
        add => AddListener(value);
        remove => RemoveListener(value);
    }

    public void Dispatch(T t0)
    {
        foreach (Action<T> listener in Listeners)
        {
            try
            {
                listener(t0);
            }
            catch (Exception fault)
            {
                Report(fault, listener);
            }
        }
    }
}

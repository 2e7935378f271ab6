/*
 * Raises an event with two values; the try stands inside the loop, so a listener that throws costs
 * only its own call, not those after it.
 */
namespace Valley.Battle;

/// <inheritdoc/>
public sealed class Signal<T0, T1> : BaseSignal<Action<T0, T1>>
{
    public event Action<T0, T1> Listener
    {
        add => AddListener(value);
        remove => RemoveListener(value);
    }

    public void Dispatch(T0 t0, T1 t1)
    {
        foreach (Action<T0, T1> listener in Listeners)
        {
            try
            {
                listener(t0, t1);
            }
            catch (Exception fault)
            {
                Report(fault, listener);
            }
        }
    }
}

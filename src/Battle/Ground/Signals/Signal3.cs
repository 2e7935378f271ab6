/*
 * Raises an event with three values; a listener's exception goes to Report instead of the code
 * that dispatched, which carries on after the last listener has had its turn.
 */
namespace Valley.Battle;

/// <inheritdoc/>
public sealed class Signal<T0, T1, T2> : BaseSignal<Action<T0, T1, T2>>
{
    public event Action<T0, T1, T2> Listener
    {
        add => AddListener(value);
        remove => RemoveListener(value);
    }

    public void Dispatch(T0 t0, T1 t1, T2 t2)
    {
        foreach (Action<T0, T1, T2> listener in Listeners)
        {
            try
            {
                listener(t0, t1, t2);
            }
            catch (Exception fault)
            {
                Report(fault, listener);
            }
        }
    }
}

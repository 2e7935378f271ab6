/*
 * Raises an event without arguments: Dispatch runs the listeners on the calling thread and logs an
 * exception of one, so the next still gets its turn.
 */
namespace Valley.Battle;

/// <inheritdoc/>
public sealed class Signal : BaseSignal<Action>
{
    public event Action Listener
    {
        add => AddListener(value);
        remove => RemoveListener(value);
    }

    public void Dispatch()
    {
        foreach (Action listener in Listeners)
        {
            try
            {
                listener();
            }
            catch (Exception fault)
            {
                Report(fault, listener);
            }
        }
    }
}

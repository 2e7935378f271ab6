using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// An event of the battle. Its listeners run in the order of subscription, each as often as it subscribed. They hold
/// for the whole of a running dispatch: what a listener subscribes or takes back shows in the next one.
/// </summary>
public abstract class BaseSignal<THandler>
    where THandler : Delegate
{
    private THandler[] _listeners = [];

    /// <summary>Never changed in place, so a dispatch may walk it while listeners come and go.</summary>
    protected THandler[] Listeners => _listeners;

    public void AddListener(THandler callback)
    {
        THandler[] old;
        THandler[] extended;
        do
        {
            old = _listeners;
            extended = [.. old, callback];
        }
        while (Interlocked.CompareExchange(ref _listeners, extended, old) != old);
    }

    /// <summary>Takes back the last subscription of the same operation of the same object.</summary>
    public void RemoveListener(THandler callback)
    {
        THandler[] old;
        THandler[] reduced;
        do
        {
            old = _listeners;
            int index = Array.LastIndexOf(old, callback);
            if (index < 0)
            {
                return;
            }
            reduced = [.. old.AsSpan(0, index), .. old.AsSpan(index + 1)];
        }
        while (Interlocked.CompareExchange(ref _listeners, reduced, old) != old);
    }

    public void Clear() => _listeners = [];

    /// <summary>A broken listener, a panel for instance, must not keep the next one or the battle from going on.</summary>
    protected static void Report(Exception fault, THandler listener) =>
        Log.Error($"{listener.Method.DeclaringType?.Name}.{listener.Method.Name} failed as a listener", fault);
}

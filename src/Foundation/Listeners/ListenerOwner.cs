namespace Valley.Foundation;

/// <summary>Somebody who listens and may be gone one day without having said so, as windows do.</summary>
public interface IListenerOwner
{
    bool IsGone { get; }
}

/// <summary>Knows whom a callback belongs to, so that one whose owner is gone is dropped and not called.</summary>
public static class ListenerOwner
{
    private static IListenerOwner? _current;

    /// <summary>For callbacks to interpreted code: what they are called on, and the compiled base of the class in which they were written.</summary>
    public static Func<Delegate, (object? Target, Type? Home)?>? LookInside { get; set; }

    /// <summary>Callbacks that the owner's own code writes while this runs belong to it.</summary>
    public static void Run(IListenerOwner owner, Action act)
    {
        IListenerOwner? outer = _current;
        _current = owner;
        try
        {
            act();
        }
        finally
        {
            _current = outer;
        }
    }

    /// <summary>
    /// A lambda that keeps local values lies in a class of its own, inside of the one where it was written:
    /// a manager that is made while a window is set up is not taken for a part of that window.
    /// </summary>
    internal static IListenerOwner? Of(Delegate callback)
    {
        (object? target, Type? home) = LookInside?.Invoke(callback) ?? (callback.Target, callback.Target?.GetType().DeclaringType);
        if (target is IListenerOwner owner) return owner;
        return typeof(IListenerOwner).IsAssignableFrom(home) ? _current : null;
    }
}

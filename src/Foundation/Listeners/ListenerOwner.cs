namespace Valley.Foundation;

/// <summary>Somebody who listens and may be gone one day without having said so, as windows do.</summary>
public interface IListenerOwner
{
    bool IsGone { get; }
}

/// <summary>Knows whom a callback belongs to, so that one whose owner is gone is dropped and not called.</summary>
public static class ListenerOwner
{
    private static IListenerOwner? current;

    /// <summary>Callbacks that the owner's own code writes while this runs belong to it.</summary>
    public static void Run(IListenerOwner owner, Action act)
    {
        IListenerOwner? outer = current;
        current = owner;
        try
        {
            act();
        }
        finally
        {
            current = outer;
        }
    }

    /// <summary>
    /// A lambda that keeps local values lies in a class of its own, inside of the one where it was written:
    /// a manager that is made while a window is set up is not taken for a part of that window.
    /// </summary>
    internal static IListenerOwner? Of(Delegate callback) => callback.Target switch
    {
        IListenerOwner owner => owner,
        { } kept when typeof(IListenerOwner).IsAssignableFrom(kept.GetType().DeclaringType) => current,
        _ => null,
    };
}

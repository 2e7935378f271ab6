namespace Valley.Interface.Util;

/// <summary>Calls that may be missing or fail: the caller goes on in any case.</summary>
public static class DelegateX
{
    public static void InvokeSafely(this Action? action)
    {
        if (action is not null) Guard(action, action);
    }

    public static void InvokeSafely<T1>(this Action<T1>? action, T1 t1)
    {
        if (action is not null) Guard(action, () => action(t1));
    }

    public static void InvokeSafely<T1, T2>(this Action<T1, T2>? action, T1 t1, T2 t2)
    {
        if (action is not null) Guard(action, () => action(t1, t2));
    }

    public static void InvokeSafely<T1, T2, T3>(this Action<T1, T2, T3>? action, T1 t1, T2 t2, T3 t3)
    {
        if (action is not null) Guard(action, () => action(t1, t2, t3));
    }

    public static void InvokeSafely<T1, T2, T3, T4>(this Action<T1, T2, T3, T4>? action, T1 t1, T2 t2, T3 t3, T4 t4)
    {
        if (action is not null) Guard(action, () => action(t1, t2, t3, t4));
    }

    private static void Guard(Delegate named, Action call)
    {
        try
        {
            call();
        }
        catch (Exception fault)
        {
            Assert.Fail("Exception thrown while invoking {0}. Stack trace:\n{1}\n======End stack trace=====", named, fault);
        }
    }
}

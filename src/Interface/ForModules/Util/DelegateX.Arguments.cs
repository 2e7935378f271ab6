/*
 * Runs an action with one to four arguments through Guard, and does nothing when the action is
 * null. Each overload packs its arguments into a closure, so Guard gets a call without parameters
 * and, beside it, the action itself.
 */
namespace Valley.Interface.Util;

public static partial class DelegateX
{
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
}

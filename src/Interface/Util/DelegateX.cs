namespace Valley.Interface.Util;

/// <summary>Calls that may be missing or fail: the caller goes on in any case.</summary>
public static partial class DelegateX
{
    public static void InvokeSafely(this Action? action)
    {
        if (action is not null) Guard(action, action);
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

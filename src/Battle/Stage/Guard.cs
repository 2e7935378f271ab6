/*
 * Runs calls into the picture so that their exceptions end here. Call serves actions with up to
 * three arguments beside the target, and Ask serves calls that return something. Both hand a
 * caught exception to Report and then return normally, so the caller cannot tell a failed Call
 * from one that worked.
 */
using System.Runtime.CompilerServices;
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Calls into the picture. An exception there is logged and the battle goes on: on another machine the same call may
/// have worked. The calls are static lambdas with their arguments beside them, so that none allocates.
/// </summary>
internal static class Guard
{
    /// <summary>
    /// The compiler fills in member with the name of the calling method, so callers leave it out.
    /// Whatever the call did before it threw stays done.
    /// </summary>
    public static void Call<T>(T target, Action<T> call, [CallerMemberName] string member = "")
        where T : notnull
    {
        try
        {
            call(target);
        }
        catch (Exception fault)
        {
            Report(target, member, fault);
        }
    }

    public static void Call<T, T1>(T target, T1 arg1, Action<T, T1> call, [CallerMemberName] string member = "")
        where T : notnull
    {
        try
        {
            call(target, arg1);
        }
        catch (Exception fault)
        {
            Report(target, member, fault);
        }
    }

    public static void Call<T, T1, T2>(T target, T1 arg1, T2 arg2, Action<T, T1, T2> call, [CallerMemberName] string member = "")
        where T : notnull
    {
        try
        {
            call(target, arg1, arg2);
        }
        catch (Exception fault)
        {
            Report(target, member, fault);
        }
    }

    public static void Call<T, T1, T2, T3>(T target, T1 arg1, T2 arg2, T3 arg3, Action<T, T1, T2, T3> call, [CallerMemberName] string member = "")
        where T : notnull
    {
        try
        {
            call(target, arg1, arg2, arg3);
        }
        catch (Exception fault)
        {
            Report(target, member, fault);
        }
    }

    /// <summary>
    /// Several arguments travel as one tuple in args. The value of otherwise is worked out before
    /// the call, even when it is not needed.
    /// </summary>
    public static TResult Ask<T, TArgs, TResult>(
        T target, TArgs args, Func<T, TArgs, TResult> call, TResult otherwise, [CallerMemberName] string member = "")
        where T : notnull
    {
        try
        {
            return call(target, args);
        }
        catch (Exception fault)
        {
            Report(target, member, fault);
            return otherwise;
        }
    }

    /// <summary>
    /// GetType names the class that really ran, not the interface: a failure in BareArt would read
    /// "BareArt.ReadText failed in the picture".
    /// </summary>
    private static void Report(object target, string member, Exception fault) =>
        Log.Error($"{target.GetType().Name}.{member} failed in the picture", fault);
}

using Valley.Interface.Util;

namespace Valley.Interface;

/// <summary>For templates that may lack their animation: the work that waits for it goes on at once.</summary>
public static class VqAnimatorX
{
    public static void PlayAllSafely(this VqAnimatorTotalCommander? commander, Action? callback)
    {
        if (commander is not null) commander.PlayAll(callback);
        else callback.InvokeSafely();
    }

    public static void StopAllSafely(this VqAnimatorTotalCommander? commander) => commander?.StopAll();
}

using System.Runtime;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

public static class Garbage
{
    /// <summary>More than a long battle makes, which is some two megabytes a minute. Only what it has really made takes up memory.</summary>
    private const long BattleBytes = 40 << 20;

    /// <summary>
    /// Gives back at once what a scene has left behind, where nobody notices: else it is collected in the middle of the next
    /// one, or never, and stays with the program.
    /// </summary>
    public static void Drop()
    {
        Allow();
        BResources.GiveBackFiles();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
    }

    /// <summary>Nothing is collected until the next <see cref="Drop"/>: even a small collection holds up a frame for half its time.</summary>
    public static void HoldBack()
    {
        try
        {
            GC.TryStartNoGCRegion(BattleBytes);
        }
        catch (Exception fault) when (fault is ArgumentOutOfRangeException or InvalidOperationException)
        {
            Log.Warning($"Garbage is collected as usual: {fault.Message}");
        }
    }

    private static void Allow()
    {
        if (GCSettings.LatencyMode != GCLatencyMode.NoGCRegion) return;
        try
        {
            GC.EndNoGCRegion();
        }
        catch (InvalidOperationException)
        {
            // Another thread has just used up the rest, which ends it too.
        }
    }
}

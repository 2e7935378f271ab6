using System.Runtime;
using Valley.Engine;

namespace Valley.Client;

public static class Garbage
{
    /// <summary>
    /// Gives back at once what a scene has left behind, where nobody notices: else it is collected in the middle of the next
    /// one, or never, and stays with the program.
    /// </summary>
    public static void Drop()
    {
        BResources.GiveBackFiles();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
    }
}

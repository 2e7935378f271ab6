using System.Runtime.InteropServices;

namespace Valley.Desktop;

/// <summary>How the C library of Linux gives back what the graphics driver no longer needs.</summary>
internal static partial class NativeMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3;

    /// <summary>The driver takes a megabyte for its numbers every few seconds: fresh memory for it would hold up the frame.</summary>
    private const int Large = 5 << 18;

    /// <summary>
    /// Once a large picture was freed, the library puts all further ones among the small things: there they leave holes, and
    /// the program grows with every battle. With a fixed threshold they always lie by themselves.
    /// </summary>
    public static void KeepLargeApart()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetOption(MapThreshold, Large);
            SetOption(TrimThreshold, 4 << 20);
        }
        catch (Exception fault) when (fault is DllNotFoundException or EntryPointNotFoundException)
        {
            // Other C libraries have no such habit.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

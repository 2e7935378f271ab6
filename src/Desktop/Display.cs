using System.Runtime.InteropServices;

namespace Valley.Desktop;

/// <summary>The screen behind the window. The window library ends the process when there is none, so it is asked for first.</summary>
internal static partial class Display
{
    private const uint SystemAndDisplayRequired = 0x80000003;

    private static readonly TimeSpan _betweenNudges = TimeSpan.FromSeconds(20);

    private static nint _display;
    private static DateTime _nextNudge;

    public static bool Exists()
    {
        if (!OperatingSystem.IsLinux()) return true;
        try
        {
            if (_display == 0) _display = XOpenDisplay(0);
            return _display != 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    /// <summary>Called in every frame: a player who only watches still wants to see something.</summary>
    public static void KeepAwake()
    {
        if (DateTime.UtcNow < _nextNudge) return;
        _nextNudge = DateTime.UtcNow + _betweenNudges;
        if (OperatingSystem.IsWindows()) SetThreadExecutionState(SystemAndDisplayRequired);
        if (_display == 0) return;
        XResetScreenSaver(_display);
        XFlush(_display);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XResetScreenSaver(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint flags);
}

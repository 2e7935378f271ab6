using System.Runtime.InteropServices;

namespace Valley.Desktop;

/// <summary>The screen behind the window. The window library ends the process when there is none, so it is asked for first.</summary>
internal static partial class Display
{
    private const uint SystemAndDisplayRequired = 0x80000003;
    private const int BetweenNudges = 20_000;

    private static nint _display;
    private static long _nextNudge;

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

    /// <summary>Called in every frame that is to be seen: a player who only watches still wants to see something.</summary>
    public static void KeepAwake()
    {
        if (Environment.TickCount64 < _nextNudge) return;
        _nextNudge = Environment.TickCount64 + BetweenNudges;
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

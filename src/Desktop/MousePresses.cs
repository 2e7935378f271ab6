using System.Runtime.InteropServices;

namespace Valley.Desktop;

/// <summary>
/// How often the system saw the left mouse button go down. The window library only knows how the button stands when a frame
/// begins: a click between two frames never happened for it.
/// </summary>
internal static unsafe partial class MousePresses
{
    private const int LeftButton = 1, HeldLeftButton = 1 << 8, RawButtonPress = 15, GenericEvent = 35, AllMice = 1;
    private const int RightButtonOnWindows = 2, AreButtonsSwapped = 23;

    private static readonly nint _connection = OperatingSystem.IsLinux() ? Listen() : 0;

    /// <summary>Since the last call, wherever the mouse was.</summary>
    public static int Take()
    {
        if (OperatingSystem.IsWindows()) return TakeOnWindows();
        int presses = 0;
        while (_connection != 0 && XPending(_connection) > 0)
        {
            Event happened;
            XNextEvent(_connection, &happened);
            if (happened.Type != GenericEvent || XGetEventData(_connection, &happened) == 0) continue;
            if (happened.Kind == RawButtonPress && happened.Data->Detail == LeftButton) presses++;
            XFreeEventData(_connection, &happened);
        }
        return presses;
    }

    /// <summary>
    /// Many window managers look at each press before they let it through, and as long as they do the button counts as held. Only
    /// asked while the window has not heard of the last press.
    /// </summary>
    public static bool IsLastHeldBack() => _connection != 0
        && XQueryPointer(_connection, XDefaultRootWindow(_connection), out _, out _, out _, out _, out _, out _, out int held) != 0 && (held & HeldLeftButton) != 0;

    /// <summary>Windows tells of the buttons as they lie on the mouse: for the left-handed the right one may be the left.</summary>
    private static int TakeOnWindows() => GetAsyncKeyState(GetSystemMetrics(AreButtonsSwapped) == 0 ? LeftButton : RightButtonOnWindows) & 1;

    /// <summary>On a connection of our own, so that the window library still gets all that it asks for. Nothing on an old system.</summary>
    private static nint Listen()
    {
        try
        {
            nint display = XOpenDisplay(0);
            int major = 2, minor = 2, wanted = 1 << RawButtonPress;
            if (display == 0 || XQueryExtension(display, "XInputExtension", out _, out _, out _) == 0) return 0;
            if (XIQueryVersion(display, ref major, ref minor) != 0) return 0;
            EventMask mask = new() { Device = AllMice, Length = sizeof(int), Bits = &wanted };
            XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            return display;
        }
        catch (DllNotFoundException)
        {
            return 0;
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    internal struct EventMask
    {
        public int Device, Length;
        public int* Bits;
    }

    /// <summary>An event of an extension; any other one has room in it too.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 24 * 8)]
    internal struct Event
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    internal struct RawEvent
    {
        [FieldOffset(56)] public int Detail;
    }

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int which);

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryPointer(nint display, nint window, out nint root, out nint child, out int x, out int y, out int ownX, out int ownY, out int held);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int code, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, Event* into);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, Event* happened);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, Event* happened);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}

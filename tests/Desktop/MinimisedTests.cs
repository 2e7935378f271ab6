/*
 * Checks that clicks made while the game is minimised are not told to it later. Tell writes the
 * window state that a window manager would set, and the local Live runs twenty frames and gathers
 * the phases of all touches in them. The order matters: minimise, click, run frames while still
 * minimised, restore, and only then look for touches.
 */
using System.Runtime.InteropServices;
using Raylib_cs;
using Valley.Desktop;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Desktop;

public sealed partial class MinimisedTests : EngineTest
{
    /// <summary>
    /// The numbers that X11's conventions for window managers give to these states in WM_STATE.
    /// </summary>
    private const int Normal = 1, Iconic = 3;
    private const float Frame = 1 / 60f;

    /// <summary>Whoever buys something elsewhere meanwhile would buy here, too.</summary>
    [Fact]
    public void Clicks_on_other_windows_are_not_told_when_the_game_comes_back()
    {
        using Window window = new("Emerald Valley", (1280, 720));
        using Hands hands = new();
        // The clicks below go to wherever the mouse is, so it is put over the middle of the game
        // first.
        hands.MoveTo(Raylib.GetWindowPosition() + Screen.Size / 2);
        Live();
        Tell(Iconic);
        // If the game stands still while it is minimised, this ends the waiting, and the test fails.
        using (new Timer(_ => Tell(Normal), null, TimeSpan.FromSeconds(30), Timeout.InfiniteTimeSpan)) Live();
        // Makes sure that the window took the state for minimised; otherwise the clicks would
        // prove nothing.
        Assert.True(Raylib.IsWindowMinimized());
        for (int i = 0; i < 3; i++)
        {
            hands.HoldButton();
            hands.LetButtonGo();
        }
        // Gives the clicks time to arrive while the window is still minimised.
        Live();
        Tell(Normal);
        // Looks at every phase, so even a lone release would fail the test.
        Assert.Empty(Live());

        List<TouchPhase> Live()
        {
            List<TouchPhase> told = [];
            for (int frame = 0; frame < 20; frame++)
            {
                Thread.Sleep(10);
                window.Live(Frame);
                told.AddRange(Input.Touches.Select(touch => touch.Phase));
            }
            return told;
        }
    }

    /// <summary>The display of the tests has nobody who minimises windows: he would write this down beside each.</summary>
    private static void Tell(int state)
    {
        // Each call opens a connection of its own, so the timer's thread can call this while the
        // test runs frames.
        nint display = XOpenDisplay(0), name = XInternAtom(display, "WM_STATE", 0), root = XDefaultRootWindow(display);
        XQueryTree(display, root, out _, out _, out nint windows, out int count);
        // WM_STATE consists of two values, the state and the icon's window; 0 means that there is
        // none.
        nint[] values = [state, 0];
        // Every child of the root gets the state, so the game's window needn't be singled out. For
        // format 32 Xlib reads C longs, which is why the values are nint and not int; mode 0
        // replaces the old value.
        for (int i = 0; i < count; i++) XChangeProperty(display, Marshal.ReadIntPtr(windows, i * nint.Size), name, name, 32, 0, values, values.Length);
        // Xlib allocated the list of windows, and the caller has to free it.
        XFree(windows);
        // Closing also sends the requests that are still waiting in Xlib's buffer.
        XCloseDisplay(display);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint children, out int count);

    [LibraryImport("libX11.so.6")]
    private static partial int XChangeProperty(nint display, nint window, nint property, nint type, int format, int mode, nint[] data, int count);

    [LibraryImport("libX11.so.6")]
    private static partial int XFree(nint data);
}

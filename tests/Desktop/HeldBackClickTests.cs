/*
 * Plays a window manager that grabs the mouse button on the game's window, sees the press first
 * and then hands it on. The test opens its own connection to the X server through libX11, while
 * Hands presses the button from another process. CountPresses runs the window for some frames and
 * counts the touches that begin: none while the press is held back, one after it is replayed. The
 * grab has to be in place before the press, and the event has to be read before it is let through.
 */
using System.Runtime.InteropServices;
using Raylib_cs;
using Valley.Desktop;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Desktop;

public sealed unsafe partial class HeldBackClickTests : EngineTest
{
    /// <summary>
    /// Values that Xlib defines: Waits and GoesOn are the synchronous and asynchronous grab modes,
    /// LetThrough is ReplayPointer.
    /// </summary>
    private const int Left = 1, AnyModifier = 1 << 15, ButtonPresses = 1 << 2, Waits = 0, GoesOn = 1, LetThrough = 2;

    /// <summary>Many window managers do so, to bring the window to the front.</summary>
    [Fact]
    public void A_click_at_which_somebody_looks_before_the_game_gets_it_counts_once()
    {
        using Window window = new("Emerald Valley", (1280, 720));
        using Hands hands = new();
        hands.MoveTo(Raylib.GetWindowPosition() + Screen.Size / 2);
        // The count is not used; these frames let the window take in the mouse's move.
        CountPresses();
        nint display = XOpenDisplay(0);
        // Gives the root's child under the pointer, so the mouse must already be over the game.
        XQueryPointer(display, XDefaultRootWindow(display), out _, out nint game, out _, out _, out _, out _, out _);
        // With Waits for the mouse, the server holds back pointer events after the press until
        // XAllowEvents is called.
        XGrabButton(display, Left, AnyModifier, game, 0, ButtonPresses, Waits, GoesOn, 0, 0);
        // Waits until the server has handled the grab; otherwise the press, which comes from
        // another process, could overtake it.
        XSync(display, 0);
        hands.HoldButton();
        // An XEvent takes as much room as 24 longs, which is 192 bytes with 8-byte pointers.
        byte* press = stackalloc byte[24 * sizeof(nint)];
        // Blocks until the press has come, so the count below surely falls into the time of the
        // grab.
        XNextEvent(display, press);
        Assert.Equal(0, CountPresses());
        XAllowEvents(display, LetThrough, 0);
        XSync(display, 0);
        Assert.Equal(1, CountPresses());
        hands.LetButtonGo();
        XCloseDisplay(display);

        // Twenty frames with 10 ms of sleep each give the display at least 200 ms to deliver a
        // press.
        int CountPresses()
        {
            int presses = 0;
            for (int frame = 0; frame < 20; frame++)
            {
                Thread.Sleep(10);
                window.Live(0.016f);
                presses += Input.Touches.Count(touch => touch.Phase == TouchPhase.Began);
            }
            return presses;
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryPointer(nint display, nint window, out nint root, out nint child, out int x, out int y, out int ownX, out int ownY, out int held);

    [LibraryImport("libX11.so.6")]
    private static partial int XGrabButton(nint display, int button, int keys, nint window, int tellsOwner, int events, int mouse, int keyboard, nint confinedTo, nint cursor);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, byte* into);

    [LibraryImport("libX11.so.6")]
    private static partial int XAllowEvents(nint display, int how, nint time);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);
}

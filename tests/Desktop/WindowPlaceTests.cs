/*
 * Feeds WindowPlace.On a table of screens and remembered places and compares the whole place that
 * comes back, so no real window is opened.
 */
using Valley.Desktop;

namespace Valley.Tests.Desktop;

public sealed class WindowPlaceTests
{
    /// <summary>
    /// The small screen begins at X 3840, where the wide one ends, so a window left at X 3900 loses
    /// its screen when _wide is alone.
    /// </summary>
    private static readonly WindowPlace _wide = new(0, 0, 3840, 2160), _small = new(3840, 0, 1366, 768);

    /// <summary>
    /// A window that sticks out is pushed back by its size: with Y 1600 and height 700 on a screen
    /// 2160 high, Y becomes 2160 - 700 = 1460.
    /// </summary>
    [Fact]
    public void A_window_opens_as_it_was_left_but_never_where_nobody_can_reach_it()
    {
        (string When, WindowPlace[] Screens, WindowPlace? Left, WindowPlace Expected)[] cases =
        [
            ("the first time", [_wide], null, new(640, 360, 2560, 1440)),
            ("the first time on a small screen", [_small], null, new(3883, 40, 1280, 720)),
            ("the system names no screen", [], null, new(0, 0, 1280, 720)),
            ("as it was left", [_wide, _small], new(3900, 48, 800, 600, IsMaximized: true), new(3900, 48, 800, 600, IsMaximized: true)),
            ("its screen is gone", [_wide], new(3900, 48, 800, 600), new(640, 360, 2560, 1440)),
            ("a part of it lay outside", [_wide], new(-300, 1600, 1000, 700), new(0, 1460, 1000, 700)),
            ("the screen is smaller now", [_small with { X = 0 }], new(100, 100, 900, 1000), new(100, 0, 900, 768)),
            ("a damaged file", [_wide], new(int.MaxValue, int.MinValue, -5, int.MaxValue), new(640, 360, 2560, 1440)),
        ];
        // The case's name stands in both tuples, so a failure says which case it was.
        foreach ((string when, WindowPlace[] screens, WindowPlace? left, WindowPlace expected) in cases) Assert.Equal((when, expected), (when, WindowPlace.On(screens, left)));
    }
}

namespace Valley.Desktop;

/// <summary>Where a window or a screen lies, in pixels of the whole desktop.</summary>
/// <param name="IsMaximized">The rest is then the place to which the window returns.</param>
internal sealed record WindowPlace(int X, int Y, int Width, int Height, bool IsMaximized = false)
{
    public const int LeastWidth = 640, LeastHeight = 360;

    private const int UsualWidth = 1280, UsualHeight = 720;

    /// <summary>Above the window; without it nobody could move it.</summary>
    private const int TitleBar = 40;

    /// <summary>As it was left, as far as its screen is still there; otherwise over two thirds of the first screen.</summary>
    public static WindowPlace On(IReadOnlyList<WindowPlace> screens, WindowPlace? left)
    {
        if (left is not null && screens.FirstOrDefault(left.HasItsMiddleOn) is { } screen) return left.Within(screen);
        WindowPlace first = screens.FirstOrDefault() ?? new WindowPlace(0, 0, UsualWidth, UsualHeight);
        int height = Math.Max(UsualHeight, first.Height * 2 / 3), width = height * UsualWidth / UsualHeight;
        return new WindowPlace(first.X + (first.Width - width) / 2, first.Y + (first.Height - height) / 2, width, height).Within(first);
    }

    private bool HasItsMiddleOn(WindowPlace screen)
    {
        (long x, long y) = (X + Width / 2L - screen.X, Y + Height / 2L - screen.Y);
        return x >= 0 && x < screen.Width && y >= 0 && y < screen.Height;
    }

    private WindowPlace Within(WindowPlace screen)
    {
        int width = Math.Clamp(Width, LeastWidth, Math.Max(LeastWidth, screen.Width)), height = Math.Clamp(Height, LeastHeight, Math.Max(LeastHeight, screen.Height));
        int right = Math.Max(screen.X, screen.X + screen.Width - width), bottom = Math.Max(screen.Y, screen.Y + screen.Height - height);
        return this with { X = Math.Clamp(X, screen.X, right), Y = Math.Clamp(Y, Math.Min(screen.Y + TitleBar, bottom), bottom), Width = width, Height = height };
    }
}

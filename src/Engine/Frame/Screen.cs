using System.Numerics;

namespace Valley.Engine;

/// <summary>The size of the picture in pixels: told by the window, or by a test that has none.</summary>
public static class Screen
{
    private static readonly Vector2 _defaultSize = new(1920, 1080);

    public static Vector2 Size { get; private set; } = _defaultSize;

    public static float Width => Size.X;
    public static float Height => Size.Y;
    public static float Aspect => Size.X / Size.Y;

    /// <summary>A notch takes room at the left edge.</summary>
    public static bool HasNotch { get; set; }

    public static void Resize(int width, int height) => Size = new Vector2(Math.Max(1, width), Math.Max(1, height));

    internal static void Reset() => (Size, HasNotch) = (_defaultSize, false);
}

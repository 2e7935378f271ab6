/*
 * Draws small emblems into a builder the caller has already placed, for instance with a group.
 * Star, Sun, Moon and Paw are laid out in x and y and face along z, while Crown stands upright
 * around the y axis. The size scales nearly all measures, so an emblem grows about the origin of
 * the caller's group.
 */
namespace Valley.Art;

/// <summary>Small flat shapes that lie on goods; they look ahead.</summary>
internal static class Signs
{
    public static void Star(ShapeBuilder b, uint color, float size, float glow = 0.4f) =>
        b.Paint(color, glow).Star(5, size, size * 0.45f, size * 0.5f, 0.6f);

    public static void Sun(ShapeBuilder b, float size)
    {
        // A lathe turns about y; the quarter turn points the dome along z.
        b.Paint(0xffd25a, 0.6f).Turn(90, 0, 0).Lathe(10, (size * 0.62f, 0), (size * 0.5f, size * 0.3f), (0, size * 0.36f));
        for (int i = 0; i < 8; i++)
            b.Paint(0xffb52e, 0.5f).Turn(0, 0, i * 45).At(0, size * 0.85f, 0).Lathe(3, (size * 0.16f, -0.02f), (0, size * 0.34f));
    }

    /// <summary>
    /// The inner points cut back to x = 0.55 and leave a crescent. It lies between 0.1 and 1 times
    /// size on x, so it is not centred on the origin.
    /// </summary>
    public static void Moon(ShapeBuilder b, float size) => b.Paint(0xdfe8ff, 0.6f)
        .Plate(size * 0.4f, 0.4f, (0.1f * size, -size), (0.75f * size, -0.6f * size),
        (size, 0), (0.75f * size, 0.6f * size), (0.1f * size, size), (0.45f * size, 0.45f * size), (0.55f * size, 0), (0.45f * size,
            -0.45f * size));

    public static void Crown(ShapeBuilder b, float size, uint color = Palette.Gold)
    {
        b.Paint(color, 0.2f).Lathe(8, (size * 0.8f, 0), (size * 0.84f, size * 0.36f), (size * 0.7f, size * 0.36f), (size * 0.7f, 0));
        // Eight spikes match the eight sides of the band, and the even number lets the two gem
        // colours alternate without a clash where the circle closes. The spikes start at 0.3,
        // below the upper edge at 0.36, so no gap shows.
        for (int i = 0; i < 8; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 45, 0).At(0, size * 0.3f, size * 0.74f).Group();
            b.Paint(color, 0.2f).Lathe(4, (size * 0.24f, 0), (0, size * 0.62f));
            b.Paint(i % 2 == 0 ? 0xff5a6eu : 0x5ac8ffu, 0.6f).At(0, -size * 0.12f, size * 0.08f).Ball(size * 0.08f, 0);
        }
    }

    public static void Paw(ShapeBuilder b, uint color, float size)
    {
        b.Paint(color).Stretch(1.15f, 1, 0.5f).Ball(size * 0.5f, 1);
        // The toes sit at -0.63, -0.21, 0.21 and 0.63 times size, the outer two lower, and keep
        // the paint of the pad.
        for (int i = 0; i < 4; i++)
            b.At((i - 1.5f) * size * 0.42f, size * (i is 0 or 3 ? 0.55f : 0.8f), 0).Stretch(1, 1.2f, 0.5f).Ball(size * 0.2f, 1);
    }
}

/*
 * Draws the coin and the diamond as figures that don't move. Both are turned solids around y,
 * built in a group that sets their place and tilt, and handed to Still.
 */
namespace Valley.Art;

/// <summary>What the stores take.</summary>
public static class Money
{
    /// <summary>A gold coin with a lozenge, standing.</summary>
    public static Figure Coin()
    {
        const float radius = 0.52f, rim = 0.08f;
        ShapeBuilder b = new();
        // Lays the axis of the coin forward so that its face looks ahead. The lozenge comes after
        // the group and is placed upright by itself.
        using (b.At(0, 0.55f, 0).Turn(90, 0, 0).Group())
        {
            // Each of the three profiles starts where the last one ended, so the differently
            // coloured parts close without a gap.
            b.Paint(0xe89a22).Lathe(16, (0, -rim), (radius * 0.94f, -rim), (radius, -rim * 0.6f), (radius, rim * 0.6f), (radius * 0.94f, rim));
            b.Paint(0xffcf4d, 0.1f).Lathe(16, (radius * 0.94f, rim), (radius * 0.76f, rim));
            b.Paint(0xf0a92e).Lathe(16, (radius * 0.76f, rim), (radius * 0.7f, rim * 0.6f), (0, rim * 0.6f));
        }
        float tip = radius * 0.46f;
        b.Paint(0xffe48a, 0.2f).At(0, 0.55f, rim * 0.8f).Plate(rim, 0.3f, (0, -tip), (tip, 0), (0, tip), (-tip, 0));
        return Still(b);
    }

    /// <summary>One cut diamond.</summary>
    public static Figure Diamond()
    {
        const float size = 0.58f;
        ShapeBuilder b = new();
        // Stays open until the method returns. That does no harm, since Still only keeps the
        // builder.
        using var _ = b.At(0, 0.5f, 0).Turn(-8, 10, 0).Group();
        b.Paint(0x35b8f5, 0.16f).Lathe(6, (0, -size), (size * 0.86f, size * 0.16f));
        b.Paint(0x6fd6ff, 0.3f).Lathe(6, (size * 0.86f, size * 0.16f), (size * 0.56f, size * 0.56f));
        b.Paint(0xb6f0ff, 0.45f).Lathe(6, (size * 0.56f, size * 0.56f), (0, size * 0.56f));
        return Still(b);
    }

    private static Figure Still(ShapeBuilder b) => new(b, Pivots.Human(), [], 1, 1);
}

/*
 * Describes four parts that are painted when their draw action gets a brush. The wheel and its
 * hand use fixed coordinates, counted from the picture's corner, while the awning and the gift
 * paper start from the area. Repeated pieces are placed by loops whose counts and sizes have to
 * match the picture's, so change them together.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>What stands on the fair ground of the events: the wheel of luck and the awning of the market.</summary>
internal static class EventParts
{
    public static IEnumerable<SkinPart> All => [Wheel, WheelHand, Awning, GiftBack];

    /// <summary>Paper around what is not unpacked yet; the game gives it its colour.</summary>
    private static SkinPart GiftBack => new("Skin/gift-back", 520, 400, 0, (brush, area) => brush.Inside(area, 0, () =>
    {
        const int step = 52;
        brush.Box(area, 0, Color.White, Color.FromRgb(0xB4B4C8));
        // Rows and columns begin before the edge and run past it, and the clip cuts what sticks
        // out, so the pattern has no bare border. Odd rows are moved by half a step: row 1 starts
        // its column 0 at 26, row 2 at 0.
        for (int row = -1; row < 9; row++)
            for (int i = -1; i < 11; i++)
            {
                float x = area.Left + (i + row % 2 * 0.5f) * step, y = area.Top + row * step;
                brush.Path(FormattableString.Invariant($"M{x} {y - 20} L{x + 20} {y} L{x} {y + 20} L{x - 20} {y} Z"), Color.FromRgb(0x202040, 0.04f), Color.FromRgb(0x202040, 0.13f));
            }
    }));


    /// <summary>Looks from the middle of the wheel at a prize.</summary>
    private static SkinPart WheelHand => new("Skin/wheel-hand", 64, 84, 0, (brush, _) =>
    {
        // The whole hand in dark gold, then a light left and a plain right half, both smaller, so
        // the dark shows as an edge.
        brush.Path("M32 0 L64 80 L32 62 L0 80 Z", brush["gold-dark"]);
        brush.Path("M32 10 L32 56 L8 69 Z", brush["gold-light"]);
        brush.Path("M32 10 L56 69 L32 56 Z", brush["gold"]);
    });

    /// <summary>Twelve fields between a rim with lamps; the first lies at the top.</summary>
    private static SkinPart Wheel => new("Skin/wheel", 480, 480, 0, (brush, area) =>
    {
        const int fields = 12;
        SKPoint middle = new(area.MidX, area.MidY);
        brush.Disc(middle, 240, brush["gold-light"], brush["gold-dark"]);
        brush.Disc(middle, 222, brush["ink"]);
        for (int i = 0; i < fields; i++)
        {
            Color color = Color.FromRgb(i % 2 == 0 ? 0x7A4FD8u : 0x4A32A8u);
            // Field i reaches from i * 30 - 15 to i * 30 + 15 degrees, so field 0 is centred at
            // the top and field 3 at the right. Its arc of 218 leaves 4 pixels of the dark disc of
            // 222 as a ring.
            brush.Path($"M240 240 L{Point(i * 30 - 15)} A218 218 0 0 1 {Point(i * 30 + 15)} Z", color.Lighter(0.12f), color);
        }
        for (int lamp = 0; lamp < fields * 2; lamp++)
        {
            float angle = lamp * 15 * Angles.ToRadians;
            // 231 is midway between the dark disc's 222 and the rim's 240. Lamps stand every 15
            // degrees: the even, white ones at the middle of a field, the odd ones where two
            // fields meet.
            SKPoint at = new(middle.X + 231 * MathF.Sin(angle), middle.Y - 231 * MathF.Cos(angle));
            brush.Disc(at, 6, lamp % 2 == 0 ? Color.White : brush["title"]);
        }
        brush.Glow(middle, 218, Color.White.WithAlpha(0.25f));

        // Degrees count clockwise from the top: -15 gives about 183.6, 29.4. Path data needs a
        // point in its decimals whatever the machine's language, hence Invariant.
        static string Point(float degrees) =>
            FormattableString.Invariant($"{240 + 218 * MathF.Sin(degrees * Angles.ToRadians)} {240 - 218 * MathF.Cos(degrees * Angles.ToRadians)}");
    });

    private static SkinPart Awning => new("Skin/awning", 792, 46, 6, (brush, area) =>
    {
        // 22 stripes of 36 pixels fill the width of 792 exactly.
        const int stripes = 22;
        const float width = 36;
        brush.Shadow(area with { Bottom = area.Top + 30 }, 4, 0.5f, 4, 4);
        for (int i = 0; i < stripes; i++)
        {
            Color color = i % 2 == 0 ? Color.FromRgb(0xFF7A5A) : Color.FromRgb(0xFFF4E0);
            float left = area.Left + i * width;
            // The straight part of 28 and the half circle of 18 add up to the height of 46. The
            // arc runs from right to left below the stripe, so the cloth hangs in scallops.
            brush.Path(FormattableString.Invariant($"M{left} {area.Top} H{left + width} V{area.Top + 28} A18 18 0 0 1 {left} {area.Top + 28} Z"), color.Lighter(0.1f), Color.Lerp(color, brush["ink"], 0.22f));
        }
        // The golden bar comes last and covers the upper ends of the stripes.
        brush.Box(area with { Bottom = area.Top + 6 }, 2, brush["gold-light"], brush["gold"]);
    });
}

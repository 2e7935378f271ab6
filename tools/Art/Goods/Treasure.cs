/*
 * Draws single coins and gems, and the piles that Money puts into its containers. Heap and Coins
 * share one parameter list so that either can serve as a Money.Pile. Both spread their pieces over
 * the width with a share from -1 to 1, and raise them most in the middle by 1 - share² * 0.55,
 * which leaves 0.45 at the ends. They place each piece with a group and let Gem or Coin draw
 * around its own origin.
 */
namespace Valley.Art;

/// <summary>Money, and what it is kept in.</summary>
internal static class Treasure
{
    private const uint Diamond = 0x35b8f5;

    public static void Coin(ShapeBuilder b, float radius, float thickness)
    {
        float half = thickness / 2;
        b.Paint(0xe89a22).Lathe(14, (0, -half), (radius * 0.94f, -half), (radius, -half * 0.6f), (radius, half * 0.6f), (radius * 0.94f,
            half));
        b.Paint(0xffcf4d).Lathe(14, (radius * 0.94f, half), (radius * 0.76f, half));
        // The middle is sunk to 0.6 of the half thickness, which leaves a raised rim; the lozenge
        // sits in it at 0.8. Only the upper side has this relief, so a coin should be turned with
        // that side to the viewer.
        b.Paint(0xf0a92e).Lathe(14, (radius * 0.76f, half), (radius * 0.7f, half * 0.6f), (0, half * 0.6f));
        b.Paint(0xffe48a, 0.2f).At(0, half * 0.8f, 0).Turn(-90, 0, 0)
            .Plate(thickness * 0.5f, 0.2f, (0, -radius * 0.45f), (radius * 0.4f, 0), (0, radius * 0.45f), (-radius * 0.4f, 0));
    }

    /// <summary>A cut diamond with its point below.</summary>
    public static void Gem(ShapeBuilder b, float size, uint color = Diamond)
    {
        // Three separate lathes let the colour grow lighter from the point to the flat top. The
        // gem reaches from -size to 0.56 * size around its origin.
        b.Paint(color, 0.16f).Lathe(6, (0, -size), (size * 0.86f, size * 0.16f));
        b.Paint(Lighter(color, 0.35f), 0.3f).Lathe(6, (size * 0.86f, size * 0.16f), (size * 0.56f, size * 0.56f));
        b.Paint(Lighter(color, 0.65f), 0.45f).Lathe(6, (size * 0.56f, size * 0.56f), (0, size * 0.56f));
    }

    /// <summary>Diamonds in rising rows, the largest in the middle.</summary>
    public static void Heap(ShapeBuilder b, int count, float width, float height, float size)
    {
        for (int i = 0; i < count; i++)
        {
            // A single gem needs its own case, as 0 / 0f would give NaN. Four gems get shares of
            // -1, -0.33, 0.33 and 1; odd ones stand 0.3 further back.
            float share = count == 1 ? 0 : i / (count - 1f) * 2 - 1, back = i % 2 * -0.3f;
            float tall = 1 - share * share * 0.55f;
            // This placement waits in the builder until Group takes it, so nothing may be drawn in
            // between.
            b.At(share * width / 2, height * tall + size * 0.5f, back + 0.1f).Turn(6, i * 37, -share * 24);
            using ShapeBuilder.GroupEnd _ = b.Group();
            Gem(b, size * (0.7f + 0.35f * tall));
        }
    }

    /// <summary>Coins in rising rows, as they fall.</summary>
    public static void Coins(ShapeBuilder b, int count, float width, float height, float size)
    {
        for (int i = 0; i < count * 2; i++)
        {
            // Twice the count minus one is odd and so never 0; a count of 0 skips the loop. Three
            // layers repeat through i % 3, the higher ones further back, and the lean stays
            // between 18 and 67 degrees.
            float share = i / (count * 2 - 1f) * 2 - 1, tall = 1 - share * share * 0.55f;
            using ShapeBuilder.GroupEnd _ = b.At(share * width / 2, height * tall + size * (0.24f + i % 3 * 0.22f), 0.24f - i % 3 * 0.2f)
                .Turn(0, i * 71, 0).Turn(18 + i * 29 % 50, 0, 0).Group();
            Coin(b, size * 0.82f, size * 0.3f);
        }
    }

    public static void Lozenge(ShapeBuilder b, uint color, float size, float glow = 0.3f) =>
        b.Paint(color, glow).Plate(0.08f, 0.5f, (0, -size), (size * 0.7f, 0), (0, size), (-size * 0.7f, 0));

    /// <summary>
    /// A share of 0 keeps the colour and 1 gives white.
    /// </summary>
    private static System.Numerics.Vector3 Lighter(uint color, float share) =>
        System.Numerics.Vector3.Lerp(Palette.Rgb(color), System.Numerics.Vector3.One, share);
}

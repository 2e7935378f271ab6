/*
 * Models small charms, each behind a function in one ordered list, so nothing is built until an
 * entry is called. The clover comes from Goods.Find; the others go through Make, which opens a new
 * builder, lifts and turns it, and lets one drawing method add its shapes around the origin. Paint
 * stays in force until the next Paint, and several methods rely on that for their later parts.
 */
namespace Valley.Art;

/// <summary>What brings luck: one for each day on which one draws. Each is about a metre high and looks ahead.</summary>
public static class Charms
{
    public static readonly IReadOnlyList<Func<ShapeBuilder>> All =
    [
        () => Goods.Find("item_clover"), () => Make(Ladybird), () => Make(Horseshoe), () => Make(Toadstool), () => Make(Bell), () => Make(Acorn),
        () => Make(Dice), () => Make(b => Signs.Star(b, 0xffc83c, 0.56f)), () => Make(Feather), () => Make(Cherries), () => Make(Key),
        () => Make(b => Treasure.Gem(b, 0.5f, 0xff6a9a)), () => Make(Fish),
    ];

    /// <summary>
    /// Charms are drawn around the origin and reach about half a metre below it; the lift of 0.55
    /// brings their feet to about the ground. The group closes on return, so the caller gets a
    /// builder without this turn left on it.
    /// </summary>
    private static ShapeBuilder Make(Action<ShapeBuilder> shape)
    {
        ShapeBuilder b = new(9);
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.55f, 0).Turn(6, -14, 0).Group();
        shape(b);
        return b;
    }

    private static void Ladybird(ShapeBuilder b)
    {
        b.Paint(Palette.Ink).At(0, 0.36f, 0).Ball(0.22f, 1);
        foreach (int side in Palette.Both)
        {
            // Each wing reaches 0.248 to either side of its centre at 0.2, so the two overlap a
            // little in the middle and leave no gap.
            b.Paint(0xf04438).At(0.2f * side, -0.08f, 0.04f).Turn(0, 0, 6 * side).Stretch(0.62f, 1.12f, 0.7f).Ball(0.4f, 2);
            b.Paint(Palette.White).At(0.1f * side, 0.42f, 0.18f).Ball(0.06f, 1);
            b.Paint(Palette.Ink).Tube(4, (0.08f * side, 0.5f, 0, 0.025f), (0.2f * side, 0.66f, 0, 0.03f));
            foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(0.2f, 0.14f), (0.3f, -0.12f), (0.16f, -0.3f)])
                b.Paint(Palette.Ink).At(x * side, y, 0.28f - x * 0.2f).Ball(0.075f, 1);
        }
    }

    private static void Horseshoe(ShapeBuilder b)
    {
        const int steps = 10;
        // Eleven points for ten pieces, from -2.25 to 2.25 radians. The middle one lies lowest, at
        // (0, -0.42), and the ends at about (0.31, 0.3) and its mirror, which leaves the opening
        // on top. Without the cast below, i / steps would be 0 for all but the last point.
        Span<(float, float, float, float)> bow = stackalloc (float, float, float, float)[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            (float sin, float cos) = MathF.SinCos((i / (float)steps - 0.5f) * 4.5f);
            bow[i] = (sin * 0.4f, 0.02f - cos * 0.44f, 0, 0.12f);
            if (i % 2 == 1) b.Paint(Palette.DarkWood).At(sin * 0.4f, 0.02f - cos * 0.44f, 0.11f).Ball(0.04f, 0);
        }
        b.Paint(Palette.Gold, 0.15f).Tube(6, bow);
    }

    private static void Toadstool(ShapeBuilder b)
    {
        b.Paint(Palette.Ivory).Lathe(9, (0.2f, -0.52f), (0.14f, -0.1f), (0.16f, 0.1f));
        b.Paint(0xf0483c).Lathe(12, (0.1f, 0), (0.5f, -0.04f), (0.46f, 0.18f), (0.26f, 0.4f), (0, 0.48f));
        // Height and distance follow the cap's outline: at height 0.26 the edge from (0.46, 0.18)
        // to (0.26, 0.4) is about 0.39 from the axis. A new outline needs new spots.
        foreach ((float turn, float high, float far) in (ReadOnlySpan<(float, float, float)>)[(0, 0.16f, 0.46f), (48, 0.26f, 0.39f), (-46, 0.2f, 0.44f), (8, 0.37f, 0.26f)])
            b.Paint(Palette.White).Turn(0, turn, 0).At(0, high, far).Ball(0.075f, 1);
    }

    private static void Bell(ShapeBuilder b)
    {
        b.Paint(Palette.Gold, 0.15f).Lathe(12, (0.46f, -0.36f), (0.4f, -0.24f), (0.3f, 0.14f), (0.16f, 0.34f), (0, 0.36f));
        b.Paint(0xc8862c).At(0, -0.4f, 0).Ball(0.12f, 1);
        foreach (int side in Palette.Both) b.Paint(0xe8404e).At(0.18f * side, 0.42f, 0.06f).Turn(0, 0, -24 * side).Box(0.32f, 0.2f, 0.12f, 0.06f);
    }

    private static void Acorn(ShapeBuilder b)
    {
        b.Paint(0xd8964a).Lathe(10, (0, -0.54f), (0.14f, -0.42f), (0.32f, -0.12f), (0.32f, 0.1f));
        b.Paint(0x8a5a34).Lathe(10, (0.36f, 0.04f), (0.4f, 0.14f), (0.26f, 0.36f), (0, 0.42f));
        b.Tube(5, (0, 0.4f, 0, 0.05f), (0.08f, 0.58f, 0, 0.04f));
        b.Paint(0x6cc04a).At(0.24f, 0.46f, 0.04f).Turn(0, 0, -56).Plate(0.05f, 0.5f, (0, -0.2f), (0.12f, 0), (0, 0.24f), (-0.12f, 0));
    }

    private static void Dice(ShapeBuilder b)
    {
        using ShapeBuilder.GroupEnd _ = b.Turn(16, 30, 0).Group();
        b.Paint(Palette.White).Box(0.76f, 0.76f, 0.76f, 0.1f);
        // Pips sit at 0.37, just inside the face at 0.38, so about half of each ball stands out.
        // Front, left and top get five, two and one; the other faces stay blank.
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-0.19f, 0.19f), (0.19f, -0.19f), (0, 0), (0.19f, 0.19f), (-0.19f, -0.19f)])
            b.Paint(0xe8404e).At(x, y, 0.37f).Ball(0.07f, 1);
        foreach (float at in (ReadOnlySpan<float>)[-0.17f, 0.17f]) b.Paint(0x3a6ae0).At(-0.37f, at, at).Ball(0.07f, 1);
        b.Paint(0x3a6ae0).At(0, 0.37f, 0).Ball(0.09f, 1);
    }

    private static void Feather(ShapeBuilder b)
    {
        using ShapeBuilder.GroupEnd _ = b.Turn(0, 0, -26).Group();
        b.Paint(0x4fb8f0).Plate(0.07f, 0.6f, (0, -0.36f), (0.2f, -0.16f), (0.25f, 0.16f), (0.14f, 0.46f), (0, 0.62f), (-0.14f, 0.42f), (-0.22f, 0.1f), (-0.17f, -0.2f));
        b.Paint(0xe8f8ff).Tube(4, (0, -0.6f, 0.04f, 0.035f), (0, 0.44f, 0.04f, 0.015f));
    }

    private static void Cherries(ShapeBuilder b)
    {
        foreach (int side in Palette.Both)
        {
            // The side also shifts the height: the left cherry hangs at -0.31, the right at -0.21.
            b.Paint(0xe82e46).At(0.25f * side, -0.26f + 0.05f * side, 0).Ball(0.26f, 2);
            b.Paint(0x5a8a3a).Tube(4, (0.25f * side, -0.04f, 0, 0.03f), (0.14f * side, 0.24f, 0, 0.03f), (0, 0.46f, 0, 0.04f));
        }
        b.Paint(0x6cc84a).At(0.22f, 0.44f, 0.02f).Turn(0, 0, -70).Plate(0.06f, 0.5f, (0, -0.24f), (0.15f, 0), (0, 0.28f), (-0.15f, 0));
    }

    private static void Key(ShapeBuilder b)
    {
        using ShapeBuilder.GroupEnd _ = b.Turn(0, 0, 32).Group();
        b.Paint(Palette.Gold, 0.15f);
        using (b.At(0, 0.32f, 0).Turn(90, 0, 0).Group()) b.Ring(0.2f, 0.085f, 14);
        b.At(0, -0.22f, 0).Box(0.13f, 0.72f, 0.13f, 0.03f).At(0.15f, -0.48f, 0).Box(0.22f, 0.12f, 0.12f, 0.02f).At(0.13f, -0.28f, 0).Box(0.17f, 0.12f, 0.12f, 0.02f);
    }

    private static void Fish(ShapeBuilder b)
    {
        b.Paint(0xff8a3c).Stretch(1.25f, 0.8f, 0.5f).Ball(0.4f, 2);
        // The belly reaches 0.222 forward and the body 0.2, so the pale patch shows only in front.
        b.Paint(0xfff0d8).At(-0.08f, 0.06f, 0.1f).Stretch(0.5f, 0.8f, 0.36f).Ball(0.34f, 1);
        b.Paint(0xff7030).At(0.6f, 0, 0).Plate(0.07f, 0.5f, (-0.2f, 0), (0.16f, -0.32f), (0.08f, 0), (0.16f, 0.32f));
        b.At(0, 0.34f, 0).Plate(0.07f, 0.5f, (-0.2f, -0.06f), (0.24f, -0.06f), (0.16f, 0.14f));
        b.Paint(Palette.Ink).At(-0.34f, 0.08f, 0.16f).Ball(0.06f, 1);
    }
}

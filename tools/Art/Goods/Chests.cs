/*
 * Builds each chest closed or open from one recipe that takes wood and band colours, a sign for
 * the lock and, if wanted, something on the lid. Make draws the box, then the lid in a group that
 * swings about the hinge; an open chest also gets a lining and a heap of treasure, and its lock
 * moves to the box front. An outer group turns and scales it all. The height 0.64, where lid meets
 * box, stands in Make, Lining and Lid and has to change in all three.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Chests with bands and a round lid; each has its own lock. Open, they are full of light.</summary>
public static class Chests
{
    /// <summary>
    /// LidRadius is half the box's depth of 0.76, so the closed lid ends flush with front and back
    /// and the hinge lies on the back edge. Opened is in degrees about x; negative lifts the front
    /// edge.
    /// </summary>
    private const float LidRadius = 0.38f, Opened = -112;
    private const uint Copper = 0xd98a58, Silver = 0xb8bfcc;

    public static readonly (string Name, Func<bool, ShapeBuilder> Make)[] All =
    [
        ("item_chest_free", isOpen => Make(isOpen, 0x8a5a33, Silver, Keyhole)),
        ("item_chest_traveller", isOpen => Make(isOpen, 0x4a8a4a, Copper, Keyhole, onLid: isOpen ? null : Rope)),
        ("item_chest_star", isOpen => Make(isOpen, 0x7a3fb8, Palette.Gold, b => Signs.Star(b, 0xffe27a, 0.16f))),
        ("item_chest_crown", isOpen => Make(isOpen, 0xc23a4a, 0xffd45a, Keyhole, onLid: b =>
        {
            using ShapeBuilder.GroupEnd _ = b.At(0, 1, 0).Group();
            Signs.Crown(b, 0.3f);
        })),
        ("item_chest_daily", isOpen => Make(isOpen, 0x3f74d8, 0xdfe6f4, b => Signs.Sun(b, 0.14f))),
        ("item_chest_weekly", isOpen => Make(isOpen, 0x2f5ac8, 0xdfe6f4, b =>
        {
            using (b.At(-0.1f, 0, 0).Group()) Signs.Sun(b, 0.12f);
            using (b.At(0.13f, 0, 0).Group()) Signs.Moon(b, 0.12f);
        }, size: 1.12f)),
    ];

    private static ShapeBuilder Make(bool isOpen, uint wood, uint band, Action<ShapeBuilder> sign, Action<ShapeBuilder>? onLid = null, float size = 1)
    {
        ShapeBuilder b = new ShapeBuilder(5).Shade(0, 0.5f, 0.68f);
        using ShapeBuilder.GroupEnd _ = b.Turn(0, 24, 0).Stretch(size).Group();
        b.Paint(wood).At(0, 0.32f, 0).Box(1.16f, 0.6f, 0.76f, 0.05f);
        b.Paint(band).At(0, 0.6f, 0).Box(1.2f, 0.09f, 0.8f, 0.02f);
        foreach (int s in Palette.Both) b.Paint(band).At(0.46f * s, 0.32f, 0).Box(0.15f, 0.64f, 0.81f, 0.03f);
        // The hinge lies behind, the lock goes up with the lid.
        using (b.At(0, 0.64f, -LidRadius).Turn(isOpen ? Opened : 0, 0, 0).At(0, -0.64f, LidRadius).Group())
        {
            // The group moves to the hinge, turns and moves back, so lid parts are written in
            // chest coordinates; at 0 degrees the two moves cancel out.
            Lid(b.Paint(wood), 0, LidRadius, 1.14f);
            foreach (int s in Palette.Both) Lid(b.Paint(band), 0.46f * s, LidRadius + 0.03f, 0.15f);
            onLid?.Invoke(b);
            if (isOpen) Lining(b, wood, band);
            else Lock(b, band, sign);
        }
        if (!isOpen) return b;
        // Outside the lid's group, so the treasure does not tip with it. The lock follows 0.24
        // lower, its middle at 0.36 on the box front.
        Light(b);
        using ShapeBuilder.GroupEnd below = b.At(0, -0.24f, 0).Group();
        Lock(b, band, sign);
        return b;
    }

    /// <summary>The lid from inside: brightest at the hinge, where the treasure lies.</summary>
    private static void Lining(ShapeBuilder b, uint wood, uint band)
    {
        const int folds = 14;
        const float radius = LidRadius - 0.05f, half = 0.52f, height = 0.64f;
        Vector3 cloth = Palette.Rgb(wood) * 0.55f;
        for (int i = 0; i < folds; i++)
        {
            // Fold 0 starts at the front edge and 13 ends at the hinge. Squaring keeps the front
            // near the cloth colour: half way, lit 0.5 gives only a quarter of the gold.
            float lit = (i + 0.5f) / folds;
            b.Paint(Vector3.Lerp(cloth, Palette.Rgb(0xffd060), lit * lit), 0.35f + 0.5f * lit).Quad(At(i, -half), At(i, half), At(i + 1, half), At(i + 1, -half));
        }
        foreach (int s in Palette.Both)
        {
            // The rim hides the step between lining and lid: it spans 0.31 to 0.39, where they lie
            // at 0.33 and 0.38.
            b.Paint(band).At(0, height, (LidRadius - 0.03f) * s).Box(1.16f, 0.05f, 0.08f, 0.01f);
            b.At(0.54f * s, height, 0).Box(0.08f, 0.05f, 0.72f, 0.01f);
        }

        static Vector3 At(int fold, float x)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * fold / folds);
            return new Vector3(x, height + sin * radius, cos * radius);
        }
    }

    private static void Lock(ShapeBuilder b, uint band, Action<ShapeBuilder> sign)
    {
        b.Paint(band).At(0, 0.6f, 0.4f).Box(0.28f, 0.32f, 0.08f, 0.03f);
        using ShapeBuilder.GroupEnd front = b.At(0, 0.6f, 0.47f).Group();
        sign(b);
    }

    /// <summary>More coins than it can hold: some lie before it, some fly out with sparks.</summary>
    private static void Light(ShapeBuilder b)
    {
        b.Paint(0xffb52e, 0.7f).At(0, 0.62f, 0).Stretch(1.12f, 0.5f, 0.66f).Ball(0.45f, 1);
        for (int i = 0; i < 84; i++)
        {
            float x = b.Between(-0.48f, 0.48f), z = b.Between(-0.28f, 0.32f);
            // A mound: 0.88 in the middle, about 0.68 at x 0.48 and z 0. The limits of x and z
            // stay under 0.5 and 0.36, where the factors reach zero; beyond both, two negatives
            // would raise it again.
            float high = 0.66f + 0.22f * (1 - x * x / 0.25f) * (1 - z * z / 0.13f);
            // The parts with z and x tip coins outward with the slope: about 22 degrees at the
            // front, 29 at the sides.
            Coin(b, new Vector3(x, high, z), b.Between(-40, 40) + z * 70, b.Between(0, 360), b.Between(-30, 30) - x * 60);
        }
        foreach ((float x, float z) in new[] { (-0.5f, 0.52f), (-0.36f, 0.6f), (0.14f, 0.55f), (0.42f, 0.6f), (0.52f, 0.5f), (0.3f, 0.68f) })
            Coin(b, new Vector3(x, 0.02f, z), b.Between(-6, 6), 0, 0);
        foreach ((float x, float y, float z) in new[] { (-0.52f, 1.04f, 0.2f), (-0.3f, 1.3f, 0.3f), (0.05f, 1.2f, 0.34f), (0.4f, 1.08f, 0.3f), (0.3f, 1.5f, 0.2f), (-0.1f, 1.62f, 0.2f), (0.62f, 1.34f, 0.2f) })
            Coin(b, new Vector3(x, y, z), b.Between(40, 120), b.Between(-50, 50), b.Between(-40, 40));
        foreach ((float x, float z, uint color) in new[] { (-0.3f, 0.24f, 0x35b8f5u), (0.3f, 0.2f, 0xff5a8cu), (0.02f, 0.3f, 0x4fd890u), (0.14f, 0.02f, 0x9a6cf5u), (-0.14f, 0.06f, 0xff7a4au) })
            using (b.At(x, 0.98f - z * 0.3f - x * x, z).Turn(24, 20, -x * 50).Group()) Treasure.Gem(b, 0.11f, color);
        foreach ((float x, float y, float z, float size) in new[] { (-0.46f, 0.84f, 0.36f, 0.1f), (0.2f, 0.98f, 0.42f, 0.12f), (-0.14f, 1.42f, 0.36f, 0.1f), (0.52f, 1.6f, 0.2f, 0.08f) })
            using (b.At(x, y, z).Turn(0, -24, 12).Group()) b.Paint(0xfffbe0, 2).Star(4, size, size * 0.3f, 0.04f, 0.5f);
    }

    private static void Coin(ShapeBuilder b, Vector3 at, float aboutX, float aboutY, float aboutZ)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(aboutX, aboutY, aboutZ).Group();
        Treasure.Coin(b, 0.1f, 0.03f);
    }

    private static void Keyhole(ShapeBuilder b)
    {
        b.Paint(Palette.Ink).At(0, 0.03f, 0).Box(0.09f, 0.09f, 0.05f, 0.02f);
        b.At(0, -0.05f, 0).Box(0.05f, 0.1f, 0.05f, 0.01f);
    }

    /// <summary>
    /// A ring of radius 0.54 about the x axis, from 0.01 to 1.09 in height, so it goes round box
    /// and lid alike. It is drawn in the lid's group and would tip back with it; the open chest
    /// passes null instead.
    /// </summary>
    private static void Rope(ShapeBuilder b)
    {
        b.Paint(0xe8cf94).At(0.12f, 0.55f, 0).Turn(0, 0, 90).Lathe(9, (0.5f, -0.04f), (0.54f, 0), (0.5f, 0.04f));
        b.Paint(0xe8cf94).At(0.12f, 0.5f, 0.5f).Ball(0.08f, 0);
    }

    /// <summary>Half a cylinder lying along x on top of the chest.</summary>
    private static void Lid(ShapeBuilder b, float x, float radius, float length)
    {
        const int sides = 7;
        const float height = 0.64f;
        for (int i = 0; i < sides; i++)
        {
            b.Quad(At(i, -1), At(i, 1), At(i + 1, 1), At(i + 1, -1));
            // Closes the end. The two outer points swap with the side, so that at either end the
            // corners run the same way round when seen from outside.
            foreach (int s in Palette.Both)
                b.Triangle(new Vector3(x + length / 2 * s, height, 0), At(s > 0 ? i + 1 : i, s), At(s > 0 ? i : i + 1, s));
        }

        Vector3 At(int side, int end)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * side / sides);
            return new Vector3(x + length / 2 * end, height + sin * radius, cos * radius);
        }
    }
}

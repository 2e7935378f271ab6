using System.Numerics;

namespace Valley.Art;

/// <summary>Chests with bands and a round lid; each has its own lock. Open, they are full of light.</summary>
public static class Chests
{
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
            Lid(b.Paint(wood), 0, LidRadius, 1.14f);
            foreach (int s in Palette.Both) Lid(b.Paint(band), 0.46f * s, LidRadius + 0.03f, 0.15f);
            onLid?.Invoke(b);
            if (isOpen) Lining(b, wood, band);
            else Lock(b, band, sign);
        }
        if (!isOpen) return b;
        Light(b);
        using ShapeBuilder.GroupEnd below = b.At(0, -0.24f, 0).Group();
        Lock(b, band, sign);
        return b;
    }

    /// <summary>The lid from inside, in the light of what lies below.</summary>
    private static void Lining(ShapeBuilder b, uint wood, uint band)
    {
        b.Paint(band).At(0, 0.635f, 0).Box(1.16f, 0.03f, 0.78f, 0);
        Vector3 cloth = Palette.Rgb(wood) * 0.5f;
        const int folds = 4;
        const float fold = 0.64f / folds;
        for (int i = 0; i < folds; i++)
        {
            float lit = 0.75f * (folds - i) / folds;
            b.Paint(Vector3.Lerp(cloth, Palette.Rgb(0xffc95a), lit * lit), 0.6f).At(0, 0.62f, (i + 0.5f) * fold - 0.32f).Box(1.02f, 0.03f, fold, 0);
        }
    }

    private static void Lock(ShapeBuilder b, uint band, Action<ShapeBuilder> sign)
    {
        b.Paint(band).At(0, 0.6f, 0.4f).Box(0.28f, 0.32f, 0.08f, 0.03f);
        using ShapeBuilder.GroupEnd front = b.At(0, 0.6f, 0.47f).Group();
        sign(b);
    }

    /// <summary>What shines out of it, with a few sparks on their way up.</summary>
    private static void Light(ShapeBuilder b)
    {
        b.Paint(0xffd040, 1.1f).At(0, 0.66f, 0).Box(1.02f, 0.05f, 0.62f, 0);
        b.Paint(0xffd75a, 1).At(0, 0.66f, 0).Stretch(1, 0.4f, 0.62f).Ball(0.44f, 1);
        for (int i = 0; i < 16; i++)
        {
            float x = b.Between(-0.4f, 0.4f), z = b.Between(-0.16f, 0.24f), high = 0.72f + 0.16f * (1 - x * x / 0.2f) * (1 - z * z / 0.12f);
            b.Paint(b.Pick(0xffc02eu, 0xffd95au, 0xf5a21eu), 0.35f).At(x, high, z).Turn(b.Between(20, 75), b.Between(-40, 40), 0).Lathe(8, (0.1f, -0.016f), (0.1f, 0.016f), (0, 0.016f));
        }
        foreach ((float x, float z, uint color) in new[] { (-0.22f, 0.2f, 0x5fd0ffu), (0.26f, 0.14f, 0xff6f9cu), (0.04f, 0.02f, 0x7cf0a0u) })
            b.Paint(color, 0.7f).At(x, 0.88f, z).Turn(14, 20, 10).Lathe(6, (0, -0.09f), (0.085f, 0), (0.05f, 0.05f), (0, 0.05f));
        foreach ((float x, float y, float z, float size) in new[] { (-0.42f, 1.02f, 0.2f, 0.1f), (0.3f, 1.16f, 0.24f, 0.12f), (-0.1f, 1.34f, 0.1f, 0.08f),
            (0.52f, 0.92f, 0.1f, 0.07f) })
            using (b.At(x, y, z).Turn(0, -24, 12).Group()) b.Paint(0xfff4b8, 2).Star(4, size, size * 0.35f, 0.04f, 0.5f);
    }

    private static void Keyhole(ShapeBuilder b)
    {
        b.Paint(Palette.Ink).At(0, 0.03f, 0).Box(0.09f, 0.09f, 0.05f, 0.02f);
        b.At(0, -0.05f, 0).Box(0.05f, 0.1f, 0.05f, 0.01f);
    }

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

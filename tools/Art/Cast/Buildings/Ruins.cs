using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>What fallen buildings leave behind.</summary>
public static class Ruins
{
    private const uint Ash = 0x6a6259, Soot = 0x3a3634;

    /// <summary>Comes up out of the ground while the dust still hides it.</summary>
    private static readonly Clip _appear = Once("idle", 1.5f, Key(0, -4, 0), Key(0.55f, -4, 0), Key(0.8f, 0, 0), Key(1, 0, 0)) with { BlendSeconds = 0 };

    public static Figure OfMainBase()
    {
        ShapeBuilder b = new(31);
        b.Paint(Ash).At(0, 0.05f, 0).Turn(-90, 0, 0).Plate(0.01f, 1, Jagged(b, 34, 5, 0.07f));
        b.Paint(Soot).At(0, 0.07f, 0).Turn(-90, 0, 0).Plate(0.01f, 1, Jagged(b, 26, 3.9f, 0.1f));
        b.Shade(0, 1.3f, 0.55f);
        BreakFloor(b);
        RaiseWalls(b);
        DropPillars(b);
        DropCrystal(b);
        for (int i = 0; i < 16; i++)
        {
            float size = b.Between(0.25f, 0.7f);
            b.Paint(b.Pick(Palette.Stone, Palette.DarkStone, 0x5c606au)).Turn(0, i * 137.5f, 0).At(0, size * 0.3f, b.Between(1, 4.2f)).Turn(0, b.Between(0, 90), 0).Ball(size, 0, 0.3f);
        }
        return new Figure(b, Pivots.Human(), [_appear], 1, 2);
    }

    /// <summary>The floor has burst: its slabs lean against each other.</summary>
    private static void BreakFloor(ShapeBuilder b)
    {
        for (int i = 0; i < 7; i++)
            b.Paint(i % 3 == 0 ? Palette.Stone : Palette.DarkStone).Turn(0, i * 51 + b.Between(-9, 9), 0).At(0, 0.18f, b.Between(2.5f, 3.3f))
                .Turn(b.Between(-106, -72), b.Between(-16, 16), b.Between(0, 90)).Plate(0.34f, 0.15f, Jagged(b, 6, b.Between(0.8f, 1.2f), 0.2f));
    }

    private static void RaiseWalls(ShapeBuilder b)
    {
        foreach ((float around, float lean, float size) in ((float, float, float)[])[(165, -12, 1.15f), (262, 16, 0.95f), (48, 24, 0.8f)])
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, around, 0).At(0, 0, 2).Turn(lean, b.Between(-14, 14), b.Between(-7, 7)).Stretch(size).Group();
            b.Paint(Palette.Stone).Plate(0.62f, 0.12f, (-1.3f, -0.5f), (1.25f, -0.5f), (1.15f, 0.7f), (0.65f, 0.95f), (0.45f, 1.75f), (-0.15f, 1.35f), (-0.5f, 2.1f), (-1.1f, 1.6f));
            b.PaintSide(0.6f).At(0.02f, 0.35f, 0.34f).Plate(0.05f, 0, (-0.34f, 0.6f), (-0.3f, -0.3f), (-0.08f, -0.1f), (0.1f, -0.45f), (0.32f, -0.16f), (0.34f, 0.6f));
        }
    }

    private static void DropPillars(ShapeBuilder b)
    {
        foreach ((float around, float far, float lean) in ((float, float, float)[])[(110, 2.5f, 78), (215, 2.9f, 84), (318, 2.2f, 62), (20, 1.7f, 14)])
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, around, 0).At(0, 0.34f, far).Turn(lean, b.Between(-30, 30), 0).Group();
            b.Paint(Palette.Stone).Box(0.7f, 2.3f, 0.74f, 0.1f, 0.62f, 0.66f);
            b.Paint(Palette.Gold).At(0, 1.2f, 0).Lathe(5, (0.34f, -0.08f), (0.36f, 0.1f), (0, 0.74f));
        }
    }

    /// <summary>Its light has gone out.</summary>
    private static void DropCrystal(ShapeBuilder b)
    {
        b.PaintSide(0.62f, 0.12f).At(-0.3f, 0.9f, -0.2f).Turn(24, 0, 58).Lathe(6, (0, -1.7f), (1.02f, -0.3f), (0.9f, 0.35f), (0.5f, 0.75f), (0, 0.45f));
        b.PaintSide(0.5f, 0.08f).At(1.5f, 0.5f, 1.5f).Turn(0, 40, -76).Lathe(6, (0, -0.25f), (0.72f, -0.1f), (0, 1.5f));
        for (int i = 0; i < 5; i++)
            b.PaintSide(0.75f, 0.25f).Turn(0, i * 72 + 14, 0).At(0, 0.3f, b.Between(1.8f, 3.9f)).Turn(b.Between(30, 80), 0, b.Between(-40, 40)).Lathe(4, (0, -0.4f), (0.2f, 0), (0, 0.5f));
        Span<(float, float, float, float)> ring = stackalloc (float, float, float, float)[9];
        for (int i = 0; i < ring.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 0.42f - 0.2f);
            ring[i] = (cos * 1.9f, sin * 1.9f, 0, 0.12f);
        }
        b.Paint(Palette.Gold).At(0.5f, -0.3f, -1).Turn(34, -24, 8).Tube(4, ring);
    }

    private static (float, float)[] Jagged(ShapeBuilder b, int corners, float radius, float rough)
    {
        (float, float)[] outline = new (float, float)[corners];
        for (int i = 0; i < corners; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + b.Between(-0.25f, 0.25f)) * MathF.Tau / corners);
            float far = radius * b.Between(1 - rough, 1 + rough);
            outline[i] = (cos * far, sin * far);
        }
        return outline;
    }
}

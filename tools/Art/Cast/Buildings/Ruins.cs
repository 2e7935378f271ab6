/*
 * Models the rubble that takes the place of a main base or a tower. Both public methods lay two
 * flat stains, ash under soot, then add the broken parts through their helpers and strew loose
 * stones around them. The only clip is the one from Appear: it holds everything the given depth
 * below ground up to key 0.55 and has it level at key 0.8. Irregular measures are drawn from the
 * builder by Between and Pick, and Jagged makes the ragged outlines from them.
 */
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>What fallen buildings leave behind.</summary>
public static class Ruins
{
    private const uint Ash = 0x6a6259, Soot = 0x3a3634;

    /// <summary>Comes up out of the ground while the dust still hides it.</summary>
    private static Clip Appear(float depth) =>
        Once("idle", 1.5f, Key(0, -depth, 0), Key(0.55f, -depth, 0), Key(0.8f, 0, 0), Key(1, 0, 0)) with { BlendSeconds = 0 };

    public static Figure OfMainBase()
    {
        ShapeBuilder b = new(31);
        // Higher than the court beside it: else both would end at its edge.
        b.Paint(Ash).At(0, 0.19f, 0).Turn(-90, 0, 0).Plate(0.01f, 1, Jagged(b, 34, 4.7f, 0.1f));
        // Lies 0.02 above the ash and is smaller, so that the ash shows as a border around it.
        b.Paint(Soot).At(0, 0.21f, 0).Turn(-90, 0, 0).Plate(0.01f, 1, Jagged(b, 26, 3.8f, 0.12f));
        b.Shade(0, 1.3f, 0.55f);
        BreakFloor(b);
        RaiseWalls(b);
        DropPillars(b);
        DropCrystal(b);
        for (int i = 0; i < 16; i++)
        {
            // Kept in a variable because height and ball need the same size: a stone of 0.5 is set
            // at 0.15 and so sinks partly into the ground. Turning by 137.5 degrees, the golden
            // angle, spreads the stones without lining them up in rows.
            float size = b.Between(0.25f, 0.7f);
            b.Paint(b.Pick(Palette.Stone, Palette.DarkStone, 0x5c606au)).Turn(0, i * 137.5f, 0).At(0, size * 0.3f, b.Between(1, 4.2f)).Turn(0, b.Between(0, 90), 0).Ball(size, 0, 0.3f);
        }
        return new Figure(b, Pivots.Human(), [Appear(4)], 1, 2);
    }

    /// <summary>The foot of the tower with what has come down around it. Only flat things lie farther out than the tower stood: heroes walk there.</summary>
    public static Figure OfTower()
    {
        ShapeBuilder b = new(12);
        b.Paint(Ash).At(0, 0.05f, 0).Turn(-90, 0, 0).Plate(0.01f, 1, Jagged(b, 22, 2.35f, 0.16f));
        b.Paint(Soot).At(0, 0.065f, 0).Turn(-90, 0, 0).Plate(0.01f, 1, Jagged(b, 18, 1.8f, 0.14f));
        b.Shade(0, 1, 0.55f);
        b.Paint(Palette.DarkStone).Lathe(8, (1.42f, 0), (1.34f, 0.26f), (1.1f, 0.34f), (1.04f, 0.5f), (0.7f, 0.56f));
        b.Paint(Soot).At(0, 0.52f, 0).Lathe(8, (0.8f, 0), (0, 0.06f));
        BreakShaft(b);
        DropCrown(b);
        for (int i = 0; i < 18; i++)
        {
            // The distance grows from 1.15 to about 2.28. Stones 0 to 6 lie nearer than 1.6 and
            // are enlarged to at most 0.34 * 1.25 = 0.425; from stone 7, at about 1.62, they
            // shrink to at most 0.21, low enough for the ground where heroes walk.
            float far = 1.15f + 1.2f * i / 18, size = b.Between(0.2f, 0.34f) * (far < 1.6f ? 1.25f : 0.62f);
            b.Paint(b.Pick(Palette.Stone, Palette.DarkStone, 0x5c606au)).Turn(0, i * 137.5f, 0).At(0, size * 0.3f, far).Turn(0, b.Between(0, 90), 0).Ball(size, 0, 0.3f);
        }
        RaiseTornFlag(b);
        return new Figure(b, Pivots.Human(), [Appear(3)], 1, 2);
    }

    /// <summary>Each side of the shaft has broken off at another height.</summary>
    private static void BreakShaft(ShapeBuilder b)
    {
        // One height for each of the eight sides in turn, 45 degrees apart, so neighbours here are
        // neighbours in the shaft.
        ReadOnlySpan<float> heights = [1.35f, 0.95f, 0.5f, 0.22f, 0.3f, 0.6f, 1.1f, 1.6f];
        for (int i = 0; i < heights.Length; i++)
        {
            // The remainder lets the last side look at the first. One upper corner of each side
            // goes halfway to the next height: side 0 ends at 1.15, between 1.35 and 0.95, and
            // side 7 at 1.475, between 1.6 and 1.35. This keeps the break from jumping too hard at
            // the corners.
            float height = heights[i], next = heights[(i + 1) % heights.Length];
            b.Paint(i % 3 == 0 ? 0xa4a9b6u : Palette.Stone).Turn(0, i * 45, 0).At(0, 0.5f, 0.74f).Turn(-5, 0, 0)
                .Plate(0.24f, 0.1f, (-0.34f, 0), (0.34f, 0), (0.32f, float.Lerp(height, next, 0.5f)), (0.1f, height), (-0.12f, height * 0.78f), (-0.32f, height * 0.9f));
        }
    }

    /// <summary>The head of the tower leans on its foot, its light in shards.</summary>
    private static void DropCrown(ShapeBuilder b)
    {
        // The rim and blocks are those of DefenceTower counted from height 2.62: its 2.86 is 0.24
        // here and its 2.96 is 0.34. The whole is then shrunk to 0.72 and tipped over by 62
        // degrees.
        using (b.Turn(0, 150, 0).At(0, 0.55f, 1.05f).Turn(62, 12, 0).Stretch(0.72f).Group())
        {
            b.Paint(Palette.DarkStone).Lathe(8, (0, -0.3f), (0.6f, -0.26f), (0.9f, 0), (0.9f, 0.24f), (0.7f, 0.24f), (0.66f, 0.06f), (0, 0.06f));
            // Leaves out blocks 1, 4 and 7, so five of the eight are still in place.
            for (int i = 0; i < 8; i++)
                if (i % 3 != 1) b.Paint(Palette.Stone).Turn(0, i * 45 + 22.5f, 0).At(0.8f, 0.34f, 0).Box(0.22f, 0.3f, 0.32f, 0.04f);
            b.Paint(Palette.Gold).At(0, 0.3f, 0.5f).Turn(24, 0, 0).Box(0.12f, 0.7f, 0.14f, 0.03f, 0.5f, 0.5f);
        }
        b.PaintSide(0.62f, 0.12f).Turn(0, 235, 0).At(0, 0.34f, 1.3f).Turn(68, 30, 0).Lathe(6, (0, -0.5f), (0.34f, -0.1f), (0.28f, 0.25f), (0, 0.3f));
        for (int i = 0; i < 5; i++)
            b.PaintSide(0.75f, 0.25f).Turn(0, i * 72 + 30, 0).At(0, 0.14f, b.Between(1.4f, 2.1f)).Turn(b.Between(50, 85), 0, b.Between(-40, 40)).Lathe(4, (0, -0.2f), (0.1f, 0), (0, 0.26f));
    }

    /// <summary>Tells from afar whose tower it was.</summary>
    private static void RaiseTornFlag(ShapeBuilder b)
    {
        using ShapeBuilder.GroupEnd _ = b.Turn(0, 90, 0).At(0.15f, 0.4f, 0.1f).Turn(14, 0, -12).Group();
        b.Paint(Palette.DarkWood).Lathe(5, (0.07f, 0), (0.05f, 2.3f), (0, 2.34f));
        b.Paint(Palette.Gold).At(0, 2.34f, 0).Lathe(5, (0, -0.08f), (0.1f, 0.04f), (0, 0.24f));
        // Two pieces of the same outline leave the pole at different angles, the second one
        // darker, so the cloth looks folded. The cast is needed because a bare list in brackets
        // has no type to loop over.
        foreach (int angle in (ReadOnlySpan<int>)[-24, 16])
            b.PaintSide(angle < 0 ? 0.95f : 0.78f).At(0, 1.62f, 0).Turn(0, angle, 0).Plate(0.04f, 0,
                (0.03f, 0.58f), (0.03f, -0.5f), (0.2f, -0.24f), (0.34f, -0.62f), (0.5f, -0.1f), (0.74f, -0.34f), (0.82f, 0.08f), (1.12f, 0.06f), (0.9f, 0.3f), (1.04f, 0.5f));
    }

    /// <summary>The floor has burst: its slabs lean against each other.</summary>
    private static void BreakFloor(ShapeBuilder b)
    {
        // Seven slabs 51 degrees apart nearly close the circle, and the 9 degrees of play can't
        // make them change places. A turn of -90 would lay a slab flat, so -106 to -72 tilts it by
        // 18 degrees at most.
        for (int i = 0; i < 7; i++)
            b.Paint(i % 3 == 0 ? Palette.Stone : Palette.DarkStone).Turn(0, i * 51 + b.Between(-9, 9), 0).At(0, 0.18f, b.Between(2.5f, 3.3f))
                .Turn(b.Between(-106, -72), b.Between(-16, 16), b.Between(0, 90)).Plate(0.34f, 0.15f, Jagged(b, 6, b.Between(0.8f, 1.2f), 0.2f));
    }

    private static void RaiseWalls(ShapeBuilder b)
    {
        // Each entry gives the direction, the lean and the size of one piece of wall; the leans
        // differ in sign, so some fall inward and others outward.
        foreach ((float around, float lean, float size) in ((float, float, float)[])[(165, -12, 1.15f), (262, 16, 0.95f), (48, 24, 0.8f)])
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, around, 0).At(0, 0, 2).Turn(lean, b.Between(-14, 14), b.Between(-7, 7)).Stretch(size).Group();
            b.Paint(Palette.Stone).Plate(0.62f, 0.12f, (-1.3f, -0.5f), (1.25f, -0.5f), (1.15f, 0.7f), (0.65f, 0.95f), (0.45f, 1.75f), (-0.15f, 1.35f), (-0.5f, 2.1f), (-1.1f, 1.6f));
            b.PaintSide(0.6f).At(0.02f, 0.35f, 0.34f).Plate(0.05f, 0, (-0.34f, 0.6f), (-0.3f, -0.3f), (-0.08f, -0.1f), (0.1f, -0.45f), (0.32f, -0.16f), (0.34f, 0.6f));
        }
    }

    private static void DropPillars(ShapeBuilder b)
    {
        // Three pillars lean by 62 to 84 degrees and so nearly lie; the last, at 14, still stands.
        // The lift of 0.34 is about half a pillar's width of 0.7, which keeps a lying one from
        // sinking in.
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
        // The profile comes back from 0.75 to 0.45 at the axis, which leaves a hollow where the
        // tip broke off. The next piece is that tip. The second number of PaintSide is the glow,
        // 0.12 here against 1.1 on the standing base.
        b.PaintSide(0.62f, 0.12f).At(-0.3f, 0.9f, -0.2f).Turn(24, 0, 58).Lathe(6, (0, -1.7f), (1.02f, -0.3f), (0.9f, 0.35f), (0.5f, 0.75f), (0, 0.45f));
        b.PaintSide(0.5f, 0.08f).At(1.5f, 0.5f, 1.5f).Turn(0, 40, -76).Lathe(6, (0, -0.25f), (0.72f, -0.1f), (0, 1.5f));
        for (int i = 0; i < 5; i++)
            b.PaintSide(0.75f, 0.25f).Turn(0, i * 72 + 14, 0).At(0, 0.3f, b.Between(1.8f, 3.9f)).Turn(b.Between(30, 80), 0, b.Between(-40, 40)).Lathe(4, (0, -0.4f), (0.2f, 0), (0, 0.5f));
        Span<(float, float, float, float)> ring = stackalloc (float, float, float, float)[9];
        // Nine points 0.42 radians apart run from -0.2 to 3.16, a little over half a circle, so
        // the gold ring is seen broken.
        for (int i = 0; i < ring.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 0.42f - 0.2f);
            ring[i] = (cos * 1.9f, sin * 1.9f, 0, 0.12f);
        }
        b.Paint(Palette.Gold).At(0.5f, -0.3f, -1).Turn(34, -24, 8).Tube(4, ring);
    }

    /// <summary>
    /// Corners go around the circle in equal steps, each shifted by at most a quarter of a step.
    /// Neighbours thus stay at least half a step apart and the outline can't cross itself: with 6
    /// corners that is 30 of 60 degrees. The distance varies by the share rough, so 4.7 with 0.1
    /// gives 4.23 to 5.17.
    /// </summary>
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

/*
 * Models the two towers and the main base out of lathed profiles, boxes and plates. Each public
 * method gets a builder from Start, adds its parts, and wraps them in a Figure with clips and the
 * point FirstHand; the towers do so through Building. A lathe profile is a list of pairs of radius
 * and height, and a turn before a move sets a part on a circle around the middle. Parts added
 * after Bone is set to Head belong to that bone, so the order of the blocks matters.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Buildings of the two sides: grey stone, gold, and a crystal that tells the side from afar.</summary>
public static class Buildings
{
    public static Figure DefenceTower()
    {
        ShapeBuilder b = Start(1.7f);
        b.Paint(Palette.DarkStone).Lathe(8, (0, 0), (1.3f, 0), (1.24f, 0.26f), (1f, 0.32f), (0.95f, 0.6f), (0.74f, 0.7f));
        b.Paint(Palette.Stone).Lathe(8, (0.74f, 0.7f), (0.56f, 2.3f), (0.62f, 2.4f));
        // The profile climbs the outside to 2.86 and comes back down to 2.66 inside, which leaves
        // a rim around a sunken floor. DropCrown in Ruins repeats this shape, so a change here
        // belongs there too.
        b.Paint(Palette.DarkStone).Lathe(8, (0.56f, 2.3f), (0.9f, 2.62f), (0.9f, 2.86f), (0.72f, 2.86f), (0.68f, 2.66f), (0, 2.66f));
        // The half step of 22.5 degrees sets the eight blocks between the multiples of 45 at which
        // the four decorated sides stand.
        for (int i = 0; i < 8; i++) b.Paint(Palette.Stone).Turn(0, i * 45 + 22.5f, 0).At(0.82f, 2.96f, 0).Box(0.22f, 0.3f, 0.32f, 0.04f);
        for (int i = 0; i < 4; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 90, 0).Group();
            b.Paint(Palette.Stone).At(0, 0.36f, 1.06f).Box(0.42f, 0.84f, 0.34f, 0.06f, 0.7f, 0.8f);
            b.Paint(Palette.Gold).At(0, 0.84f, 1.02f).Lathe(4, (0.13f, -0.06f), (0.1f, 0.08f), (0, 0.26f));
            b.PaintSide().At(0, 1.86f, 0.74f).Turn(-6, 0, 0)
                .Plate(0.05f, 0, (-0.27f, 0.5f), (-0.27f, -0.44f), (0, -0.72f), (0.27f, -0.44f), (0.27f, 0.5f));
            b.Paint(Palette.Gold).At(0, 2.36f, 0.72f).Box(0.64f, 0.08f, 0.1f, 0.02f);
            b.Paint(Palette.Gold).At(0, 1.9f, 0.78f).Turn(-6, 0, 45).Box(0.2f, 0.2f, 0.04f, 0.01f);
            b.Paint(Palette.Gold).At(0, 3.05f, 0.42f).Turn(24, 0, 0).Box(0.12f, 0.9f, 0.14f, 0.03f, 0.5f, 0.5f);
        }
        b.Bone = Bone.Head;
        Crystal(b, 3.86f, 0.38f, 0.82f);
        // The muzzle at 3.8 lies inside the crystal, which reaches from 3.86 - 0.82 = 3.04 up to
        // 4.68.
        return Building(b, 4.6f, 14, 3.8f);
    }

    public static Figure AttackTower()
    {
        ShapeBuilder b = Start(1.2f);
        b.Paint(Palette.DarkStone).Lathe(6, (0, 0), (1.35f, 0), (1.25f, 0.34f), (0.95f, 0.4f), (0.9f, 0.7f), (0, 0.7f));
        for (int i = 0; i < 6; i++) b.Paint(Palette.Bronze).Turn(0, i * 60 + 30, 0).At(0, 0.3f, 1.12f).Box(0.5f, 0.42f, 0.2f, 0.06f);
        // Lies about 0.05 outside the stone behind it, which would otherwise cover the band.
        b.PaintSide().Lathe(6, (1.0f, 0.42f), (0.96f, 0.6f));
        b.Paint(Palette.Gold).At(0, 0.76f, 0).Lathe(10, (0, 0), (0.8f, 0), (0.8f, 0.1f), (0, 0.1f));
        // s mirrors the offset and the turn, so that each part is written once for both sides.
        foreach (int s in Palette.Both)
        {
            b.Paint(Palette.Bronze).At(0.62f * s, 1.24f, 0).Box(0.24f, 1.0f, 0.7f, 0.07f, 1, 0.6f);
            b.Paint(Palette.Gold).At(0.78f * s, 1.46f, 0).Turn(0, 0, -90 * s)
                .Lathe(8, (0.34f, -0.06f), (0.34f, 0.06f), (0.2f, 0.1f), (0, 0.1f));
            for (int i = 0; i < 6; i++)
                b.Paint(Palette.Gold).At(0.78f * s, 1.46f, 0).Turn(i * 60, 0, 0).At(0, 0.36f, 0).Box(0.12f, 0.14f, 0.14f, 0.02f);
        }
        using ShapeBuilder.GroupEnd _ = b.At(0, 1.5f, 0).Turn(34, 0, 0).Group();
        // The outside ends at 1.3 and the profile then returns inside to 0.8, which makes a hollow
        // barrel. The glowing disc further down sits at 0.86, just above that floor.
        b.Paint(Palette.DarkSteel).Lathe(9, (0, -0.74f), (0.36f, -0.66f), (0.52f, -0.3f), (0.5f, 0.2f), (0.42f, 0.9f), (0.56f, 1.0f),
            (0.58f, 1.3f), (0.4f, 1.3f), (0.34f, 0.8f), (0, 0.8f));
        b.PaintSide().Lathe(9, (0.53f, -0.12f), (0.55f, -0.08f), (0.53f, 0.22f), (0.48f, 0.26f));
        b.PaintSide().Lathe(9, (0.585f, 1.06f), (0.6f, 1.22f));
        b.PaintSide(1.1f, 1.8f).At(0, 0.86f, 0).Lathe(9, (0.34f, 0), (0, 0.06f));
        // Replaces the clips that Building has just set. Height 2.9 and recoil 12 are therefore
        // written twice and must be changed together.
        return Building(b, 2.9f, 12, 2.2f) with { Clips = BuildingClips.OfHidden(2.9f, 12) };
    }

    /// <summary>Heroes come as near as three metres: what is wider than that lies flat.</summary>
    public static Figure MainBase()
    {
        ShapeBuilder b = Start(1.4f);
        b.Paint(Palette.DarkStone).Lathe(8, (3.1f, 0), (3.02f, 0.04f), (0, 0.04f));
        // Begins a thousandth above the stone at 0.04, so that the two surfaces don't lie in one
        // plane.
        b.PaintSide(1, 0.4f).Lathe(8, (2.66f, 0.041f), (2.5f, 0.055f));
        // The group ends with this statement, so only the walls are narrowed: their widest radius
        // of 2.66 becomes 1.97. The crystal and the ring keep their measures.
        using (b.Stretch(0.74f, 1, 0.74f).Group()) MainBaseWalls(b);
        b.Bone = Bone.Head;
        Crystal(b, 3.7f, 0.92f, 1.75f, 1.1f);
        b.Paint(Palette.Gold, 0.3f).At(0, 3.6f, 0).Turn(14, 0, 10).Ring(1.5f, 0.08f, 13);
        for (int i = 0; i < 3; i++)
            b.PaintSide(1.1f, 1.2f).Turn(0, i * 120 + 20, 0).At(0, 3.2f + i % 2 * 0.9f, 1.52f).Lathe(4, (0, -0.34f), (0.16f, 0), (0, 0.36f));
        return new Figure(b, Pivots.Human(), BuildingClips.Of(5.6f, depth: 1.2f), 1.35f, 5.6f) { FirstHand = (Bone.Head, new Vector3(0, 3.7f, 0)), Top = Bone.Root };
    }

    /// <summary>
    /// Measures here are those before MainBase narrows them to 0.74 in width and depth; heights
    /// stay as written.
    /// </summary>
    private static void MainBaseWalls(ShapeBuilder b)
    {
        b.Paint(Palette.DarkStone).Lathe(12, (2.66f, 0.04f), (2.6f, 0.32f), (2.5f, 0.36f), (2.4f, 0.72f), (1.9f, 0.8f), (0, 0.8f));
        b.PaintSide(1, 0.4f).Lathe(12, (2.53f, 0.37f), (2.47f, 0.58f));
        b.Paint(Palette.Stone).At(0, 0.8f, 0).Lathe(8, (1.5f, 0), (1.34f, 0.5f), (0.8f, 0.62f), (0, 0.62f));
        for (int i = 0; i < 6; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 60 + 30, 0).Group();
            b.Paint(Palette.Stone).At(0, 1.5f, 2.06f).Turn(-9, 0, 0).Box(0.52f, 2f, 0.56f, 0.09f, 0.6f, 0.65f);
            b.PaintSide().At(0, 1.4f, 2.34f).Turn(-9, 0, 0)
                .Plate(0.05f, 0, (-0.17f, 0.5f), (-0.17f, -0.5f), (0, -0.7f), (0.17f, -0.5f), (0.17f, 0.5f));
            b.Paint(Palette.Gold).At(0, 2.56f, 1.88f).Lathe(5, (0.26f, -0.06f), (0.28f, 0.08f), (0, 0.6f));
        }
        // Stairs at 0, 120 and 240 degrees fall midway between the pillars, which stand at 30, 90,
        // 150 and so on.
        for (int i = 0; i < 3; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 120, 0).Group();
            // Each step is 0.2 higher and 0.16 nearer to the middle than the one before, from 2.72
            // down to 2.24.
            for (int step = 0; step < 4; step++)
                b.Paint(Palette.Stone).At(0, 0.1f + step * 0.2f, 2.72f - step * 0.16f).Box(1.1f, 0.2f + step * 0.02f, 0.4f, 0.04f);
            b.PaintSide().At(0, 0.5f, 2.62f).Turn(50, 0, 0).Box(0.5f, 0.05f, 1.1f, 0.01f);
            b.Paint(Palette.DarkStone).At(0, 1.1f, 1.36f).Box(0.7f, 0.8f, 0.3f, 0.06f, 0.8f, 1);
            b.PaintSide(1.1f, 1.2f).At(0, 1.06f, 1.53f)
                .Plate(0.06f, 0.2f, (-0.18f, -0.24f), (0.18f, -0.24f), (0.18f, 0.1f), (0, 0.3f), (-0.18f, 0.1f));
        }
        for (int i = 0; i < 3; i++)
            b.Paint(Palette.Gold).Turn(0, i * 120, 0).At(0, 1.86f, 0.62f).Turn(30, 0, 0).Box(0.2f, 1.2f, 0.24f, 0.05f, 0.4f, 0.4f);
    }

    private static Figure Building(ShapeBuilder b, float height, float recoil, float muzzle) =>
        new(b, Pivots.Human(), BuildingClips.Of(height, recoil), 1.3f, height)
        {
            FirstHand = (Bone.Head, new Vector3(0, muzzle, 0)), Top = Bone.Root,
        };

    private static ShapeBuilder Start(float shadeHeight) => new ShapeBuilder(8).Shade(0, shadeHeight, 0.6f);

    /// <summary>A cut crystal, pointed at both ends.</summary>
    private static void Crystal(ShapeBuilder b, float height, float radius, float half, float glow = 1.3f) =>
        b.PaintSide(1.1f, glow).At(0, height, 0).Lathe(6, (0, -half), (radius, -half * 0.2f), (radius * 0.86f, half * 0.25f), (0, half));
}

/*
 * Builds two standing figures by adding painted shapes one after another to a ShapeBuilder and
 * handing it to a Figure with human pivots and building clips. Setting Bone decides which bone
 * carries the shapes that follow, so moving a line across such an assignment changes what it moves
 * with. Each public method starts its own builder; Wing only supplies outline points for the
 * totem.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What stands on one foot: it is hit, or it shoots, and never walks.</summary>
public static class Puppets
{
    public static Figure Scarecrow()
    {
        ShapeBuilder b = new ShapeBuilder(6).Shade(0, 0.9f, 0.62f);
        b.Paint(Palette.Wood).At(0, 0.7f, -0.06f).Box(0.12f, 1.5f, 0.12f, 0.03f);
        b.Paint(0x8b6a45).Lathe(7, (0.4f, 0), (0.3f, 0.1f), (0, 0.16f));
        b.Bone = Bone.Torso;
        b.Paint(Palette.Wood).At(0, 1.2f, -0.06f).Box(1.7f, 0.11f, 0.11f, 0.03f);
        b.Paint(0xc9955a).At(0, 0.98f, 0).Box(0.56f, 0.62f, 0.36f, 0.08f, 1.1f, 1);
        // Three discs form a target. Turning them by 90 brings their flat side to the front, and
        // each smaller one stands 0.025 further ahead, with fronts at 0.22, 0.245 and 0.27, so
        // none is hidden in the one behind.
        b.Paint(Palette.White).At(0, 1f, 0.2f).Turn(90, 0, 0).Lathe(10, (0, -0.03f), (0.23f, -0.03f), (0.23f, 0.02f), (0, 0.02f));
        b.Paint(0xff7a2a).At(0, 1f, 0.225f).Turn(90, 0, 0).Lathe(10, (0, -0.03f), (0.15f, -0.03f), (0.15f, 0.02f), (0, 0.02f));
        b.Paint(Palette.White).At(0, 1f, 0.25f).Turn(90, 0, 0).Lathe(8, (0, -0.03f), (0.07f, -0.03f), (0.07f, 0.02f), (0, 0.02f));
        // Straw hangs below the body because of the half turn, and fans out: i = 0 lies at x =
        // -0.24 with a tilt of -21, i = 3 hangs straight, i = 6 lies at 0.24 with 21.
        for (int i = 0; i < 7; i++)
            b.Paint(Palette.Straw).At(-0.24f + i * 0.08f, 0.66f, 0).Turn(180, 0, (i - 3) * 7).Lathe(4, (0.08f, -0.04f), (0, 0.34f));
        foreach (int s in Palette.Both)
        {
            b.Paint(0xc9955a).At(0.5f * s, 1.2f, -0.04f).Box(0.46f, 0.26f, 0.26f, 0.06f);
            // Four stalks spread around each cuff. They start at 0.72, just inside the sleeve's
            // end at 0.73, and the -90 * s points them outwards on either side.
            for (int i = 0; i < 4; i++)
                b.Paint(Palette.Straw).At(0.72f * s, 1.2f, -0.04f).Turn(i * 90, 0, -90 * s).Turn(0, 0, 18).Lathe(4, (0.07f, 0), (0, 0.34f));
        }
        b.Bone = Bone.Head;
        b.Paint(0xf0d9a8).At(0, 1.6f, 0).Box(0.5f, 0.48f, 0.46f, 0.14f);
        foreach (int s in Palette.Both) b.Paint(Palette.Ink).At(0.11f * s, 1.62f, 0.24f).Turn(0, 0, 45).Box(0.1f, 0.1f, 0.03f, 0);
        b.Paint(Palette.Ink).At(0, 1.47f, 0.24f).Box(0.22f, 0.03f, 0.03f, 0);
        b.Paint(Palette.Straw).At(0, 1.82f, 0).Turn(-6, 0, 8)
            .Lathe(9, (0, -0.04f), (0.58f, -0.06f), (0.52f, 0.02f), (0.27f, 0.05f), (0.22f, 0.3f), (0, 0.36f));
        b.Paint(0xff7a2a).At(0, 1.82f, 0).Turn(-6, 0, 8).Lathe(9, (0.3f, 0.04f), (0.28f, 0.14f));
        return new Figure(b, Pivots.Human(), BuildingClips.OfPuppet, 1.3f, 2.1f);
    }

    /// <summary>The totem of a battle skill: three carved faces and wings in the side's colour.</summary>
    public static Figure Totem()
    {
        ShapeBuilder b = new ShapeBuilder(7).Shade(0, 0.8f, 0.62f);
        b.Paint(Palette.DarkStone).Lathe(7, (0, 0), (0.46f, 0), (0.36f, 0.14f), (0, 0.14f));
        (float Height, uint Wood, float Width)[] blocks = [(0.42f, 0xa8683a, 0.5f), (0.96f, 0xd99a52, 0.56f), (1.5f, 0xa8683a, 0.5f)];
        // Blocks are 0.5 high but 0.54 apart, which leaves a groove of 0.04 between them. The
        // carving is placed from width / 2, so it stays on the front of the wider middle block
        // too.
        foreach ((float height, uint wood, float width) in blocks)
        {
            b.Paint(wood).At(0, height, 0).Box(width, 0.5f, width, 0.07f, 1.08f, 1.08f);
            foreach (int s in Palette.Both)
                b.Paint(Palette.White, 0.3f).At(0.12f * s, height + 0.08f, width / 2 + 0.01f).Turn(0, 0, -14 * s)
                    .Box(0.13f, 0.08f, 0.05f, 0.01f);
            b.Paint(Palette.Ink).At(0, height - 0.12f, width / 2).Box(0.28f, 0.09f, 0.05f, 0.01f);
            b.Paint(Palette.Gold).At(0, height + 0.01f, width / 2 + 0.04f).Box(0.08f, 0.16f, 0.12f, 0.03f);
        }
        b.Bone = Bone.Torso;
        foreach (int s in Palette.Both) b.PaintSide().At(0.26f * s, 1.2f, 0).Plate(0.09f, 0.2f, Wing(s));
        b.PaintSide(1.1f, 1.5f).At(0, 2f, 0).Lathe(6, (0, -0.24f), (0.2f, 0), (0, 0.34f));
        return new Figure(b, Pivots.Human(), BuildingClips.Of(2.1f), 1.25f, 2.1f)
        {
            FirstHand = (Bone.Head, new Vector3(0, 2, 0)), SecondHand = (Bone.Torso, new Vector3(0, 1.4f, 0.3f)),
        };
    }

    /// <summary>
    /// Mirroring x alone would reverse the direction in which the outline runs, so the left wing
    /// also reverses the order of its points. For s = -1 the list starts at (0, 0.3) and (0.86,
    /// 0.5) becomes (-0.86, 0.5).
    /// </summary>
    private static (float, float)[] Wing(int s)
    {
        (float X, float Y)[] right = [(0, -0.1f), (0.3f, -0.12f), (0.62f, 0.06f), (0.86f, 0.5f), (0.5f, 0.34f), (0.4f, 0.5f), (0.2f, 0.28f),
            (0, 0.3f)];
        return s > 0 ? [.. right.Select(p => (p.X, p.Y))] : [.. right.Reverse().Select(p => (-p.X, p.Y))];
    }
}

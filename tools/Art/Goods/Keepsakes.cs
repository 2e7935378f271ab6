/*
 * Portraits and frames for players, each made from scratch when asked for. The sprout's face is
 * drawn by Feel, while its leaves are set in Sprout, so a new feeling has to be considered in
 * both. NightTower adds a sky to Tower. The frames share Edges for their four bars, all built
 * around the point (0, 0.5), and then add their ornaments at a greater z so that they lie on the
 * wood.
 */
using Valley.Engine;

namespace Valley.Art;

/// <summary>What players put beside their names: portraits and frames around them.</summary>
public static class Keepsakes
{
    /// <summary>
    /// Half the distance between the middles of opposite bars. With the centre at height 0.5, these
    /// run at x -0.5 and 0.5 and at y 0 and 1.
    /// </summary>
    private const float HalfFrame = 0.5f;

    /// <summary>A round green sprout with two leaves, which hang when it is sorry.</summary>
    public static ShapeBuilder Sprout(Feeling feeling = Feeling.Glad)
    {
        ShapeBuilder b = Start();
        b.Paint(0xbfe88a).At(0, 0.45f, 0).Ball(0.44f, 2);
        // Smaller than the body but moved ahead: it reaches 0.47 against 0.44, so only a pale
        // patch comes out at the front.
        b.Paint(0xf3ffd6).At(0, 0.34f, 0.1f).Ball(0.37f, 2);
        Feel(b, feeling);
        b.Paint(0x4fae4a).At(0, 0.86f, 0).Lathe(5, (0.04f, 0), (0.03f, 0.14f));
        foreach (int s in Palette.Both)
        {
            b.Paint(0xff9fb0, 0.2f).At(0.27f * s, 0.4f, 0.35f).Ball(0.055f, 0);
            // Degrees from upright, mirrored by s below. A curious sprout gets 24 on one side and
            // 68 on the other, so one leaf is pricked up; 92 is just past level, which makes the
            // leaves hang.
            float leaf = feeling switch { Feeling.Sorry => 92, Feeling.Tired => 78, Feeling.Curious => 46 - 22 * s, _ => 46 };
            b.Paint(0x4fae4a).At(0.05f * s, 0.94f, 0).Turn(0, 0, -leaf * s)
                .Plate(0.05f, 0.5f, (0, 0), (0.13f, 0.16f), (0.1f, 0.36f), (0, 0.5f), (-0.1f, 0.36f), (-0.13f, 0.16f));
        }
        return b;
    }

    /// <summary>A grey tower at night with one warm window.</summary>
    public static ShapeBuilder NightTower()
    {
        ShapeBuilder b = Tower();
        // Full and behind the battlements: of a crescent only a tail would be left.
        using (b.At(-0.26f, 1.06f, -0.5f).Turn(90, 0, 0).Group())
        {
            b.Paint(0xfff0c0, 0.7f).Lathe(20, (0.36f, 0), (0.34f, 0.04f), (0, 0.04f));
            // Inside the turned group y points ahead and z runs along the height of the picture,
            // so 0.04 puts the spots on the face of the moon.
            foreach ((float x, float z, float size) in new[] { (-0.14f, 0.1f, 0.07f), (-0.2f, -0.12f, 0.045f), (0.02f, -0.2f, 0.06f) })
                b.Paint(0xe8cf90, 0.6f).At(x, 0.04f, z).Lathe(10, (size, 0), (0, 0.006f));
        }
        for (int i = 0; i < 4; i++) b.Paint(0xdfe8ff, 1.5f).At(0.42f + i % 2 * 0.2f, 0.6f + i * 0.2f, -0.3f).Ball(0.025f, 0);
        return b;
    }

    /// <summary>The same without its sky.</summary>
    public static ShapeBuilder Tower()
    {
        ShapeBuilder b = Start();
        b.Paint(0x5a6484).Lathe(8, (0.34f, 0), (0.27f, 0.8f), (0.38f, 0.9f), (0.38f, 1.02f), (0, 1.02f));
        // Eight battlements for the eight sides of the tower. Their outer faces are at 0.33 + 0.05
        // = 0.38, flush with the radius of the top.
        for (int i = 0; i < 8; i++) b.Paint(0x6d7898).Turn(0, i * 45, 0).At(0, 1.07f, 0.33f).Box(0.14f, 0.14f, 0.1f, 0.02f);
        b.Paint(0xffb84a, 2).At(0, 0.6f, 0.29f)
            .Plate(0.06f, 0.1f, (-0.08f, -0.12f), (0.08f, -0.12f), (0.08f, 0.06f), (0, 0.15f), (-0.08f, 0.06f));
        return b;
    }

    /// <summary>The violet toad with a small golden crown, very proud.</summary>
    public static Figure ToadKing()
    {
        Figure toad = Toads.VioletToad();
        // Must be set before the crown is added, so that the crown belongs to the head and follows
        // its movement.
        toad.Shape.Bone = Bone.Head;
        using ShapeBuilder.GroupEnd _ = toad.Shape.At(0, 0.74f, 0.1f).Turn(-8, 0, 6).Group();
        Signs.Crown(toad.Shape, 0.2f);
        return toad;
    }

    /// <summary>Plain wood with four pegs. All frames are a metre wide around an empty middle.</summary>
    public static ShapeBuilder OakFrame()
    {
        ShapeBuilder b = Start();
        Edges(b, Palette.Wood, 0.12f);
        foreach (int x in Palette.Both)
            foreach (int y in Palette.Both)
                b.Paint(Palette.DarkWood).At(x * HalfFrame, 0.5f + y * HalfFrame, 0.05f).Turn(90, 0, 0)
                    .Lathe(8, (0.06f, 0), (0.05f, 0.05f), (0, 0.06f));
        return b;
    }

    /// <summary>Ivy around it, and one small white flower.</summary>
    public static ShapeBuilder IvyFrame()
    {
        ShapeBuilder b = Start();
        Edges(b, 0xa8743f, 0.1f);
        // Nine leaves for each side. The division by a float below matters, since whole numbers
        // would give 0 for every leaf and pile them up in one corner.
        const int leaves = 36;
        for (int i = 0; i < leaves; i++)
        {
            (float x, float y) = OnFrame(i / (float)leaves);
            // Neighbours differ in colour, depth and angle. The depths 0.06 and 0.09 keep
            // overlapping leaves apart.
            b.Paint(i % 3 == 0 ? 0x6fce4au : i % 3 == 1 ? 0x4fa83cu : 0x3a8a34u).At(x, y, 0.06f + i % 2 * 0.03f).Turn(0, 0, i * 67)
                .Plate(0.04f, 0.5f, (0, -0.08f), (0.07f, -0.02f), (0.05f, 0.06f), (0, 0.1f), (-0.05f, 0.06f), (-0.07f, -0.02f));
        }
        // The petals are moved 0.05 outwards after the turn, 72 degrees apart. At z 0.13 the
        // flower lies before the leaves.
        for (int i = 0; i < 5; i++) b.Paint(Palette.White, 0.2f).At(0.42f, 0.06f, 0.13f).Turn(0, 0, i * 72).At(0, 0.05f, 0).Ball(0.04f, 0);
        b.Paint(0xffd23c, 0.4f).At(0.42f, 0.06f, 0.17f).Ball(0.03f, 0);
        return b;
    }

    /// <summary>Two golden wings around a golden frame.</summary>
    public static ShapeBuilder FeatherFrame()
    {
        ShapeBuilder b = Start();
        Edges(b, Palette.Gold, 0.09f);
        // Feathers climb from 0.16 to 0.81 while their angle goes from 100 to 45 degrees, so the
        // wing opens upwards. Each lies 0.01 before the last, and s mirrors the whole wing.
        foreach (int s in Palette.Both)
            for (int i = 0; i < 6; i++)
                b.Paint(i % 2 == 0 ? 0xffe08au : 0xf4c04au, 0.15f).At(0.52f * s, 0.16f + i * 0.13f, 0.03f + i * 0.01f)
                    .Turn(0, 0, s * (i * 11 - 100))
                    .Plate(0.05f, 0.5f, (-0.05f, 0), (0.05f, 0), (0.08f, 0.2f), (0, 0.32f), (-0.08f, 0.2f));
        using ShapeBuilder.GroupEnd _ = b.At(0, 1.02f, 0.08f).Group();
        Treasure.Lozenge(b, 0xffe9b0, 0.09f);
        return b;
    }

    private static void Feel(ShapeBuilder b, Feeling feeling)
    {
        const uint lips = 0x8a3048, brows = 0x5a8a3a;
        const float apart = 0.14f, height = 0.52f, ahead = 0.42f;
        if (feeling == Feeling.Tired)
            foreach (int s in Palette.Both) b.Paint(Palette.Ink).At(apart * s, height - 0.03f, ahead).Turn(0, 0, -12 * s).Box(0.13f, 0.03f, 0.05f, 0.01f);
        else PetParts.Eyes(b, apart, height, 0.08f);
        // Sets paint and place for the mouth, which the next shape uses up. Each case must
        // therefore draw its mouth first and only then brows or a tear, which bring their own.
        b.Paint(lips).At(0, 0.37f, 0.455f);
        switch (feeling)
        {
            case Feeling.Curious:
                b.Turn(90, 0, 0).Lathe(10, (0.045f, -0.02f), (0.045f, 0.02f), (0, 0.02f));
                // One brow is 0.04 higher than the other and tilted, matching the uneven leaves.
                b.Paint(brows).At(apart, height + 0.15f, ahead - 0.04f).Turn(0, 0, -14).Box(0.13f, 0.035f, 0.05f, 0.01f);
                b.Paint(brows).At(-apart, height + 0.11f, ahead - 0.03f).Box(0.13f, 0.035f, 0.05f, 0.01f);
                break;
            case Feeling.Sorry:
                b.Plate(0.04f, 0, (-0.075f, -0.035f), (-0.03f, -0.012f), (0.03f, -0.012f), (0.075f, -0.035f), (0.04f, 0.02f), (-0.04f, 0.02f));
                foreach (int s in Palette.Both) b.Paint(brows).At(apart * s, height + 0.12f, ahead - 0.03f).Turn(0, 0, -20 * s).Box(0.13f, 0.035f, 0.05f, 0.01f);
                b.Paint(0x7fd4ff, 0.4f).At(0.33f, 0.68f, 0.26f).Lathe(6, (0, -0.06f), (0.045f, -0.02f), (0, 0.08f));
                break;
            case Feeling.Tired: b.Box(0.06f, 0.05f, 0.04f, 0.015f); break;
            // Glad ends up here, as would any feeling without a case of its own.
            default: b.Plate(0.04f, 0, (-0.045f, -0.04f), (0.045f, -0.04f), (0.085f, 0.025f), (-0.085f, 0.025f)); break;
        }
    }

    private static ShapeBuilder Start() => new ShapeBuilder(5).Shade(0, 0.5f, 0.74f);

    private static void Edges(ShapeBuilder b, uint color, float width)
    {
        foreach (int s in Palette.Both)
        {
            // Each bar is longer than the frame by its own width, so the four overlap at the
            // corners and leave no notch there: at width 0.12 they are 1.12 long.
            b.Paint(color).At(HalfFrame * s, 0.5f, 0).Box(width, 1 + width, 0.1f, 0.03f);
            b.Paint(color).At(0, 0.5f + HalfFrame * s, 0).Box(1 + width, width, 0.1f, 0.03f);
        }
    }

    /// <summary>A place along the frame, from 0 to 1 once around.</summary>
    private static (float X, float Y) OnFrame(float share)
    {
        // The whole part of share * 4 picks the side and the rest becomes -0.5 to 0.5 along it.
        // The way goes along the top, down the right, back along the bottom and up the left. A
        // share of 0.375 gives 1.5, so side 1 at its middle: (0.5, 0.5).
        float along = share * 4 % 1 - 0.5f;
        return (int)(share * 4) switch
        {
            0 => (along, 1), 1 => (HalfFrame, 0.5f - along), 2 => (-along, 0), _ => (-HalfFrame, 0.5f + along),
        };
    }
}

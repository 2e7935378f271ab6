/*
 * Builds three healers on HeroBody.Build: first the head, then what sits on the torso behind the
 * shoulders, and last a staff with its own ornament inside the group InHand opens. Hair, Sash,
 * Staff and Crystal are shared pieces. Hair sets the head bone itself and leaves it set, so each
 * caller changes to the torso afterwards, while Sash and Crystal use the bone they find. The
 * second number of a Key lifts or lowers the body, as in the curtsy at -0.1 and the hop at 0.26,
 * where both legs bend as well.
 */
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Hero 1005: two buns of hair, a ring behind the shoulders, a staff that heals.</summary>
public static class Supports
{
    /// <summary>
    /// No mouth is given, so the constructor's default is used for the three of them.
    /// </summary>
    private static readonly Face _face = new(0xc8688c) { Kindness = 8, Cheeks = 0xff9fae, Iris = 0x3f9a86 };

    /// <summary>A curtsy. Winning, she hops and claps.</summary>
    private static readonly Clip[] _manners =
    [
        Stances.Support,
        HeroClips.Greet(1.9f, Key(0.3f, -0.1f, 0, Torso(16), Head(10, 0, 8), LeftArm(-16, 0, -58), RightArm(-40, 0, 44), Back(16)),
            Key(0.5f, -0.1f, 0, Torso(18), Head(14, 0, 8), LeftArm(-16, 0, -60), RightArm(-40, 0, 46), Back(16)),
            Key(0.75f, 0.04f, 0, Torso(-4), Head(-10, 0, -8), LeftArm(-120, 0, -30), RightArm(-62))),
        HeroClips.Win(1, Key(0, 0, 0, Torso(6), Head(-4, 0, 6), LeftArm(-90, 0, -30), RightArm(-90, 0, 30)),
            Key(0.4f, 0.26f, 0, Torso(-6), Head(-16, 0, -6), LeftArm(-120, 34, 0), RightArm(-120, -20, 0), LeftLeg(20), RightLeg(20), Back(44)),
            Key(0.75f, -0.03f, 0, Torso(8), Head(-2), LeftArm(-100, 0, -26), RightArm(-96, 0, 26), LeftLeg(-8), RightLeg(-8))),
    ];

    /// <summary>White and rose, a leaf of mint on the staff.</summary>
    public static Figure Healer()
    {
        const uint rose = 0xff8fb8;
        ShapeBuilder b = HeroBody.Build(new Look(Palette.White, 0xf3d9d0, rose, 0xf9d7bd) { HasRobe = true, Face = _face });
        Hair(b, rose, rose);
        // Hair leaves the head bone set; without this the sash and the ring would turn with the
        // head.
        b.Bone = Bone.Torso;
        Sash(b);
        b.Paint(Palette.Gold, 0.9f).At(0, 1.3f, -0.34f).Turn(90, 0, 0).Ring(0.56f, 0.045f, 14);
        // The rays stand at -90, -45, 0, 45 and 90 degrees, the upper half of the ring. Turning
        // before moving out puts them on a circle, and their feet at 0.6 touch the ring's outer
        // edge.
        for (int i = 0; i < 5; i++)
            b.Paint(Palette.Gold, 0.9f).At(0, 1.3f, -0.34f).Turn(0, 0, i * 45 - 90).At(0, 0.62f, 0).Lathe(4, (0.06f, -0.02f), (0, 0.2f));
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b);
        Staff(b);
        // Turned upright, the ring reaches down to the staff's top at 0.74.
        b.Paint(Palette.Gold).At(0, 0.98f, 0).Turn(90, 0, 0).Ring(0.22f, 0.045f, 10);
        b.Paint(0x66f0c0, 1.7f).At(0, 0.96f, 0).Plate(0.12f, 0.8f, (0, -0.14f), (0.12f, 0.04f), (0, 0.2f), (-0.12f, 0.04f));
        return HeroBody.Hero(b, _manners);
    }

    /// <summary>Cream and cocoa, a doily behind the shoulders, buns like two scones, a teapot on the staff.</summary>
    public static Figure TeaTime()
    {
        const uint cocoa = 0x8a5540, scone = 0xe3aa62, cream = 0xfff1d8;
        ShapeBuilder b = HeroBody.Build(new Look(cream, cocoa, cocoa, 0xf9d7bd) { HasRobe = true, Face = _face });
        Hair(b, cocoa, scone);
        b.Bone = Bone.Torso;
        // The apron takes the place of the sash and carries the side's colour on the chest.
        b.PaintSide().At(0, 0.66f, 0.24f).Turn(-14, 0, 0)
            .Plate(0.05f, 0, (-0.2f, -0.34f), (0, -0.42f), (0.2f, -0.34f), (0.24f, 0.26f), (-0.24f, 0.26f));
        b.Paint(Palette.White, 0.3f).At(0, 1.3f, -0.34f).Turn(90, 0, 0).Ring(0.5f, 0.05f, 9);
        // Six squares from -120 to 120 degrees, 48 apart, leave the bottom open. Set on their
        // corners they reach about 0.12 inwards, to 0.48, and so overlap the ring at 0.5.
        for (int i = 0; i < 6; i++)
            b.Paint(Palette.White, 0.3f).At(0, 1.3f, -0.34f).Turn(0, 0, i * 48 - 120).At(0, 0.6f, 0).Turn(0, 0, 45)
                .Box(0.17f, 0.17f, 0.05f, 0);
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b);
        Staff(b);
        using ShapeBuilder.GroupEnd pot = b.At(0, 0.94f, 0).Group();
        // The pot is built around its own middle; moving the group moves body, lid, spout and
        // handle together.
        b.Paint(cream).Lathe(7, (0.1f, -0.14f), (0.22f, 0), (0.2f, 0.14f), (0, 0.2f));
        b.Paint(cocoa).Lathe(7, (0.225f, -0.03f), (0.225f, 0.05f)).At(0, 0.25f, 0).Box(0.09f, 0.09f, 0.09f, 0);
        b.Paint(cream).Tube(4, (0.16f, -0.02f, 0, 0.06f), (0.3f, 0.08f, 0, 0.045f), (0.36f, 0.2f, 0, 0.03f));
        b.Paint(cream).Tube(4, (-0.16f, 0.12f, 0, 0.03f), (-0.34f, 0.1f, 0, 0.035f), (-0.32f, -0.06f, 0, 0.035f), (-0.18f, -0.08f, 0,
            0.03f));
        return HeroBody.Hero(b, _manners);
    }

    /// <summary>White fur, a hood with two long hare's ears, a pale gold snow crystal.</summary>
    public static Figure SnowHare()
    {
        const uint fur = 0xf4f6ff, inside = 0xffc2d2, gold = 0xffe9a8;
        ShapeBuilder b = HeroBody.Build(new Look(fur, 0xe2e4f2, 0xd5d8ea, 0xf9d7bd) { HasRobe = true, Face = _face });
        b.Bone = Bone.Head;
        b.Paint(fur).At(0, 1.5f, -0.07f).Box(0.72f, 0.56f, 0.56f, 0.18f);
        b.Paint(Palette.White).At(0, 1.42f, 0.2f).Turn(90, 0, 0).Ring(0.34f, 0.07f, 10);
        // Ears belong to the head and cuffs to the arms, so the bone changes twice in each pass.
        foreach (int s in Palette.Both)
        {
            b.Paint(fur).At(0.18f * s, 1.72f, -0.05f).Turn(-8, 0, -12 * s).Stretch(1, 1, 0.6f)
                .Lathe(6, (0.09f, -0.06f), (0.14f, 0.3f), (0.1f, 0.6f), (0, 0.74f));
            // The pink sits 0.07 further forward than the fur. At their widest its front is near
            // 0.06 and that of the fur near 0.034, so it is not swallowed.
            b.Paint(inside).At(0.185f * s, 1.78f, 0.02f).Turn(-8, 0, -12 * s).Stretch(1, 1, 0.5f)
                .Lathe(5, (0.05f, 0), (0.08f, 0.26f), (0, 0.54f));
            b.Bone = HeroBody.ArmOf(s);
            b.PaintSide().At(0.37f * s, 0.56f, 0.02f).Box(0.24f, 0.2f, 0.25f, 0.08f);
            // Back to the head, or the second ear would move with an arm.
            b.Bone = Bone.Head;
        }
        b.Bone = Bone.Torso;
        Sash(b);
        // Crystal takes no place of its own, so a group gives it one. This group closes at once,
        // before the hand's is opened.
        using (b.At(0, 1.3f, -0.36f).Group()) Crystal(b, 0.6f, gold);
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b);
        Staff(b);
        using ShapeBuilder.GroupEnd top = b.At(0, 0.98f, 0).Group();
        Crystal(b, 0.25f, gold);
        return HeroBody.Hero(b, _manners);
    }

    private static void Hair(ShapeBuilder b, uint hair, uint buns)
    {
        b.Bone = Bone.Head;
        b.Paint(hair).At(0, 1.52f, -0.07f).Box(0.66f, 0.46f, 0.54f, 0.16f);
        // No Paint here: the back of the hair keeps the colour set on the line before.
        b.At(0, 1.28f, -0.22f).Box(0.56f, 0.36f, 0.2f, 0.08f);
        foreach (int s in Palette.Both)
        {
            b.Paint(buns).At(0.33f * s, 1.8f, -0.06f).Ball(0.2f, 1);
            // A band in the side's colour at the root of each bun, tilted by the side's sign so
            // that the two mirror each other.
            b.PaintSide().At(0.27f * s, 1.69f, -0.05f).Turn(0, 0, -42 * s).Ring(0.13f, 0.05f, 7);
        }
    }

    /// <summary>
    /// Needs the torso bone set by the caller.
    /// </summary>
    private static void Sash(ShapeBuilder b) => b.PaintSide().At(0, 0.82f, 0.19f).Box(0.16f, 0.6f, 0.04f, 0.01f, 1.5f, 1);

    private static void Staff(ShapeBuilder b) => b.Paint(Palette.White).Lathe(6, (0.035f, -0.46f), (0.04f, 0.74f));

    private static void Crystal(ShapeBuilder b, float radius, uint color)
    {
        // Each bar runs through the middle, so three of them at 0, 60 and 120 degrees make six
        // arms.
        for (int i = 0; i < 3; i++) b.Paint(color, 1.1f).Turn(0, 0, i * 60).Box(radius * 2, radius * 0.13f, radius * 0.13f, 0);
        // One small square on each arm at two thirds of its length. With a radius of 0.6 it sits
        // at 0.396 and is 0.18 wide.
        for (int i = 0; i < 6; i++)
            b.Paint(color, 1.1f).Turn(0, 0, i * 60).At(radius * 0.66f, 0, 0).Turn(0, 0, 45)
                .Box(radius * 0.3f, radius * 0.3f, radius * 0.1f, 0);
    }
}

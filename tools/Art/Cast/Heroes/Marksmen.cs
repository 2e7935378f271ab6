/*
 * Builds three archers on HeroBody.Build, each with its own headgear and load on the back, and all
 * with the same Bow, face and clips. The current bone decides what a shape moves with, so it is
 * set before each group of parts; Veil counts on the caller for it, while Quiver sets the torso
 * itself. Bow closes its own groups, so more can be built after it. In the winning clip Root goes
 * on to 360 instead of back to 0, or the spin would unwind, and the last key repeats the first
 * pose, so a jump between them does not show.
 */
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Hero 1002: a wide hat and a bow taller than herself.</summary>
public static class Marksmen
{
    /// <summary>
    /// One face for the three figures; what differs between them is hair, hat and clothes.
    /// </summary>
    private static readonly Face _face = new(0xa86a1c, Mouth.Smirk) { Kindness = -7, Iris = 0x4f9a3c };

    /// <summary>Tips her hat. Winning, she turns on her heel and lifts the bow.</summary>
    private static readonly Clip[] _manners =
    [
        Stances.Marksman,
        HeroClips.Greet(1.7f, Key(0.25f, 0, 0, Torso(4), Head(12, 0, -8), LeftArm(-156, 34, 0), RightArm(-56)),
            Key(0.45f, 0, 0, Torso(10), Head(22, 0, -10), LeftArm(-146, 34, 0), RightArm(-56)),
            Key(0.7f, 0.02f, 0, Torso(-4), Head(-10, 0, 8), LeftArm(-130, 0, -50), RightArm(-60))),
        HeroClips.Win(2.6f, Key(0, 0, 0, Torso(-4, 10), Head(-12, -8, 6), LeftArm(20, 40, -48), RightArm(-62, 0, 114)),
            Key(0.5f, 0.02f, 0, Torso(-6, 10), Head(-16, -8, -4), LeftArm(20, 40, -48), RightArm(-64, 0, 128)),
            Key(0.7f, 0.18f, 0, Root(0, 180), Torso(6), LeftArm(-20, 0, -70), RightArm(-90, 0, 60), LeftLeg(-20), RightLeg(10), Back(50)),
            Key(0.92f, 0, 0, Root(0, 360), Torso(2, 6), Head(-8), LeftArm(14, 30, -40), RightArm(-62, 0, 100)),
            Key(0.999f, 0, 0, Root(0, 360), Torso(-4, 10), Head(-12, -8, 6), LeftArm(20, 40, -48), RightArm(-62, 0, 114))),
    ];

    /// <summary>Leaf green, a peaked hat with a long feather.</summary>
    public static Figure Ranger()
    {
        ShapeBuilder b = HeroBody.Build(new Look(0x58b83a, 0x6a4a2c, Palette.Leather, 0xf3c8a2) { Face = _face });
        b.Bone = Bone.Head;
        b.Paint(0xe8a23c).At(0, 1.5f, -0.06f).Box(0.63f, 0.42f, 0.54f, 0.14f);
        // Turning by 84 lays the upright plate almost flat and points its peak forward: the corner
        // at 0.72 ends about 0.716 in front and only 0.075 higher.
        b.Paint(0x3f9a2c).At(0, 1.66f, 0).Turn(84, 0, 0)
            .Plate(0.08f, 0, (-0.36f, -0.34f), (0.36f, -0.34f), (0.3f, 0.3f), (0, 0.72f), (-0.3f, 0.3f));
        // The last two numbers taper the box towards its top, to 0.5 of the width and 0.7 of the
        // depth.
        b.Paint(0x58b83a).At(0, 1.7f, -0.06f).Turn(-10, 0, 0).Box(0.52f, 0.3f, 0.56f, 0.08f, 0.5f, 0.7f);
        b.PaintSide().At(-0.24f, 1.78f, -0.02f).Turn(-38, 0, 14)
            .Plate(0.05f, 0.5f, (-0.05f, 0), (0.05f, 0), (0.1f, 0.5f), (-0.06f, 0.82f), (-0.14f, 0.4f));
        // Quiver moves the builder to the torso, so anything for the head must be built above this
        // call.
        Quiver(b, Palette.Leather, Palette.Ivory);
        Bow(b, 0xb9692c, 0xd8ffb0);
        return HeroBody.Hero(b, _manners);
    }

    /// <summary>Cream suit, straw hat with a veil, a honey-yellow bow, and a small hive for a quiver.</summary>
    public static Figure Beekeeper()
    {
        const uint cream = 0xf3e6c4, honey = 0xffb52e;
        ShapeBuilder b = HeroBody.Build(new Look(cream, 0xd9c294, 0xc99a4a, 0xf3c8a2) { Face = _face });
        b.Bone = Bone.Head;
        b.Paint(honey).At(0, 1.5f, -0.07f).Box(0.63f, 0.36f, 0.5f, 0.12f);
        // Must stay under the head bone set above, as Veil sets none.
        Veil(b, 0xfff6dc);
        b.Paint(Palette.Straw).At(0, 1.68f, -0.02f)
            .Lathe(12, (0, -0.05f), (0.72f, -0.07f), (0.68f, 0.02f), (0.34f, 0.06f), (0.28f, 0.3f), (0, 0.36f));
        b.PaintSide().At(0, 1.7f, -0.02f).Lathe(12, (0.37f, 0.04f), (0.33f, 0.16f));
        b.Bone = Bone.Torso;
        b.Paint(honey).At(0, 0.84f, -0.4f).Lathe(8, (0, -0.02f), (0.2f, 0), (0.25f, 0.14f), (0.24f, 0.34f), (0.13f, 0.5f), (0, 0.54f));
        // The hive is about 0.25 wide at this height and ends near -0.65, so the entrance shows as
        // a knob 0.03 proud of it.
        b.Paint(Palette.Ink).At(0, 1, -0.62f).Ball(0.06f, 0);
        // The bees hang on the back bone, so they swing with the Back keys of the clips and not
        // stiffly with the torso.
        b.Bone = Bone.Back;
        // The bees stand at 0.42, 0 and -0.42, the middle one 0.22 higher, and each is turned 80
        // degrees further than the last. The group is closed at the end of each pass, so the
        // places do not add up.
        for (int i = 0; i < 3; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.At(0.42f - i * 0.42f, 1.42f + i % 2 * 0.22f, -0.52f).Turn(0, i * 80, 0).Group();
            b.Paint(0xffd23c, 0.3f).Stretch(0.8f, 0.8f, 1.2f).Ball(0.09f, 0);
            b.Paint(Palette.Ink).Box(0.14f, 0.14f, 0.04f, 0);
            // s is the side, 1 or -1, and mirrors both the place and the tilt of the wing.
            foreach (int s in Palette.Both)
                b.Paint(Palette.White, 0.4f).At(0.09f * s, 0.09f, 0).Turn(0, 0, 30 * s).Box(0.12f, 0.02f, 0.08f, 0);
        }
        Bow(b, honey, 0xfff2b0);
        return HeroBody.Hero(b, _manners);
    }

    /// <summary>Brown coat, flat cap with a badge, a satchel full of letters, a scarf of the side's colour.</summary>
    public static Figure ForestPost()
    {
        const uint coat = 0x94633a, cap = 0x4f7a3a;
        ShapeBuilder b = HeroBody.Build(new Look(coat, 0x5f4126, Palette.Leather, 0xf3c8a2) { Face = _face });
        b.Bone = Bone.Head;
        b.Paint(0xe8a23c).At(0, 1.46f, -0.07f).Box(0.63f, 0.4f, 0.5f, 0.14f);
        b.Paint(cap).At(0, 1.72f, -0.02f).Lathe(9, (0.34f, -0.06f), (0.46f, 0.08f), (0.42f, 0.17f), (0, 0.2f));
        b.Paint(Palette.DarkWood).At(0, 1.66f, 0.34f).Turn(14, 0, 0).Box(0.46f, 0.05f, 0.26f, 0.02f);
        b.Paint(Palette.Gold, 0.3f).At(0, 1.77f, 0.4f).Turn(0, 0, 45).Box(0.15f, 0.15f, 0.06f, 0.02f);
        b.Bone = Bone.Torso;
        b.PaintSide().At(0, 1.12f, 0).Ring(0.25f, 0.1f, 8);
        b.Paint(Palette.Leather).At(-0.1f, 0.82f, -0.34f).Turn(0, 0, 8).Box(0.56f, 0.42f, 0.22f, 0.05f);
        // Letters fan from 14 to -13 degrees. Their lower edges, 0.97 and 1.02, stay under the
        // satchel's top at 0.82 + 0.21 = 1.03, so none of them floats.
        for (int i = 0; i < 4; i++)
            b.Paint(i % 2 == 0 ? Palette.White : 0xf6dcae).At(-0.28f + i * 0.12f, 1.1f + i % 2 * 0.05f, -0.34f).Turn(0, 0, 14 - i * 9)
                .Box(0.17f, 0.26f, 0.04f, 0.01f);
        // Bow has closed its groups on return, so the sign below starts from the body again and
        // not from the turned bow.
        Bow(b, 0x8a5b36, 0xfff0d0);
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b, -1);
        b.Paint(Palette.Wood).Lathe(4, (0.025f, -0.2f), (0.025f, 0.5f));
        // The board's lower edge, 0.49, overlaps the pole's top at 0.5.
        b.Paint(Palette.White, 0.2f).At(0, 0.6f, 0).Box(0.32f, 0.22f, 0.04f, 0.01f);
        b.PaintSide().At(0, 0.6f, 0.03f).Box(0.09f, 0.09f, 0.03f, 0.01f);
        return HeroBody.Hero(b, _manners);
    }

    /// <summary>Bars around the head, wide enough apart to leave the face open.</summary>
    private static void Veil(ShapeBuilder b, uint color)
    {
        b.Paint(color, 0.2f).At(0, 1.17f, -0.02f).Lathe(9, (0.43f, -0.03f), (0.46f, 0), (0.43f, 0.03f));
        // Nine bars 40 degrees apart close the circle. They run from 1.16, inside the hoop, to
        // 1.66, inside the hat's brim, so both ends are hidden.
        for (int i = 0; i < 9; i++)
            b.Paint(color, 0.2f).At(0, 1.41f, -0.02f).Turn(0, i * 40, 0).At(0, 0, 0.44f).Box(0.022f, 0.5f, 0.022f, 0);
    }

    private static void Quiver(ShapeBuilder b, uint leather, uint arrows)
    {
        b.Bone = Bone.Torso;
        // The last point drops from 0.3 to 0.26 at the axis, which makes the mouth hollow.
        b.Paint(leather).At(0.12f, 0.98f, -0.3f).Turn(0, 0, -24).Lathe(7, (0, -0.34f), (0.11f, -0.34f), (0.14f, 0.3f), (0, 0.26f));
        // The arrows share the quiver's slant of -24. That slant carries the mouth to about 0.24
        // sideways, so they are spread around it at 0.3, 0.23 and 0.16.
        for (int i = 0; i < 3; i++)
            b.Paint(arrows).At(0.3f - i * 0.07f, 1.38f - i * 0.02f, -0.3f).Turn(0, 0, -24).Box(0.05f, 0.22f, 0.05f, 0.01f);
    }

    private static void Bow(ShapeBuilder b, uint wood, uint cord)
    {
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b, outward: 14);
        using ShapeBuilder.GroupEnd turned = b.Turn(0, -58, 0).Group();
        // The fourth number of a point is the thickness there. The limbs thin out from 0.055 at
        // the grip to 0.02 at the tips.
        b.Paint(wood).Tube(5, (0, -0.62f, -0.3f, 0.02f), (0, -0.5f, -0.06f, 0.04f), (0, -0.16f, 0.08f, 0.055f),
            (0, 0.3f, 0.08f, 0.055f), (0, 0.85f, -0.06f, 0.045f), (0, 1.16f, -0.34f, 0.02f));
        b.Paint(Palette.Gold).At(0, 0.07f, 0.08f).Box(0.12f, 0.3f, 0.12f, 0.03f);
        // The cord's ends lie just inside the bow's tips; move a tip and its end of the cord has
        // to follow.
        b.Paint(cord, 1.2f).Tube(3, (0, -0.6f, -0.29f, 0.012f), (0, 1.13f, -0.33f, 0.012f));
    }
}

/*
 * Builds three figures on one plan. Sage makes the body, hair and beard, the figure adds its hat,
 * and InHand opens the group in which the staff and its top are built; HeroBody.Hero then makes
 * the Figure. Parts of the body have to come before InHand, because its group stays open until the
 * method returns. The three share _face and _manners, so a changed key shows in all of them. In
 * the winning clip he sinks until 0.8 and is upright again by 0.86, so quick a step that he seems
 * to start awake.
 */
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Hero 1003: a hat as wide as his cloak, a white beard and a staff.</summary>
public static class Mages
{
    /// <summary>Always up too late.</summary>
    private static readonly Face _face = new(Palette.White, Mouth.Hidden) { Kindness = 10, BrowSize = 1.5f, Lids = 0.3f, Iris = 0x7a52c8 };

    /// <summary>A great yawn. Winning, he has already fallen asleep on his feet.</summary>
    private static readonly Clip[] _manners =
    [
        Stances.Mage,
        HeroClips.Greet(2.4f, Key(0.25f, 0.03f, 0, Torso(-12), Head(-30), LeftArm(-120, 40, 0), RightArm(-70, 0, 20)),
            Key(0.55f, 0.04f, 0, Torso(-14), Head(-34, 0, 6), LeftArm(-122, 42, 0), RightArm(-74, 0, 24)),
            Key(0.78f, -0.02f, 0, Torso(10), Head(18), LeftArm(-10), RightArm(-56))),
        HeroClips.Win(3.6f, Key(0, 0, 0, Torso(8, 0, 7), Head(20, 0, 14), LeftArm(4), RightArm(-52)),
            Key(0.45f, 0.03f, 0, Torso(4, 0, 5), Head(14, 0, 12), LeftArm(0), RightArm(-56)),
            Key(0.8f, -0.01f, 0, Torso(14, 0, 10), Head(30, 0, 16), LeftArm(8), RightArm(-46)),
            Key(0.86f, 0.03f, 0, Torso(0), Head(-8), LeftArm(-10), RightArm(-62))),
    ];

    /// <summary>Violet and gold, a star on the staff.</summary>
    public static Figure Wizard()
    {
        ShapeBuilder b = Sage(new Look(0x8a4fe0, 0x5a2fa4, Palette.Gold, 0xf6d3b3) { HasRobe = true, Face = _face }, Palette.White);
        using (b.At(0, 1.64f, -0.02f).Turn(-10, 0, -4).Group())
        {
            // Each pair is a radius and a height. The line leaves the axis under the brim and
            // comes back to it at 0.6, which closes the hat at both ends.
            b.Paint(0x8a4fe0).Lathe(10, (0, -0.05f), (0.66f, -0.05f), (0.63f, 0.03f), (0.32f, 0.09f), (0.24f, 0.34f), (0.14f, 0.56f), (0,
                0.6f));
            // The bent tip starts as wide as the hat is there, 0.14, so the bend shows no step.
            b.Paint(0x7440c8).At(0, 0.54f, 0).Turn(-42, 0, -10).Lathe(7, (0.14f, -0.04f), (0.08f, 0.22f), (0, 0.36f));
            // At height 0.2 the hat is about 0.285 wide, so the band stands out at 0.32 and then
            // turns in to 0.28, which leaves no slit above it.
            b.PaintSide(1.1f).Lathe(10, (0.345f, 0.07f), (0.32f, 0.2f), (0.28f, 0.2f));
        }
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b);
        Staff(b, Palette.Wood);
        // A ring lies flat until turned. Upright, its lowest point is near 1.12 - 0.2 = 0.92,
        // where its thickness meets the staff's top at 0.9.
        b.Paint(Palette.Gold).At(0, 1.12f, 0).Turn(90, 0, 0).Ring(0.2f, 0.045f, 8);
        b.Paint(0xd59bff, 2.2f).At(0, 1.12f, 0).Ball(0.13f, 0);
        return HeroBody.Hero(b, _manners);
    }

    /// <summary>A striped night-shirt, a long sleeping cap with a bobble, a lit candle on the staff.</summary>
    public static Figure GoodNight()
    {
        const uint lilac = 0xc9b0f0, stripe = 0xf4ecff;
        ShapeBuilder b = Sage(new Look(lilac, stripe, 0xa889d8, 0xf6d3b3) { HasRobe = true, Face = _face }, Palette.White);
        using (b.At(0, 1.6f, -0.03f).Turn(-8, 0, -8).Group())
        {
            b.PaintSide().Lathe(10, (0.36f, -0.04f), (0.4f, 0.04f), (0.36f, 0.13f));
            b.Paint(lilac).Lathe(10, (0.34f, 0.1f), (0.3f, 0.32f), (0.2f, 0.52f), (0, 0.58f));
            b.Paint(stripe).Tube(7, (0, 0.44f, 0, 0.2f), (-0.16f, 0.62f, -0.14f, 0.15f), (-0.4f, 0.52f, -0.3f, 0.1f), (-0.52f, 0.2f, -0.34f,
                0.06f));
            // The bobble reaches up to 0.08 + 0.13 = 0.21 and so hides the cap's end at 0.2.
            b.Paint(Palette.White).At(-0.54f, 0.08f, -0.34f).Ball(0.13f, 1);
        }
        // Sage left the head bone set; without this the stripes would nod with the head.
        b.Bone = Bone.Torso;
        // The stripes narrow as they climb with the robe: outer radius 0.415, 0.37, 0.325 at
        // heights 0.26, 0.38, 0.5.
        for (int i = 0; i < 3; i++)
            b.Paint(stripe).At(0, 0.26f + i * 0.12f, 0).Lathe(9, (0.415f - i * 0.045f, -0.03f), (0.4f - i * 0.045f, 0.03f));
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b);
        Staff(b, Palette.Wood);
        b.Paint(Palette.Gold).At(0, 0.92f, 0).Lathe(8, (0, -0.05f), (0.2f, 0), (0.22f, 0.06f), (0, 0.02f));
        b.Paint(Palette.White, 0.2f).At(0, 0.92f, 0).Lathe(7, (0.1f, 0), (0.09f, 0.3f), (0, 0.28f));
        // The flame starts at 1.26 - 0.06 = 1.2, the bottom of the hollow in the candle's top.
        b.Paint(0xffc04a, 2.4f).At(0, 1.26f, 0).Lathe(5, (0, -0.06f), (0.07f, 0.05f), (0, 0.24f));
        return HeroBody.Hero(b, _manners);
    }

    /// <summary>An ochre mushroom cap for a hat, a beard of roots, three glowing mushrooms on the staff.</summary>
    public static Figure MushroomSage()
    {
        const uint ochre = 0xd98a2c, moss = 0x5f8a3c, root = 0xb89a72;
        // The with expression copies the face, so the other two keep their own brows.
        ShapeBuilder b = Sage(new Look(moss, 0x43642c, 0x9a7448, 0xecd2ae) { HasRobe = true, Face = _face with { Brows = 0x8f7450 } }, root);
        b.Paint(Palette.Ivory).At(0, 1.6f, -0.02f).Lathe(10, (0.3f, 0.02f), (0.76f, -0.04f));
        // Starts at the rim where the ivory underside ends, 0.76 and -0.04, so the two surfaces
        // meet without a gap.
        b.Paint(ochre).At(0, 1.6f, -0.02f).Lathe(10, (0.76f, -0.04f), (0.78f, 0.08f), (0.6f, 0.32f), (0.28f, 0.48f), (0, 0.52f));
        for (int i = 0; i < 6; i++)
            b.Paint(Palette.Ivory).At(0, 1.6f, -0.02f).Turn(0, i * 60 + 20, 0).At(0.56f, 0.33f, 0).Turn(0, 0, -45)
                .Lathe(6, (0.12f, -0.03f), (0.08f, 0.05f), (0, 0.06f));
        b.Bone = Bone.Torso;
        // Longer it would come out of the beard.
        b.PaintSide().At(0.06f, 0.74f, 0).Turn(0, 0, 38).Box(0.16f, 0.52f, 0.4f, 0.03f);
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b);
        Staff(b, 0x7a5a3a);
        // Heights run 0.9, 1.1, 0.9 and tilts 24, 0, -24, so the outer two lean away from the
        // middle one.
        for (int i = 0; i < 3; i++)
        {
            using ShapeBuilder.GroupEnd mushroom = b.At((i - 1) * 0.14f, 0.9f + i % 2 * 0.2f, 0).Turn(0, 0, (1 - i) * 24).Group();
            b.Paint(Palette.Ivory).Lathe(5, (0.04f, -0.06f), (0.035f, 0.14f));
            b.Paint(0x9dffb0, 1.7f).At(0, 0.13f, 0).Lathe(7, (0.13f, 0), (0.1f, 0.09f), (0, 0.13f));
        }
        return HeroBody.Hero(b, _manners);
    }

    /// <summary>The body with hair and a long beard.</summary>
    private static ShapeBuilder Sage(Look look, uint hair)
    {
        ShapeBuilder b = HeroBody.Build(look);
        b.Bone = Bone.Head;
        b.Paint(hair).At(0, 1.46f, -0.08f).Box(0.64f, 0.46f, 0.5f, 0.14f);
        b.Paint(hair).At(0, 1.22f, 0.26f).Turn(-10, 0, 0)
            .Plate(0.16f, 0.4f, (-0.24f, 0.06f), (-0.16f, -0.2f), (0, -0.42f), (0.16f, -0.2f), (0.24f, 0.06f), (0, 0.12f));
        // The head bone is still set here, and the hats rely on it.
        return b;
    }

    /// <summary>
    /// The hand is at height 0, so 0.5 of the staff hangs below it and the top ends at 0.9, which
    /// the ornaments are placed by.
    /// </summary>
    private static void Staff(ShapeBuilder b, uint wood) => b.Paint(wood).Lathe(6, (0.035f, -0.5f), (0.045f, 0.9f));
}

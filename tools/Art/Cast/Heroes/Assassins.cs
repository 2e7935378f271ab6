/*
 * Draws the three looks of one hero, who share a face, a slim body and their manners. Each look
 * calls Start for the body, scarf and ears, adds its own clothes, puts something into both hands
 * and ends with HeroBody.Hero, which joins the shape to the clips. The builder remembers the
 * current bone, and whatever is drawn next moves with it. Start leaves it on the head, so hats
 * come right after it; ScarfTails and InHand move it elsewhere.
 */
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Hero 1004: a cat with two long ears, a scarf with two tails, and something that glints in each hand.</summary>
public static class Assassins
{
    /// <summary>
    /// Goes both into the Look, which sizes the body, and into HeroBody.Hero, which sets the
    /// joints. With different values the limbs would turn about points beside them.
    /// </summary>
    private const float Slim = 0.9f;
    private const uint Fur = 0x3d3a52, DarkFur = 0x2a2838, Acid = 0xd9ff2e;

    /// <summary>
    /// A glow above zero makes Face.Draw set slit pupils and tilt the eyes by Kindness. As there
    /// are no brows, the -15 shows only in that slant.
    /// </summary>
    private static readonly Face _face = new(Fur, Mouth.Hidden) { Kindness = -15, BrowSize = 0, Eyes = Acid, EyeGlow = 1.8f };

    /// <summary>Ducks behind crossed blades. Winning, he looks back over his shoulder as if it had been nothing.</summary>
    private static readonly Clip[] _manners =
    [
        Stances.Assassin,
        HeroClips.Greet(1.6f, Key(0.25f, -0.12f, 0, Torso(30), Head(-22), LeftArm(-70, 50, 0), RightArm(-70, -50, 0), LeftLeg(-34), RightLeg(30), Back(30)),
            Key(0.55f, -0.12f, 0, Torso(30, 10), Head(-22, -14, 8), LeftArm(-72, 50, 0), RightArm(-72, -50, 0), LeftLeg(-34), RightLeg(30), Back(20)),
            Key(0.75f, 0.1f, 0, Torso(-8), Head(-4), LeftArm(-20, 0, -60), RightArm(-20, 0, 60), Back(40))),
        HeroClips.Win(3.2f, Key(0, 0, 0, Root(0, 130), Torso(4, -26), Head(-4, -70, 4), LeftArm(20, 30, -30), RightArm(-20, 0, 24), Back(14)),
            Key(0.5f, 0.02f, 0, Root(0, 130), Torso(0, -26), Head(-8, -78, 8), LeftArm(16, 30, -34), RightArm(-26, 0, 28), Back(24, 8))),
    ];

    /// <summary>Charcoal and acid yellow, two curved blades.</summary>
    public static Figure Cat()
    {
        ShapeBuilder b = Start(new Look(Fur, DarkFur, 0x57536f, DarkFur, Slim), Acid, 0.5f);
        ScarfTails(b);
        foreach (int s in Palette.Both)
        {
            using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b, s, 0.85f, 26);
            b.Paint(Palette.Ink).Lathe(5, (0.035f, -0.12f), (0.04f, 0.1f));
            // A plate is drawn facing ahead; the quarter turn about the shaft brings its broad
            // side to the side and its edge to the front.
            b.Paint(Acid, 0.9f).Turn(0, 90, 0)
                .Plate(0.06f, 0.8f, (-0.05f, 0.1f), (0.09f, 0.1f), (0.15f, 0.42f), (0.02f, 0.86f), (0.02f, 0.46f));
        }
        return HeroBody.Hero(b, _manners, Slim);
    }

    /// <summary>A fisherman's yellow oilskin with its hat, rubber boots, a fresh fish by the tail in each hand.</summary>
    public static Figure FreshCatch()
    {
        const uint oilskin = 0xf2b92c, silver = 0xc9dbe6;
        ShapeBuilder b = Start(new Look(oilskin, 0xd08f1e, 0x4f7a5c, DarkFur, Slim), 0xff9fae);
        // The hat relies on Start having ended on the head. After ScarfTails it would hang on the
        // back and stay behind when he nods.
        b.Paint(oilskin).At(0, 1.67f, -0.08f).Turn(-7, 0, 0).Lathe(9, (0.56f, -0.1f), (0.4f, 0.02f), (0.33f, 0.2f), (0, 0.27f));
        ScarfTails(b);
        b.Bone = Bone.Torso;
        for (int i = 0; i < 3; i++) b.Paint(0x6b4a1a).At(0.07f, 0.99f - i * 0.13f, 0.17f).Box(0.05f, 0.05f, 0.04f, 0);
        foreach (int s in Palette.Both)
        {
            using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b, s, 0.85f, 26);
            // Squeezed to half its width, as a fish is. The hand is at height 0, where the tail
            // fin begins, so the head is at the far end.
            b.Paint(silver, 0.25f).Stretch(0.5f, 1, 1).Lathe(6, (0.03f, -0.06f), (0.06f, 0.12f), (0.17f, 0.42f), (0.15f, 0.66f), (0.06f, 0.86f), (0, 0.9f));
            b.Paint(0x7f9bb0).Turn(0, 90, 0).Plate(0.05f, 0.5f, (0, 0), (-0.17f, -0.22f), (0, -0.15f), (0.17f, -0.22f));
            b.Paint(0x7f9bb0).Turn(0, 90, 0).Plate(0.05f, 0.5f, (-0.13f, 0.28f), (-0.1f, 0.62f), (-0.25f, 0.42f));
            // At this height the squeezed body is about 0.06 wide to each side; the eyes reach
            // 0.052 + 0.015 = 0.067 and just stand out.
            foreach (int side in Palette.Both) b.Paint(Palette.Ink).At(0.052f * side, 0.72f, 0.01f).Box(0.03f, 0.05f, 0.05f, 0);
        }
        return HeroBody.Hero(b, _manners, Slim);
    }

    /// <summary>A striped jersey and a flat cap, a sack full of something on the back, two large silver spoons.</summary>
    public static Figure CatBurglar()
    {
        const uint jersey = 0xf1ebdd, tweed = 0x9a8560;
        // No cape, because the sack takes its place on the back and shows the side's colour
        // instead.
        ShapeBuilder b = Start(new Look(jersey, 0x3a3548, 0x57536f, DarkFur, Slim) { HasCape = false }, 0xff9fae);
        b.Paint(tweed).At(0, 1.78f, -0.03f).Box(0.74f, 0.16f, 0.7f, 0.07f, 0.9f, 0.86f).At(0, 1.715f, 0.36f).Turn(10, 0, 0).Box(0.54f, 0.05f, 0.24f, 0.02f);
        b.Bone = Bone.Torso;
        // The jersey widens upwards, so each stripe is 0.027 wider than the one below: 0.455,
        // 0.482 and 0.509. With one width for all, the upper ones would sink into the cloth.
        for (int i = 0; i < 3; i++) b.Paint(0x3a3548).At(0, 0.72f + i * 0.14f, 0).Box(0.455f + i * 0.027f, 0.07f, 0.33f, 0);
        b.Bone = Bone.Back;
        b.PaintSide(0.9f).At(0.04f, 0.86f, -0.46f).Stretch(1, 1.12f, 0.85f).Ball(0.38f, 1).At(0.1f, 1.3f, -0.4f).Turn(-10, 0, -14).Lathe(6, (0.08f, -0.06f), (0.15f, 0.12f));
        // Same tilt as the neck of the sack, so the cord lies square around it.
        b.Paint(Palette.Straw).At(0.09f, 1.25f, -0.41f).Turn(-10, 0, -14).Ring(0.09f, 0.035f, 6);
        foreach (int s in Palette.Both)
        {
            using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b, s, 0.85f, 26);
            b.Paint(0xe4ecf6, 0.2f).Lathe(5, (0.045f, -0.18f), (0.028f, 0), (0.035f, 0.52f));
            // The bowl reaches down to 0.7 - 1.4 * 0.16 = 0.476, below the end of the handle at
            // 0.52, so the two join.
            b.At(0, 0.7f, 0).Stretch(0.38f, 1.4f, 1).Ball(0.16f, 1);
        }
        return HeroBody.Hero(b, _manners, Slim);
    }

    /// <summary>The cat himself with a scarf in his side's colour. Ends on the head.</summary>
    private static ShapeBuilder Start(Look look, uint ears, float glow = 0)
    {
        // Replaces the face of the Look that is passed in, so callers needn't give one.
        ShapeBuilder b = HeroBody.Build(look with { Face = _face });
        b.Bone = Bone.Torso;
        // On the torso and not the head, so the scarf stays put when he looks around.
        b.PaintSide().At(0, 1.13f, 0).Ring(0.25f, 0.11f, 8);
        b.Bone = Bone.Head;
        b.Paint(Fur).At(0, 1.5f, -0.06f).Box(0.66f, 0.52f, 0.56f, 0.16f, 0.85f, 0.9f);
        foreach (int s in Palette.Both)
        {
            b.Paint(Fur).At(0.21f * s, 1.7f, -0.02f).Turn(-14, 0, -24 * s).Lathe(4, (0.17f, -0.06f), (0.12f, 0.2f), (0, 0.52f));
            // The inner ear has the tilt of the outer one but is slimmer and 0.09 further forward,
            // or the fur would hide it.
            b.Paint(ears, glow).At(0.21f * s, 1.72f, 0.07f).Turn(-14, 0, -24 * s).Lathe(4, (0.09f, 0), (0, 0.34f));
        }
        return b;
    }

    /// <summary>
    /// Leaves the builder on the back: set the bone before drawing anything else. The two tails
    /// differ in shade so that they can be told apart.
    /// </summary>
    private static void ScarfTails(ShapeBuilder b)
    {
        b.Bone = Bone.Back;
        foreach (int s in Palette.Both)
            b.PaintSide(s > 0 ? 1 : 0.8f).At(0.14f * s, 0.78f, -0.42f).Turn(32, 12 * s, 8 * s).Box(0.2f, 0.9f, 0.05f, 0.01f, 0.7f, 1);
    }
}

/*
 * Builds toads from one body plan, with a callback for what a variant adds. Toad shapes torso,
 * head, eyes and limbs, then runs the callback on the same builder before it makes the Figure. The
 * callback can thus dress a complete body, but it has to choose its own bones. Skin and belly
 * colours are parameters, while the clips and pivots are shared.
 */
using System.Numerics;
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Pet 1003, the spitter: wider than tall, with a mouth from ear to ear.</summary>
public static class Toads
{
    /// <summary>Two croaks. Joy is one jump after the other.</summary>
    private static readonly Clip[] _clips =
    [
        .. BeastClips.All,
        BeastClips.Greet(1.3f, Key(0.2f, -0.04f, 0, Torso(-6), Head(-30)), Key(0.4f, 0.02f, 0, Torso(4), Head(6)),
            Key(0.6f, -0.04f, 0, Torso(-6), Head(-34)), Key(0.8f, 0.02f, 0, Torso(4), Head(6))),
        BeastClips.Win(0.9f, Key(0, -0.05f, 0, Head(10), LeftLeg(-10), RightLeg(-10)),
            Key(0.45f, 0.42f, 0, Root(-12), Head(-16), LeftArm(40, 0, 0), RightArm(40, 0, 0), LeftLeg(60), RightLeg(60))),
    ];

    public static Figure VioletToad() => Toad(0xb04fd0, 0xffd27a, _ => { });

    /// <summary>Orange as marmalade, with the lid of the jar still on and a label on the belly.</summary>
    public static Figure JamJar() => Toad(0xf08a2c, 0xffe2a0, b =>
    {
        // The callback starts with a limb's bone still selected, so it picks the head for the lid
        // before it adds anything, and later the torso for the label.
        b.Bone = Bone.Head;
        // Lid and coloured band have the same tilt, which keeps them parallel; change both turns
        // together.
        b.Paint(0xfff4e0).At(0, 0.66f, 0.06f).Turn(-6, 0, 5).Lathe(10, (0.3f, -0.05f), (0.34f, 0.02f), (0.22f, 0.13f), (0, 0.15f));
        b.PaintSide().At(0, 0.67f, 0.06f).Turn(-6, 0, 5).Lathe(10, (0.28f, 0.05f), (0.24f, 0.12f));
        b.Bone = Bone.Torso;
        b.Paint(0xfff4e0).At(0, 0.24f, 0.475f).Turn(-12, 0, 0).Box(0.34f, 0.16f, 0.03f, 0);
        b.Paint(0xd8502c).At(0, 0.24f, 0.495f).Turn(-12, 0, 0).Box(0.1f, 0.08f, 0.02f, 0);
    });

    private static Figure Toad(uint skin, uint belly, Action<ShapeBuilder> more)
    {
        ShapeBuilder b = PetParts.Start();
        b.Bone = Bone.Torso;
        b.Paint(skin).At(0, 0.32f, -0.04f).Stretch(1.15f, 0.78f, 1).Ball(0.44f, 1);
        b.Paint(belly).At(0, 0.22f, 0.12f).Stretch(1.05f, 0.66f, 1).Ball(0.36f, 1);
        // Five bumps in an arc across the back, lower towards the sides and with the odd ones
        // further ahead. For i = 1 that is x = -0.16, y = 0.55, z = -0.08; the middle one, i = 2,
        // lies at 0, 0.6, -0.2.
        for (int i = 0; i < 5; i++)
            b.Paint(0xff9a3c, 1.2f).At((i - 2) * 0.16f, 0.6f - Math.Abs(i - 2) * 0.05f, -0.2f + i % 2 * 0.12f).Ball(0.065f, 0);
        b.PaintSide().At(0, 0.16f, -0.02f).Ring(0.47f, 0.06f, 10);
        b.Bone = Bone.Head;
        b.Paint(skin).At(0, 0.5f, 0.24f).Box(0.74f, 0.2f, 0.42f, 0.08f, 0.85f, 0.8f);
        b.Paint(0xff7a2a, 1.5f).At(0, 0.39f, 0.3f).Box(0.66f, 0.06f, 0.38f, 0.02f);
        foreach (int s in Palette.Both)
        {
            // The ball comes first because OnFace fits the ivory plate to it. The pupil needs no
            // position: it is made inside the plate's group, which closes at the end of each
            // round.
            b.Paint(skin).At(0.24f * s, 0.66f, 0.24f).Ball(0.15f, 1);
            using ShapeBuilder.GroupEnd _ = PetParts.OnFace(b, Palette.Ivory, 0.25f * s, 0.68f, 0.13f, 0.15f);
            b.Paint(Palette.Ink).Box(0.05f, 0.12f, 0.02f, 0);
        }
        foreach (int s in Palette.Both)
        {
            b.Bone = PetParts.Limb(s, isFront: true);
            b.Paint(skin).At(0.36f * s, 0.1f, 0.3f).Box(0.16f, 0.2f, 0.26f, 0);
            b.Bone = PetParts.Limb(s, isFront: false);
            b.Paint(skin).At(0.46f * s, 0.18f, -0.14f).Turn(0, 18 * s, 0).Box(0.22f, 0.34f, 0.48f, 0.08f);
        }
        more(b);
        // The second hand point rests on top of the middle bump, whose height is 0.6 + 0.065, so
        // it should move with that bump.
        return new Figure(b, Pivots.Beast(0.3f, 0.2f, 0.24f), _clips, 1.1f, 0.8f)
        {
            FirstHand = (Bone.Head, new Vector3(0, 0.42f, 0.52f)), SecondHand = (Bone.Torso, new Vector3(0, 0.66f, -0.2f)),
        };
    }
}

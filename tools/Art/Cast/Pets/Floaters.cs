/*
 * Builds three floating pets that differ in body and colours but share shading, trailing arms,
 * pivots and clips. Each public method calls Start, shapes its body, adds eyes, then calls Arms
 * and Finish. Start selects the head bone, so the body moves with the head until another bone is
 * chosen. Eyes are fitted to shapes already on the current bone and must therefore follow the
 * body; Arms comes after that because it changes the bone. The clip list adds a greeting and a win
 * to the common beast clips.
 */
using System.Numerics;
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Pet 1004, the healer: floats, with arms that trail below.</summary>
public static class Floaters
{
    /// <summary>Shakes with laughter. Joy is a slow turn upwards.</summary>
    private static readonly Clip[] _clips =
    [
        .. BeastClips.All,
        BeastClips.Greet(1.3f, Key(0.15f, 0.05f, 0, Head(0, 0, 12), LeftLeg(24, 10), RightLeg(-24, -10)),
            Key(0.35f, 0.1f, 0, Head(0, 0, -12), LeftLeg(-24, -10), RightLeg(24, 10)),
            Key(0.55f, 0.05f, 0, Head(0, 0, 12), LeftLeg(24, 10), RightLeg(-24, -10)),
                Key(0.75f, 0.1f, 0, Head(0, 0, -10), LeftLeg(-24, -10), RightLeg(24, 10))),
        BeastClips.Win(2, Key(0, 0, 0, LeftLeg(10), RightLeg(-10)), Key(0.5f, 0.4f, 0, Root(0, 180), LeftLeg(36, 16), RightLeg(-36, -16)),
            Key(0.999f, 0, 0, Root(0, 360), LeftLeg(10), RightLeg(-10))),
    ];

    /// <summary>
    /// The eyes are added before the bone changes to the torso: they are measured against the bell,
    /// which the head carries. The core and the arms then go on other bones.
    /// </summary>
    public static Figure Jellyfish()
    {
        const uint bell = 0x7ff2d0, core = 0xff8fc4;
        ShapeBuilder b = Start();
        b.Paint(bell, 0.35f).At(0, 0.85f, 0)
            .Lathe(9, (0.26f, 0.02f), (0.46f, -0.04f), (0.45f, 0.14f), (0.32f, 0.36f), (0.12f, 0.47f), (0, 0.48f));
        b.Paint(Palette.White, 0.5f).At(0, 0.85f, 0).Lathe(9, (0.455f, -0.06f), (0.49f, 0), (0.455f, 0.06f));
        b.PaintSide(1, 0.3f).At(0, 1.31f, 0).Ring(0.13f, 0.05f, 7);
        PetParts.Eyes(b, 0.14f, 0.98f, 0.065f);
        b.Bone = Bone.Torso;
        b.Paint(core, 1.6f).At(0, 0.76f, 0).Ball(0.15f, 0);
        Arms(b, 6, 0.27f, core, bell);
        return Finish(b);
    }

    /// <summary>A yellow party balloon with curled ribbons.</summary>
    public static Figure Balloon()
    {
        ShapeBuilder b = Start();
        b.Paint(0xffd83c, 0.3f).At(0, 1.02f, 0).Stretch(1, 1.15f, 1).Ball(0.43f, 1);
        b.Paint(Palette.White, 0.8f).At(-0.2f, 1.26f, 0.27f).Turn(-32, -34, 35).Box(0.08f, 0.18f, 0.06f, 0.03f);
        PetParts.Eyes(b, 0.13f, 1.02f, 0.065f);
        b.PaintSide(1, 0.3f).At(0, 0.52f, 0).Lathe(6, (0.1f, -0.08f), (0.03f, 0.02f)).At(0, 0.53f, 0).Ring(0.05f, 0.03f, 6);
        Arms(b, 5, 0.1f, 0xff7aa8, 0x7fd0ff);
        return Finish(b);
    }

    /// <summary>A warm paper lantern between two wooden rings, with tassels.</summary>
    public static Figure PaperLantern()
    {
        ShapeBuilder b = Start();
        b.Paint(0xffb04a, 0.9f).At(0, 0.98f, 0).Lathe(10, (0.24f, -0.34f), (0.42f, -0.16f), (0.45f, 0), (0.42f, 0.16f), (0.24f, 0.34f));
        // The sign puts one ring at each end of the paper: 0.98 + 0.35 = 1.33 above and 0.63
        // below, just past the paper's ends at 1.32 and 0.64.
        foreach (int s in Palette.Both)
            b.Paint(Palette.DarkWood).At(0, 0.98f + 0.35f * s, 0).Lathe(10, (0, -0.03f), (0.27f, -0.03f), (0.27f, 0.04f), (0, 0.04f));
        PetParts.Eyes(b, 0.14f, 1, 0.065f);
        b.PaintSide(1, 0.3f).At(0, 1.44f, 0).Turn(90, 0, 0).Ring(0.1f, 0.035f, 7);
        Arms(b, 4, 0.16f, 0xff5a4a, 0xffd27a);
        return Finish(b);
    }

    private static ShapeBuilder Start()
    {
        ShapeBuilder b = new ShapeBuilder().Shade(0.3f, 0.7f, 0.75f);
        b.Bone = Bone.Head;
        return b;
    }

    /// <summary>
    /// Spreads the arms evenly on a circle and alternates both bone and colour by index, not by
    /// side of the body. With count = 4 and apart = 0.16, arm 1 stands at x = 0, z = 0.16 on the
    /// right leg. An odd count leaves the last and the first arm, which are neighbours, on the same
    /// bone. The factors 1.3, 0.9 and 1.2 make each arm swing out, in and out again. The builder is
    /// left on a leg bone.
    /// </summary>
    private static void Arms(ShapeBuilder b, int count, float apart, uint one, uint other)
    {
        for (int i = 0; i < count; i++)
        {
            b.Bone = i % 2 == 0 ? Bone.LeftLeg : Bone.RightLeg;
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / count);
            (float x, float z) = (cos * apart, sin * apart);
            b.Paint(i % 2 == 0 ? one : other, 0.3f)
                .Tube(4, (x, 0.84f, z, 0.06f), (x * 1.3f, 0.6f, z * 1.3f, 0.05f), (x * 0.9f, 0.4f, z * 0.9f, 0.04f), (x * 1.2f, 0.22f,
                    z * 1.2f, 0.01f));
        }
    }

    /// <summary>
    /// The height of 0.8 puts the leg pivots close to the arms' upper ends at 0.84, so the arms
    /// swing from the top.
    /// </summary>
    private static Figure Finish(ShapeBuilder b) => new(b, Pivots.Beast(0.2f, 0.1f, 0.8f), _clips, 1.1f, 1.35f)
    {
        FirstHand = (Bone.Torso, new Vector3(0, 0.7f, 0.3f)), SecondHand = (Bone.Head, new Vector3(0, 1.3f, 0)),
    };
}

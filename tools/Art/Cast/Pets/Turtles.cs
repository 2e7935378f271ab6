/*
 * Builds turtles that share rim, limbs, head and tail and differ in the shell, which a callback
 * adds. Turtle selects the torso bone, lays the rim, runs the callback and only then goes on to
 * the other bones. A shell therefore lands on the torso without choosing a bone. Skin and rim
 * colours are parameters; clips and pivots are common to all variants.
 */
using System.Numerics;
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Pet 1002, the shield bearer: all shell.</summary>
public static class Turtles
{
    /// <summary>Nobody at home. Joy is a slow dance from foot to foot.</summary>
    private static readonly Clip[] _clips =
    [
        .. BeastClips.All,
        BeastClips.Greet(1.8f, Key(0.12f, -0.1f, 0, Head(0, 172), LeftArm(76, 0, 0), RightArm(76, 0, 0), LeftLeg(-76), RightLeg(-76), Back(60)),
            Key(0.6f, -0.1f, 0, Head(0, 172), LeftArm(76, 0, 0), RightArm(76, 0, 0), LeftLeg(-76), RightLeg(-76), Back(60)), Key(0.8f, 0, 0, Head(-16, 14))),
        BeastClips.Win(1.5f, Key(0, 0.02f, 0, Root(0, 0, 9), Head(-8, 16), LeftArm(-20, 0, 0), RightLeg(-20)),
            Key(0.5f, 0.02f, 0, Root(0, 0, -9), Head(-8, -16), RightArm(-20, 0, 0), LeftLeg(-20))),
    ];

    public static Figure GoldenShell() => Turtle(0x8fd45c, Palette.Gold, b =>
    {
        b.Paint(0x8a5b2e).At(0, 0.34f, 0).Lathe(8, (0.51f, 0), (0.42f, 0.24f), (0.2f, 0.38f), (0, 0.4f));
        // The turn about the upright axis comes before the offset, so the six plates stand in a
        // circle, 60 degrees apart. The last turn leans each one outwards with the slope of the
        // shell.
        for (int i = 0; i < 6; i++)
            b.Paint(Palette.Gold).Turn(0, i * 60, 0).At(0.38f, 0.5f, 0).Turn(0, 0, -52)
                .Lathe(5, (0.13f, -0.03f), (0.09f, 0.06f), (0, 0.08f));
        b.PaintSide().At(0, 0.72f, 0).Lathe(6, (0.2f, -0.05f), (0.16f, 0.07f), (0, 0.1f));
    });

    /// <summary>Half a watermelon: stripes above, a pink rim with seeds below.</summary>
    public static Figure Watermelon() => Turtle(0x9adf6a, 0xff6f86, b =>
    {
        const int stripes = 12;
        // Each round opens a group turned by another 30 degrees and builds one stripe in it from
        // the same local points, so twelve stripes close the circle. The group ends with the
        // round.
        for (int i = 0; i < stripes; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.At(0, 0.34f, 0).Turn(0, i * 360f / stripes, 0).Group();
            b.Paint(i % 2 == 0 ? 0x2f8a3cu : 0x8fd45cu);
            (float Radius, float Height)[] profile = [(0.53f, 0), (0.47f, 0.22f), (0.26f, 0.38f), (0, 0.43f)];
            // Four profile points give three quads per stripe. The last point has radius 0, so the
            // upper corners of the top quad coincide and it narrows to a triangle.
            for (int ring = 0; ring + 1 < profile.Length; ring++)
                b.Quad(On(profile[ring], 0), On(profile[ring + 1], 0), On(profile[ring + 1], 1), On(profile[ring], 1));
            // Only the six dark stripes get a seed. Its height of -0.06 is relative to the group
            // at 0.34, which puts it at 0.28, on the rim.
            if (i % 2 == 0) b.Paint(Palette.Ink).At(0.56f, -0.06f, 0).Box(0.04f, 0.08f, 0.05f, 0.01f);
        }
        b.PaintSide().At(0, 0.75f, 0).Lathe(6, (0.15f, -0.04f), (0.12f, 0.06f), (0, 0.08f));

        // Gives a profile point on one edge of the stripe: side 0 lies along x, side 1 is 30
        // degrees further. Radius 0.53 at side 1 gives about x = 0.459, z = 0.265.
        static Vector3 On((float Radius, float Height) at, int side)
        {
            (float sin, float cos) = MathF.SinCos(side * MathF.Tau / stripes);
            return new Vector3(cos * at.Radius, at.Height, sin * at.Radius);
        }
    });

    /// <summary>A round cream teapot: a spout ahead, a handle behind.</summary>
    public static Figure Teapot() => Turtle(0x8fd45c, 0xd9b27a, b =>
    {
        const uint cream = 0xfff1d8;
        b.Paint(cream).At(0, 0.34f, 0).Lathe(10, (0.44f, 0), (0.52f, 0.16f), (0.42f, 0.36f), (0.2f, 0.46f), (0, 0.47f));
        // The band's radius of 0.525 is just above the pot's widest 0.52, which keeps it outside
        // the cream surface.
        b.Paint(0xe08a6a).At(0, 0.5f, 0).Lathe(10, (0.525f, -0.03f), (0.525f, 0.05f));
        b.PaintSide().At(0, 0.84f, 0).Ball(0.1f, 1);
        b.Paint(cream).Tube(6, (0, 0.52f, 0.42f, 0.12f), (0, 0.66f, 0.62f, 0.08f), (0, 0.86f, 0.7f, 0.06f));
        b.Paint(cream).Tube(6, (0, 0.68f, -0.4f, 0.05f), (0, 0.74f, -0.66f, 0.05f), (0, 0.54f, -0.72f, 0.05f), (0, 0.42f, -0.48f, 0.05f));
        // Three puffs rise above the spout, swaying and growing: x is -0.05, 0.05, -0.05, the
        // height 0.98, 1.11, 1.24 and the radius 0.05, 0.065, 0.08.
        for (int i = 0; i < 3; i++)
            b.Paint(Palette.White, 0.6f).At(0.05f * (i % 2 * 2 - 1), 0.98f + i * 0.13f, 0.72f).Ball(0.05f + i * 0.015f, 0);
    });

    private static Figure Turtle(uint skin, uint rim, Action<ShapeBuilder> shell)
    {
        ShapeBuilder b = PetParts.Start();
        b.Bone = Bone.Torso;
        b.Paint(rim).At(0, 0.2f, 0).Lathe(8, (0, 0), (0.5f, 0), (0.56f, 0.08f), (0.5f, 0.15f));
        // The torso bone must still be selected here, since the shells rely on it.
        shell(b);
        foreach (int s in Palette.Both)
            foreach (bool isFront in (ReadOnlySpan<bool>)[true, false])
            {
                b.Bone = PetParts.Limb(s, isFront);
                b.Paint(skin).At(0.36f * s, 0.11f, isFront ? 0.3f : -0.3f).Box(0.2f, 0.22f, 0.24f, 0.06f);
            }
        b.Bone = Bone.Head;
        b.Paint(skin).At(0, 0.4f, 0.68f).Box(0.36f, 0.34f, 0.36f, 0.07f, 0.9f, 0.85f);
        PetParts.Eyes(b, 0.095f, 0.44f, 0.06f);
        b.Bone = Bone.Back;
        // A turn of -100 lays the upright cone backwards and slightly down.
        b.Paint(skin).At(0, 0.25f, -0.42f).Turn(-100, 0, 0).Lathe(4, (0.09f, 0), (0, 0.4f));
        return new Figure(b, Pivots.Beast(0.3f, 0.34f, 0.26f), _clips, 1.1f, 0.8f)
        {
            FirstHand = (Bone.Head, new Vector3(0, 0.4f, 0.9f)), SecondHand = (Bone.Torso, new Vector3(0, 0.8f, 0)),
        };
    }
}

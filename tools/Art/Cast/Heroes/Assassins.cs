using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Hero 1004: charcoal and acid yellow; two long ears, a scarf with two tails, two curved blades.</summary>
public static class Assassins
{
    /// <summary>Ducks behind crossed blades. Winning, he looks back over his shoulder as if it had been nothing.</summary>
    private static readonly Clip[] _manners =
    [
        HeroClips.Greet(1.6f, Key(0.25f, -0.12f, 0, Torso(30), Head(-22), LeftArm(-70, 50, 0), RightArm(-70, -50, 0), LeftLeg(-34), RightLeg(30), Back(30)),
            Key(0.55f, -0.12f, 0, Torso(30, 10), Head(-22, -14, 8), LeftArm(-72, 50, 0), RightArm(-72, -50, 0), LeftLeg(-34), RightLeg(30), Back(20)),
            Key(0.75f, 0.1f, 0, Torso(-8), Head(-4), LeftArm(-20, 0, -60), RightArm(-20, 0, 60), Back(40))),
        HeroClips.Win(3.2f, Key(0, 0, 0, Root(0, 130), Torso(4, -26), Head(-4, -70, 4), LeftArm(20, 30, -30), RightArm(-20, 0, 24), Back(14)),
            Key(0.5f, 0.02f, 0, Root(0, 130), Torso(0, -26), Head(-8, -78, 8), LeftArm(16, 30, -34), RightArm(-26, 0, 28), Back(24, 8))),
    ];

    public static Figure Cat()
    {
        const uint cloth = 0x3d3a52, acid = 0xd9ff2e;
        Face face = new(cloth, Mouth.Hidden) { Kindness = -15, BrowSize = 0, Eyes = acid, EyeGlow = 1.8f };
        ShapeBuilder b = HeroBody.Build(new Look(cloth, 0x2a2838, 0x57536f, 0x2a2838, 0.9f) { Face = face });
        b.Bone = Bone.Head;
        b.Paint(cloth).At(0, 1.5f, -0.06f).Box(0.66f, 0.52f, 0.56f, 0.16f, 0.85f, 0.9f);
        foreach (int s in Palette.Both)
        {
            b.Paint(cloth).At(0.21f * s, 1.7f, -0.02f).Turn(-14, 0, -24 * s).Lathe(4, (0.17f, -0.06f), (0.12f, 0.2f), (0, 0.52f));
            b.Paint(acid, 0.5f).At(0.21f * s, 1.72f, 0.07f).Turn(-14, 0, -24 * s).Lathe(4, (0.09f, 0), (0, 0.34f));
        }
        b.Bone = Bone.Torso;
        b.PaintSide().At(0, 1.13f, 0).Ring(0.25f, 0.11f, 8);
        b.Bone = Bone.Back;
        foreach (int s in Palette.Both)
            b.PaintSide(s > 0 ? 1 : 0.8f).At(0.14f * s, 0.78f, -0.42f).Turn(32, 12 * s, 8 * s).Box(0.2f, 0.9f, 0.05f, 0.01f, 0.7f, 1);
        foreach (int s in Palette.Both)
        {
            using var _ = HeroBody.InHand(b, s, 0.85f, 26);
            b.Paint(Palette.Ink).Lathe(5, (0.035f, -0.12f), (0.04f, 0.1f));
            b.Paint(acid, 0.9f).Turn(0, 90, 0)
                .Plate(0.06f, 0.8f, (-0.05f, 0.1f), (0.09f, 0.1f), (0.15f, 0.42f), (0.02f, 0.86f), (0.02f, 0.46f));
        }
        return HeroBody.Hero(b, _manners, 0.9f);
    }
}

using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Hero 1006: sea green and gold; half again as broad as the others, bull's horns, a shield like a gate.</summary>
public static class Guardians
{
    private const float Bulk = 1.42f;

    /// <summary>Knocks twice on his own shield, to be polite. Winning, he shows what carries it.</summary>
    private static readonly Clip[] _manners =
    [
        HeroClips.Greet(1.9f, Key(0.2f, 0, 0, Torso(4, 16), Head(0, -10), LeftArm(-40, 30, 0), RightArm(-90, 0, 30)),
            Key(0.3f, 0, 0, Torso(8, -10), Head(4), LeftArm(-40, 40, 0), RightArm(-64, -50, 0)),
            Key(0.42f, 0, 0, Torso(4, 16), Head(0, -10), LeftArm(-40, 30, 0), RightArm(-90, 0, 30)),
            Key(0.52f, 0, 0, Torso(8, -10), Head(4), LeftArm(-40, 40, 0), RightArm(-64, -50, 0)),
            Key(0.75f, 0, 0, Torso(14), Head(12), LeftArm(-10), RightArm(-50))),
        HeroClips.Win(2.4f, Key(0, -0.02f, 0, Torso(8), Head(4), LeftArm(-60, 0, -40), RightArm(-70, 0, 40), LeftLeg(0, -8), RightLeg(0, 8)),
            Key(0.35f, 0.05f, 0, Torso(-8), Head(-18, 10), LeftArm(-100, 0, -76), RightArm(-120, 0, 60), LeftLeg(0, -8), RightLeg(0, 8), Back(20)),
            Key(0.7f, 0.05f, 0, Torso(-8), Head(-18, -10), LeftArm(-104, 0, -80), RightArm(-124, 0, 64), LeftLeg(0, -8), RightLeg(0, 8), Back(16))),
    ];

    public static Figure Bull()
    {
        const uint green = 0x1f9c92, muzzle = 0xf0c8a0;
        Face face = new(green, Mouth.Hidden) { BrowSize = 0, Iris = green };
        ShapeBuilder b = HeroBody.Build(new Look(green, 0x14605f, Palette.Gold, 0xd9a37c, Bulk) { HasPlates = true, Face = face });
        b.Bone = Bone.Head;
        b.Paint(green).At(0, 1.64f, -0.02f).Box(0.68f, 0.24f, 0.62f, 0.1f, 0.8f, 0.85f).At(0, 1.44f, -0.16f).Box(0.68f, 0.5f, 0.38f, 0.1f);
        b.Paint(Palette.Gold).At(0, 1.56f, -0.01f).Box(0.7f, 0.08f, 0.62f, 0.02f);
        b.Paint(muzzle).At(0, 1.25f, 0.3f).Box(0.4f, 0.22f, 0.2f, 0.07f, 0.85f, 0.9f);
        b.Paint(Palette.Gold, 0.2f).At(0, 1.19f, 0.42f).Turn(90, 0, 0).Ring(0.075f, 0.02f, 7);
        foreach (int s in Palette.Both) b.Paint(0x7a4a3a).At(0.09f * s, 1.28f, 0.395f).Box(0.06f, 0.045f, 0.02f, 0);
        foreach (int s in Palette.Both)
            b.Paint(Palette.Ivory).Tube(6, (0.3f * s, 1.56f, 0, 0.12f), (0.52f * s, 1.6f, 0.02f, 0.1f), (0.66f * s, 1.76f, 0.06f, 0.07f),
                (0.62f * s, 2, 0.1f, 0.01f));
        b.Bone = Bone.LeftArm;
        using (b.At(-0.72f, 0.72f, 0.22f).Turn(0, -34, 0).Group())
        {
            b.Paint(Palette.Gold).Plate(0.12f, 0.2f, (-0.46f, 0.6f), (-0.46f, -0.36f), (0, -0.7f), (0.46f, -0.36f), (0.46f, 0.6f), (0,
                0.74f));
            b.PaintSide().At(0, 0, 0.05f).Plate(0.12f, 0.35f, (-0.36f, 0.5f), (-0.36f, -0.3f), (0, -0.56f), (0.36f, -0.3f), (0.36f, 0.5f),
                (0, 0.62f));
            b.Paint(Palette.Gold).At(0, 0.06f, 0.12f).Plate(0.1f, 0.5f, (-0.16f, 0), (0, -0.24f), (0.16f, 0), (0, 0.24f));
        }
        using var _ = HeroBody.InHand(b, bulk: 1.35f);
        b.Paint(Palette.DarkWood).Lathe(6, (0.05f, -0.2f), (0.055f, 0.6f));
        b.Paint(Palette.Gold).At(0, 0.74f, 0).Box(0.34f, 0.42f, 0.34f, 0.1f);
        return HeroBody.Hero(b, _manners, Bulk);
    }
}

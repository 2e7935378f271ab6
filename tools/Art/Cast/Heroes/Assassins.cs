using Valley.Engine;

namespace Valley.Art;

/// <summary>Hero 1004: charcoal and acid yellow; two long ears, a scarf with two tails, two curved blades.</summary>
public static class Assassins
{
    public static Figure Cat()
    {
        const uint cloth = 0x3d3a52, acid = 0xd9ff2e;
        ShapeBuilder b = HeroBody.Build(new Look(cloth, 0x2a2838, 0x57536f, 0x2a2838, 0.9f) { Eyes = acid, EyeGlow = 1.8f });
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
        return HeroBody.Hero(b, 0.9f);
    }
}

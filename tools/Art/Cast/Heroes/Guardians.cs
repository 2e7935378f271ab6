using Valley.Engine;

namespace Valley.Art;

/// <summary>Hero 1006: sea green and gold; half again as broad as the others, bull's horns, a shield like a gate.</summary>
public static class Guardians
{
    private const float Bulk = 1.42f;

    public static Figure Bull()
    {
        const uint green = 0x1f9c92;
        ShapeBuilder b = HeroBody.Build(new Look(green, 0x14605f, Palette.Gold, 0xd9a37c, Bulk) { HasPlates = true });
        b.Bone = Bone.Head;
        b.Paint(green).At(0, 1.48f, -0.02f).Box(0.68f, 0.5f, 0.62f, 0.16f, 0.8f, 0.85f);
        b.Paint(Palette.Gold).At(0, 1.5f, 0.3f).Box(0.5f, 0.09f, 0.06f, 0.02f).At(0, 1.3f, 0.3f).Box(0.34f, 0.2f, 0.1f, 0.04f, 1.2f, 1);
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
        return HeroBody.Hero(b, Bulk);
    }
}

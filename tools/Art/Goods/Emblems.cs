/*
 * Small upright signs, each made in a builder of its own and looking towards +z. Every maker takes
 * its builder from Start, so all share the same shading, then stacks flat parts at growing z,
 * where the later ones cover the earlier. Deeds borrows the leaf and the swords for its own
 * pictures.
 */
namespace Valley.Art;

/// <summary>Signs that stand for maps.</summary>
public static class Emblems
{
    public static ShapeBuilder Leaf()
    {
        ShapeBuilder b = Start();
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.5f, 0).Turn(0, 0, -34).Group();
        b.Paint(0x5fc84a).Plate(0.14f, 0.6f, (0, -0.42f), (0.24f, -0.2f), (0.3f, 0.08f), (0.18f, 0.36f), (0, 0.56f), (-0.18f, 0.36f),
            (-0.3f, 0.08f), (-0.24f, -0.2f));
        b.Paint(0xc8f59a).At(0, 0.02f, 0.07f).Box(0.035f, 0.9f, 0.04f, 0.01f);
        // Three pairs of veins at heights -0.16, 0.04 and 0.24, mirrored about the middle rib by
        // s.
        for (int i = 0; i < 3; i++)
            foreach (int s in Palette.Both) b.At(0.08f * s, i * 0.2f - 0.16f, 0.06f).Turn(0, 0, -48 * s).Box(0.025f, 0.2f, 0.04f, 0.01f);
        // The group ends only after this line, but the caller receives the same builder and so
        // finds it closed.
        return b;
    }

    /// <summary>Two crossed swords on a cloud.</summary>
    public static ShapeBuilder Swords()
    {
        ShapeBuilder b = Start();
        foreach (int s in Palette.Both)
        {
            using ShapeBuilder.GroupEnd _ = b.At(0, 0.62f, 0.06f * s).Turn(0, 0, 42 * s).Group();
            b.Paint(0xeaf2fd, 0.15f).Plate(0.07f, 0.8f, (-0.07f, -0.14f), (0.07f, -0.14f), (0.09f, 0.36f), (0, 0.52f), (-0.09f, 0.36f));
            b.Paint(Palette.Gold).At(0, -0.16f, 0).Box(0.28f, 0.06f, 0.09f, 0.02f);
            b.Paint(Palette.DarkWood).At(0, -0.29f, 0).Box(0.07f, 0.22f, 0.07f, 0.02f);
        }
        (float X, float Y, float Size)[] puffs = [(-0.38f, 0.16f, 0.19f), (0.38f, 0.16f, 0.19f), (-0.14f, 0.2f, 0.24f), (0.16f, 0.2f,
            0.23f)];
        // At z 0.14 the puffs lie before both swords, which are at 0.06 and -0.06, and so cover
        // parts of them.
        foreach ((float x, float y, float size) in puffs) b.Paint(0xf8fbff, 0.3f).At(x, y, 0.14f).Ball(size, 1);
        return b;
    }

    public static ShapeBuilder Target()
    {
        ShapeBuilder b = Start();
        uint[] rings = [Palette.White, 0xff7a2a, Palette.White, 0xff7a2a];
        // The radii shrink from 0.42 to 0.12 in steps of 0.1, and each disc lies 0.02 further
        // ahead; at equal depth the rings would run into each other.
        for (int i = 0; i < rings.Length; i++)
            b.Paint(rings[i]).At(0, 0.42f, 0.02f * i).Turn(90, 0, 0)
                .Lathe(16, (0, -0.03f), (0.42f - i * 0.1f, -0.03f), (0.42f - i * 0.1f, 0.02f), (0, 0.02f));
        b.Paint(Palette.Straw).At(0, 0.86f, 0.06f).Turn(14, 0, 10)
            .Lathe(10, (0, -0.03f), (0.46f, -0.05f), (0.42f, 0.02f), (0.22f, 0.04f), (0.18f, 0.24f), (0, 0.28f));
        return b;
    }

    public static ShapeBuilder Compass()
    {
        ShapeBuilder b = Start();
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.5f, 0).Group();
        b.Paint(Palette.Gold).Turn(90, 0, 0).Lathe(16, (0, -0.08f), (0.48f, -0.08f), (0.5f, 0.04f), (0.42f, 0.06f));
        b.Paint(0xfff4dc).Turn(90, 0, 0).Lathe(16, (0.42f, 0.03f), (0, 0.03f));
        // The angles -28 and 152 are 180 apart, so the two halves form one straight needle with a
        // coloured and a grey end.
        foreach (int s in Palette.Both)
            b.Paint(s > 0 ? 0xe0484eu : 0x5a6484u).At(0, 0, 0.07f).Turn(0, 0, s > 0 ? -28 : 152)
                .Plate(0.05f, 0.5f, (-0.09f, 0), (0.09f, 0), (0, 0.36f));
        b.Paint(Palette.Gold).At(0, 0, 0.1f).Ball(0.05f, 0);
        return b;
    }

    private static ShapeBuilder Start() => new ShapeBuilder(5).Shade(0, 0.4f, 0.78f);
}

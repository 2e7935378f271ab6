using Valley.Engine;

namespace Valley.Art;

/// <summary>Things to pick up. They float and turn.</summary>
public static class Pickups
{
    public static Figure Flask()
    {
        ShapeBuilder b = new() { Bone = Bone.Head };
        b.Paint(0x5cf08a, 0.7f).At(0, 0.3f, 0).Ball(0.34f, 1);
        b.Paint(0xdffff0, 0.3f).At(0, 0.6f, 0).Lathe(7, (0.13f, -0.05f), (0.1f, 0.2f), (0.15f, 0.24f));
        b.Paint(Palette.Wood).At(0, 0.9f, 0).Lathe(6, (0, -0.07f), (0.1f, -0.07f), (0.12f, 0.08f), (0, 0.08f));
        foreach (int turn in (int[])[0, 90])
            b.Paint(Palette.White, 0.8f).At(0, 0.32f, 0.33f).Turn(0, 0, turn).Box(0.3f, 0.1f, 0.06f, 0.02f);
        return Floating(b);
    }

    public static Figure Boot()
    {
        ShapeBuilder b = new() { Bone = Bone.Head };
        b.Paint(0xffa63c, 0.2f).At(0, 0.44f, -0.1f).Box(0.32f, 0.56f, 0.34f, 0.08f, 1.15f, 1.15f);
        b.Paint(0xffa63c, 0.2f).At(0, 0.14f, 0.08f).Box(0.34f, 0.26f, 0.68f, 0.09f, 0.95f, 0.8f);
        b.Paint(Palette.DarkWood).At(0, 0.02f, 0.08f).Box(0.36f, 0.08f, 0.7f, 0.03f);
        foreach (int s in Palette.Both)
            for (int i = 0; i < 3; i++)
                b.Paint(Palette.White, 0.6f).At(0.16f * s, 0.42f + i * 0.08f, -0.14f).Turn(-20, 0, s * (i * 24 - 78)).Stretch(1, 1, 0.5f)
                    .Lathe(5, (0.04f, 0), (0.1f, 0.3f), (0, 0.62f - i * 0.1f));
        return Floating(b);
    }

    public static Figure Sword()
    {
        ShapeBuilder b = new() { Bone = Bone.Head };
        b.Paint(0xe2c3ff, 0.3f).At(0, 0.62f, 0)
            .Plate(0.14f, 0.7f, (-0.13f, -0.2f), (0.13f, -0.2f), (0.16f, 0.34f), (0, 0.62f), (-0.16f, 0.34f));
        b.Paint(Palette.Gold, 0.2f).At(0, 0.4f, 0).Box(0.5f, 0.1f, 0.16f, 0.03f).At(0, 0.05f, 0).Ball(0.09f, 0);
        b.Paint(Palette.DarkWood).At(0, 0.24f, 0).Lathe(6, (0.05f, -0.16f), (0.05f, 0.16f));
        return Floating(b);
    }

    /// <summary>
    /// A plan on brown parchment between wooden rods, with a cogwheel of its colour. It lies back so far that the camera above the valley
    /// sees its face. On white paper between bars of the same colour the wheel would look like a flag.
    /// </summary>
    /// <param name="lean">Nearer to 0 for a picture that is seen from the front.</param>
    public static Figure Scroll(uint color, float lean = -115)
    {
        const uint parchment = 0xe2b878, rod = 0x8a5230;
        const int teeth = 8;
        ShapeBuilder b = new() { Bone = Bone.Head };
        using (b.At(0, 0.5f, 0).Turn(lean, 0, 0).Group())
        {
            b.Paint(parchment, 0.15f).Box(0.86f, 0.62f, 0.04f, 0.01f);
            foreach (int s in Palette.Both)
                b.Paint(rod).At(0, 0.34f * s, 0.03f).Turn(0, 0, 90).Lathe(7, (0, -0.5f), (0.08f, -0.5f), (0.08f, 0.5f), (0, 0.5f));
            b.Paint(color, 0.3f).At(0, 0, 0.03f).Turn(90, 0, 0).Ring(0.13f, 0.04f, 8);
            for (int i = 0; i < teeth; i++)
                b.Paint(color, 0.3f).At(0, 0, 0.03f).Turn(0, 0, i * 360f / teeth).At(0, 0.2f, 0).Box(0.07f, 0.09f, 0.04f, 0.01f);
        }
        return Floating(b);
    }

    private static Figure Floating(ShapeBuilder b) => new(b, Pivots.Human(), [_drift], 1, 1);

    private static readonly Clip _drift = Bend.Loop("idle", 3,
        Bend.Key(0, 0.12f, 0, Bend.Root(0, -24)), Bend.Key(0.5f, 0.3f, 0, Bend.Root(0, 24)));
}

/*
 * Builds one model of the upgraded turret for each blueprint sign. Turret adds the ballista in the
 * given colour, opens a group at the place of the sign and runs the drawing steps it was given.
 * Those steps therefore measure from the sign and not from the ground, even for parts at the foot
 * or the barrels: a height of -1.94 ends up at 2.28 - 1.94 = 0.34.
 */
using Valley.Engine;

namespace Valley.Art;

/// <summary>What a turret becomes after each blueprint: its plate in the colour of the paper, and a sign that says what is stronger.</summary>
public static class Plans
{
    /// <summary>By the sign of the blueprint.</summary>
    public static readonly (string Sign, Func<ShapeBuilder> Make)[] All =
    [
        ("flame", () => Turret(0xe0523c, b =>
        {
            Flame(b, 1);
            foreach (int s in Palette.Both)
                using (b.At(0.17f * s, -0.73f, 1.36f).Turn(84, 0, 0).Group()) Flame(b, 0.46f);
        })),
        ("heart", () => Turret(0x3f8af0, b =>
        {
            // The outline runs once around the heart from its lower point; the notch at (0, 0.2)
            // makes it concave.
            b.Paint(0xff5a7c, 0.35f).Plate(0.2f, 0.5f, (0, -0.32f), (-0.32f, 0.02f), (-0.34f, 0.2f), (-0.2f, 0.32f), (0, 0.2f), (0.2f, 0.32f), (0.34f, 0.2f), (0.32f, 0.02f));
            // Three more plates of steel around the foot.
            for (int i = 0; i < 3; i++)
                b.Paint(Palette.Steel).At(0, -1.94f, 0).Turn(0, (i - 1) * 58, 0).At(0, 0, 0.72f).Turn(-12, 0, 0).Box(0.62f, 0.62f, 0.1f, 0.05f, 0.8f, 1);
        })),
        ("snail", () => Turret(0x3fae5a, b =>
        {
            b.Paint(0xf2c46a).At(0, -0.2f, 0).Box(0.76f, 0.12f, 0.26f, 0.06f);
            // Without a Paint the colour of the body is kept. A position, by contrast, holds for
            // one shape, so the next At counts from the group again.
            b.At(-0.36f, -0.04f, 0).Box(0.16f, 0.34f, 0.2f, 0.06f);
            foreach (int s in Palette.Both) b.Paint(Palette.Ink).At(-0.38f, 0.18f, 0.07f * s).Ball(0.05f, 0);
            // A smaller radius gives a thicker disc: the rim reaches 0.14 at radius 0.3 but 0.176
            // at 0.12. The inner discs thus stand out on both sides as the coils of the shell. The
            // suffix u is needed, since a plain literal would make the tuple hold an int, which
            // does not convert to uint.
            foreach ((float radius, uint color) in new[] { (0.3f, 0xb0703au), (0.21f, 0xe8a860u), (0.12f, 0xb0703au) })
                b.Paint(color).At(0.06f, 0.1f, 0).Turn(90, 0, 0).Lathe(12, (0, -0.2f + radius * 0.2f), (radius, -0.14f + radius * 0.2f), (radius, 0.2f - radius * 0.2f), (0, 0.24f - radius * 0.2f));
            // What sticks drips from the barrels.
            foreach (int s in Palette.Both)
                b.Paint(0x9af05a, 0.35f).At(0.17f * s, -0.92f, 1.06f).Ball(0.12f, 1).At(0.17f * s, -1.1f, 1.08f).Stretch(0.6f, 1.5f, 0.6f).Ball(0.1f, 1).At(0.17f * s, -1.4f, 1.08f).Ball(0.05f, 0);
        })),
    ];

    private static ShapeBuilder Turret(uint color, Action<ShapeBuilder> sign)
    {
        ShapeBuilder b = new(8);
        b.Add(Turrets.Ballista(), Color.FromRgb(color));
        using ShapeBuilder.GroupEnd _ = b.At(0, 2.28f, 0.06f).Group();
        // The group ends as the method returns, so the caller gets a builder that measures from
        // the ground again.
        sign(b);
        return b;
    }

    private static void Flame(ShapeBuilder b, float size)
    {
        b.Paint(0xff7a2a, 0.9f).Stretch(size).Lathe(7, (0, -0.28f), (0.24f, -0.1f), (0.2f, 0.1f), (0.09f, 0.34f), (0, 0.56f));
        // At comes before Stretch and is not scaled by it, so the offsets are multiplied by size
        // here. The inner flame reaches 0.12 + 0.15 = 0.27 forward, past the 0.24 of the outer
        // one, and so shows in front.
        b.Paint(0xffd84a, 1.4f).At(0, -0.06f * size, 0.12f * size).Stretch(size).Lathe(6, (0, -0.16f), (0.15f, -0.02f), (0.06f, 0.18f), (0, 0.28f));
    }
}

/*
 * Builds the well as one model: a ring of stones, glowing water, two posts with a planked roof, a
 * beam between them and clovers around the foot. Shading is switched on for the stones and off
 * before the water, so the order of these steps matters.
 */
namespace Valley.Art;

/// <summary>Whoever throws a coin into it may draw his luck.</summary>
public static class WishingWell
{
    public static ShapeBuilder Make()
    {
        ShapeBuilder b = new ShapeBuilder(7).Shade(0, 0.7f, 0.7f);
        // Each row is turned by half a stone, about 12.9 degrees, against the one below, so the
        // joints do not line up.
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 14; i++)
                b.Paint(b.Pick(0xb4bcc8u, 0xa2acbcu, 0xc4ccd6u)).Turn(0, (i + row * 0.5f) * 360 / 14f, 0).At(0, 0.14f + row * 0.28f, 1.02f).Box(0.46f, 0.27f, 0.3f, 0.05f);
        b.NoShade();
        // The radius of 0.9 runs a little under the stones, whose inner faces lie at 1.02 - 0.15 =
        // 0.87, and hides the edge of the water.
        b.Paint(0x5ce08a, 0.7f).At(0, 0.78f, 0).Lathe(16, (0.9f, 0), (0, 0.01f));
        foreach (int side in Palette.Both)
        {
            b.Paint(Palette.Wood).At(1.02f * side, 1.45f, 0).Box(0.15f, 1.9f, 0.15f, 0.02f);
            // Planks drop 0.16 for 0.19 outwards, a slope of about 40 degrees, which is the angle
            // they are turned by. Change these together or the roof breaks into steps.
            for (int i = 0; i < 4; i++)
                b.Paint(i % 2 == 0 ? 0x3f9a5au : 0x57b872u).At(0, 2.68f - i * 0.16f, (0.08f + i * 0.19f) * side).Turn(40 * side, 0, 0).Box(2.6f, 0.06f, 0.3f, 0.01f);
        }
        b.Paint(Palette.DarkWood).At(0, 1.95f, 0).Turn(0, 0, 90).Lathe(8, (0, -1.05f), (0.08f, -1.05f), (0.08f, 1.05f), (0, 1.05f));
        (float Turn, float Far, float Size)[] clovers = [(-50, 1.35f, 0.5f), (-28, 1.45f, 0.36f), (38, 1.4f, 0.46f), (62, 1.36f, 0.34f), (4, 1.5f, 0.3f)];
        // The first turn spreads the clovers around the well, the second takes back four fifths of
        // it: at -50 a clover ends up turned by -10 and still looks ahead. The model is taken by
        // position, so the order of Charms.All matters.
        foreach ((float turn, float far, float size) in clovers)
            b.Turn(0, turn, 0).At(0, 0, far).Turn(0, -turn * 0.8f, 0).Stretch(size).Add(Figure.Still(Charms.All[0]()), BattleView.SideColors.Neutral);
        return b;
    }
}

/*
 * Builds the market stall from the ground up: posts, awning, lights, counter, cloth, the keeper
 * behind the counter and three goods on it. Width and Height describe the counter and are shared
 * by Make and Lay, so goods follow the counter when its height changes. The front looks along
 * positive z.
 */
using Valley.BattleView;

namespace Valley.Art;

/// <summary>The stall of the lucky market, with the one who keeps it.</summary>
public static class Stall
{
    private const float Width = 2.3f, Height = 0.78f;

    public static ShapeBuilder Make()
    {
        const float eaves = 3.02f, top = 3.7f;
        ShapeBuilder b = new ShapeBuilder(6).Shade(0, 0.5f, 0.72f);
        foreach (int side in Palette.Both)
            foreach (float z in (ReadOnlySpan<float>)[-1.3f, 0.3f]) b.Paint(Palette.Wood).At(1.24f * side, eaves / 2, z).Box(0.12f, eaves, 0.12f, 0.02f);
        using (b.At(0, 0, -0.45f).Group()) Fair.Awning(b, 1.5f, eaves, top, 1.15f, 0xff6f5c, 0xfff0d8);
        Fair.Lights(b, new(-1.4f, eaves - 0.06f, 0.74f), new(1.4f, eaves - 0.06f, 0.74f), 0.1f, 8, 0xffd27a);
        b.Paint(Palette.Wood).At(0, Height / 2, 0).Box(Width, Height, 0.9f, 0.03f);
        // The cloth of the awning hangs down in front.
        uint[] cloth = [0xff6f5c, 0xfff0d8];
        const int stripes = 9;
        // Stripes are centred by counting from the middle one: i - 4 runs from -4 to 4. A stripe
        // gets 2.3 / 9 = 0.256 of room and is 0.25 wide, with its points written out, so a new
        // Width or number of stripes needs new points too.
        for (int i = 0; i < stripes; i++)
            b.Paint(cloth[i % 2]).At((i - (stripes - 1) / 2f) * Width / stripes, Height - 0.22f, 0.46f)
                .Plate(0.05f, 0, (-0.125f, 0.22f), (-0.125f, -0.14f), (0, -0.24f), (0.125f, -0.14f), (0.125f, 0.22f));
        // The board is 0.1 thick around Height + 0.04, so its top is at Height + 0.09, the height
        // at which Lay puts things down.
        b.Paint(0xc98a4e).At(0, Height + 0.04f, 0.04f).Box(Width + 0.16f, 0.1f, 1.08f, 0.03f);
        b.At(0.05f, 0.1f, -0.9f).Turn(0, 6, 0).Add(Squirrels.Walnuts(), SideColors.Neutral, "idle", 0.2f);
        Lay(b, -0.86f, 0.3f, 0.52f, "item_clover");
        Lay(b, 0.9f, 0.26f, 0.56f, "item_cloud");
        Lay(b, 0.44f, 0.44f, 0.3f, "item_gold_2");
        return b;
    }

    private static void Lay(ShapeBuilder b, float x, float z, float size, string goods)
    {
        // The name must be one that Goods.Find knows. The stretch follows the move, so the goods
        // shrink towards their own origin and stay on the board.
        Figure thing = Figure.Still(Goods.Find(goods));
        b.At(x, Height + 0.09f, z).Stretch(size).Add(thing, SideColors.Neutral);
    }
}

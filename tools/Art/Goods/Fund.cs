/*
 * Sets a loaded cart on a short piece of track, with a pug beside it and loose gems in front. The
 * cart comes from Goods by name, so that name must exist there.
 */
using Valley.BattleView;

namespace Valley.Art;

/// <summary>A cart full of diamonds, and the one who brings it.</summary>
public static class Fund
{
    public static ShapeBuilder Make()
    {
        ShapeBuilder b = new ShapeBuilder(6).Shade(0, 0.5f, 0.72f);
        Track(b);
        // Cart and heaps share this group, so the stretch keeps the gems in their place in the
        // cart.
        using (b.At(-0.3f, 0, -0.2f).Stretch(1.25f).Group())
        {
            b.Add(Figure.Still(Goods.Find("item_diamonds_5")), SideColors.Neutral);
            foreach ((float height, float z) in new[] { (0.5f, 0.1f), (0.62f, 0), (0.5f, -0.12f) })
                using (b.Turn(0, 20, 0).At(0, height, z).Group()) Treasure.Heap(b, 9, 1, 0.12f, 0.22f);
        }
        b.At(0.9f, 0, 0.7f).Turn(0, 30, 0).Stretch(1.15f).Add(Pugs.Dumpling(), SideColors.Blue, "idle", 0);
        // The height follows the size, so larger gems lie higher and none sinks deeper in
        // proportion.
        foreach ((float x, float z, float size) in new[] { (-1.1f, 0.66f, 0.13f), (-0.5f, 0.85f, 0.17f), (0.1f, 0.95f, 0.12f) })
            using (b.At(x, size * 0.7f, z).Turn(30, x * 90, 20).Group()) Treasure.Gem(b, size);
        return b;
    }

    /// <summary>The end of the rails that lead out of the mine.</summary>
    private static void Track(ShapeBuilder b)
    {
        using ShapeBuilder.GroupEnd _ = b.At(-0.3f, -0.06f, -0.2f).Turn(0, 20, 0).Group();
        for (int i = 0; i < 7; i++) b.Paint(b.Pick(0x7a5234u, 0x6c482eu)).At(-1.3f + i * 0.36f, 0, 0).Turn(0, b.Between(-4, 4), 0).Box(0.2f, 0.08f, 1.5f, 0.02f);
        // The sleepers run from -1.3 to 0.86, and -0.22 is their middle, which lets the rails
        // stick out equally at both ends.
        foreach (int side in Palette.Both) b.Paint(Palette.Steel).At(-0.22f, 0.06f, 0.5f * side).Box(2.5f, 0.07f, 0.07f, 0.01f);
    }
}

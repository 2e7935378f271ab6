/*
 * Builds the models for the gold and diamond offers, one factory for each name in All. A factory
 * hands its drawing steps to Filled, which makes a new builder, runs the steps on it and returns
 * it. Pouch, Chest and Cart draw a container and then call a Pile, either Treasure.Coins or
 * Treasure.Heap, inside a group that sets where the load lies. Nothing is drawn until a factory in
 * All is called.
 */
namespace Valley.Art;

/// <summary>Gold and diamonds in the amounts in which they are sold, and what they are carried in.</summary>
internal static class Money
{
    /// <summary>
    /// Matches both Treasure.Heap and Treasure.Coins. The count is a measure and not a number of
    /// pieces: for 4, Heap lays 4 gems but Coins lays 8 coins.
    /// </summary>
    private delegate void Pile(ShapeBuilder b, int count, float width, float height, float size);

    /// <summary>
    /// Stall passes "item_gold_2" to Goods.Find, so a name changed here must be changed there too.
    /// </summary>
    public static readonly (string Name, Func<ShapeBuilder> Make)[] All =
    [
        ("item_gold_1", Handful), ("item_gold_2", Stacks), ("item_gold_3", () => Pouch(0xb0543c, Treasure.Coins)),
        ("item_gold_4", () => Chest(0x3f7a5a, 0x316248, Treasure.Coins)), ("item_gold_5", () => Cart(0xc0503a, Treasure.Coins)),
        ("item_diamonds_1", () => Filled(b => Treasure.Heap(b, 2, 0.62f, 0.12f, 0.36f))), ("item_diamonds_2", () => Pouch(0x8a5a36, Treasure.Heap)),
        ("item_diamonds_3", Case), ("item_diamonds_4", () => Chest(0x8a5a33, 0x7a4c2a, Treasure.Heap)),
        ("item_diamonds_5", () => Cart(Palette.Wood, Treasure.Heap)), ("item_diamonds_6", Mountain),
    ];

    public static void Bag(ShapeBuilder b, uint leather)
    {
        // Pairs are radius and height, from the ground up. This profile ends at 0.68 and the mouth
        // below starts at 0.72; the ring at 0.69 sits over the gap. The mouth rises to 0.9 and
        // falls back to 0.8 at its middle, which leaves a hollow.
        b.Paint(leather).Lathe(10, (0, 0), (0.34f, 0.02f), (0.46f, 0.22f), (0.4f, 0.5f), (0.2f, 0.68f));
        b.Paint(0xe8cf94).At(0, 0.69f, 0).Ring(0.2f, 0.045f, 9);
        b.Paint(leather).Lathe(10, (0.19f, 0.72f), (0.32f, 0.9f), (0.2f, 0.84f), (0, 0.8f));
    }

    private static ShapeBuilder Filled(Action<ShapeBuilder> fill)
    {
        // Groups opened with using inside fill end when fill returns, so the builder comes back
        // with none of them open.
        ShapeBuilder b = new ShapeBuilder(5).Shade(0, 0.5f, 0.7f);
        fill(b);
        return b;
    }

    private static ShapeBuilder Handful() => Filled(b =>
    {
        // The two steep coins stand on their rims, so their centre is about one radius up: 0.36 *
        // sin 74° + 0.06 * cos 74° is about 0.36. The third lies nearly flat and gets 0.08.
        foreach ((float x, float z, float lean, float turn) in new[] { (-0.3f, 0f, 74f, 26f), (0.24f, -0.1f, 80f, -18f), (0.02f, 0.4f, 12f, 0f) })
        {
            using ShapeBuilder.GroupEnd _ = b.At(x, lean > 20 ? 0.36f : 0.08f, z).Turn(0, turn, 0).Turn(lean, 0, 0).Group();
            Treasure.Coin(b, 0.36f, 0.12f);
        }
    });

    private static ShapeBuilder Stacks() => Filled(b =>
    {
        // Centres rise by 0.12, the thickness of a coin, so the coins touch. The sideways step i *
        // 37 % 5 runs 0, 2, 4, 1, 3 and repeats, which makes the stacks uneven in the same way
        // each time.
        foreach ((float x, float z, int count) in new[] { (-0.42f, 0.02f, 4), (0.06f, -0.22f, 7), (0.44f, 0.14f, 3) })
            for (int i = 0; i < count; i++)
            {
                using ShapeBuilder.GroupEnd _ = b.At(x + i * 37 % 5 * 0.012f, 0.06f + i * 0.12f, z).Turn(0, i * 40, 0).Group();
                Treasure.Coin(b, 0.27f, 0.12f);
            }
        using ShapeBuilder.GroupEnd front = b.At(-0.02f, 0.24f, 0.4f).Turn(0, -10, 0).Turn(70, 0, 0).Group();
        Treasure.Coin(b, 0.25f, 0.1f);
    });

    private static ShapeBuilder Pouch(uint leather, Pile pile) => Filled(b =>
    {
        Bag(b, leather);
        using ShapeBuilder.GroupEnd _ = b.At(0, 0, 0.5f).Group();
        pile(b, 4, 1.1f, 0.02f, 0.22f);
    });

    private static ShapeBuilder Case() => Filled(b =>
    {
        b.Paint(0x5a3f8a).At(0, 0.16f, 0.1f).Box(1.2f, 0.3f, 0.7f, 0.05f);
        b.Paint(0x5a3f8a).At(0, 0.62f, -0.36f).Turn(-18, 0, 0).Box(1.2f, 0.7f, 0.12f, 0.05f);
        // The lining shares the tilt of the lid but is smaller and 0.07 further forward, so a
        // margin of lid shows around it.
        b.Paint(0xd8b8ff).At(0, 0.62f, -0.29f).Turn(-18, 0, 0).Box(1.02f, 0.54f, 0.06f, 0.03f);
        foreach (int s in Palette.Both) b.Paint(Palette.Gold).At(0.5f * s, 0.16f, 0.46f).Box(0.14f, 0.32f, 0.05f, 0.02f);
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.24f, 0.14f).Group();
        Treasure.Heap(b, 7, 0.95f, 0.06f, 0.2f);
    });

    private static ShapeBuilder Chest(uint wood, uint lid, Pile pile) => Filled(b =>
    {
        b.Paint(wood).At(0, 0.28f, 0).Box(1.16f, 0.54f, 0.76f, 0.05f);
        b.Paint(lid).At(0, 0.86f, -0.5f).Turn(-24, 0, 0).Box(1.16f, 0.72f, 0.14f, 0.06f);
        // The bands are 0.03 taller and 0.05 deeper than the chest, so their faces stand clear of
        // the wood.
        foreach (int s in Palette.Both) b.Paint(Palette.Gold).At(0.44f * s, 0.28f, 0).Box(0.14f, 0.57f, 0.81f, 0.03f);
        b.Paint(Palette.Gold).At(0, 0.4f, 0.4f).Box(0.24f, 0.26f, 0.07f, 0.03f);
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.42f, 0).Group();
        pile(b, 9, 1, 0.22f, 0.24f);
    });

    private static ShapeBuilder Cart(uint wood, Pile pile) => Filled(b =>
    {
        using ShapeBuilder.GroupEnd _ = b.Turn(0, 20, 0).Group();
        b.Paint(wood).At(0, 0.42f, 0).Box(1.2f, 0.34f, 0.72f, 0.04f, 1.12f, 1.12f);
        b.Paint(Palette.DarkWood).At(0.86f, 0.36f, 0).Turn(0, 0, 16).Box(0.6f, 0.07f, 0.07f, 0.02f);
        // The sign s also turns the wheels, so that the closed end of the profile looks away from
        // the cart on both sides.
        foreach (int s in Palette.Both)
            foreach (float x in (ReadOnlySpan<float>)[-0.36f, 0.36f])
                b.Paint(Palette.DarkWood).At(x, 0.2f, 0.42f * s).Turn(90 * s, 0, 0)
                    .Lathe(9, (0.21f, -0.04f), (0.21f, 0.05f), (0.08f, 0.09f), (0, 0.09f));
        using ShapeBuilder.GroupEnd load = b.At(0, 0.52f, 0).Group();
        pile(b, 11, 1.05f, 0.34f, 0.25f);
    });

    private static ShapeBuilder Mountain() => Filled(b =>
    {
        // The rows hold 9, 7, 5 and 3 gems, and each is 0.2 higher, 0.16 further back and 0.36
        // narrower than the one before. A change in the number of rows must keep count and width
        // above 0.
        for (int row = 0; row < 4; row++)
            using (b.At(0, row * 0.2f, 0.34f - row * 0.16f).Group()) Treasure.Heap(b, 9 - row * 2, 1.5f - row * 0.36f, 0.06f, 0.24f);
        b.Paint(Palette.DarkWood).At(0, 1.1f, 0).Lathe(5, (0.03f, -0.3f), (0.025f, 0.42f));
        b.Paint(0xff5a4a, 0.2f).At(0.02f, 1.4f, 0).Plate(0.04f, 0, (0, -0.14f), (0.4f, 0), (0, 0.14f));
    });
}

/*
 * Holds the table of goods by picture name and the makers behind it. Find, and Deeds through the
 * table, pick an entry by name and call its function, which builds a new shape each time. Makers
 * begin with Start for the common shading, and those that need lifting and tilting open a group,
 * by themselves or through Standing. Coins, gems, bags and chests come from other classes and are
 * placed here. Dioramas also calls Gift directly, with colours of its own.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>
/// Things that are won, bought and kept, by the name of their picture. They stand on the ground, about a metre high, and
/// look ahead.
/// </summary>
public static class Goods
{
    private const uint Silver = 0xb8bfcc;

    /// <summary>
    /// Money.All and Chests.All are read while this table is set up, but the shapes are made later.
    /// Names should be unique, as a search stops at the first match.
    /// </summary>
    public static readonly (string Name, Func<ShapeBuilder> Make)[] All =
    [
        ("change_item_currency_gold_01", () => Standing(b =>
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(90, 0, 0).Group();
            // The coin is made lying flat, so the group around it turns it upright before
            // Standing's own lift and tilt apply.
            Treasure.Coin(b, 0.52f, 0.16f);
        })),
        ("change_item_currency_jewel_01", () => Standing(b => Treasure.Gem(b, 0.58f))),
        .. Money.All,
        ("item_gold_card", () => Card(0x3fa860, isFestive: false)),
        ("item_gold_card_festival", () => Card(0xe0484e, isFestive: true)),
        ("item_ribbon", Ribbon), ("item_cog", Cog), ("item_clover", Clover), ("item_cloud", CloudJar),
        .. Chests.All.Select(chest => (chest.Name, (Func<ShapeBuilder>)(() => chest.Make(false)))),
        ("item_pouch_hero", () => Pouch(0x9a6238, 0xffa02e, hasPaw: false)),
        ("item_pouch_pet", () => Pouch(0x8a6a3c, 0x7fe06a, hasPaw: true)),
        ("change_item_gift", () => Gift()), ("item_voice", Voice),
    ];

    /// <summary>
    /// Throws when no entry has this name, rather than returning null.
    /// </summary>
    public static ShapeBuilder Find(string name) => All.First(one => one.Name == name).Make();

    private static ShapeBuilder Start() => new ShapeBuilder(5).Shade(0, 0.5f, 0.7f);

    /// <summary>
    /// Whatever make adds lands in a group 0.55 above the ground and slightly turned, so it can be
    /// built around the origin. The group ends as the method returns.
    /// </summary>
    private static ShapeBuilder Standing(Action<ShapeBuilder> make)
    {
        ShapeBuilder b = Start();
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.55f, 0).Turn(8, -12, 0).Group();
        make(b);
        return b;
    }

    private static ShapeBuilder Card(uint color, bool isFestive)
    {
        ShapeBuilder b = Start();
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.55f, 0).Turn(-10, -16, -7).Group();
        b.Paint(color).Box(1.12f, 0.76f, 0.07f, 0.03f);
        // The golden plate is 0.08 larger each way but thinner and set back, so it shows only as a
        // rim of 0.04 around the card.
        b.Paint(Palette.Gold).At(0, 0, -0.01f).Box(1.2f, 0.84f, 0.05f, 0.02f);
        using (b.At(0, 0, 0.07f).Turn(90, 0, 0).Group()) Treasure.Coin(b, 0.25f, 0.1f);
        uint[] confetti = [0xffe27a, 0x7fd0ff, 0xff9ec8, 0x9dff9a];
        // The flag is part of the loop's condition: a plain card leaves at once, and a festive one
        // gets all twelve pieces.
        for (int i = 0; i < 12 && isFestive; i++)
            b.Paint(confetti[i % 4], 0.4f).At(b.Between(-0.5f, 0.5f), b.Between(-0.32f, 0.32f), 0.05f).Turn(0, 0, i * 40)
                .Box(0.09f, 0.05f, 0.03f, 0);
        return b;
    }

    private static ShapeBuilder Ribbon()
    {
        ShapeBuilder b = Start();
        foreach (int s in Palette.Both)
            b.Paint(0xd93848).At(0.16f * s, 0.3f, -0.04f).Turn(0, 0, 16 * s)
                .Plate(0.06f, 0, (-0.14f, -0.34f), (0, -0.24f), (0.14f, -0.34f), (0.14f, 0.3f), (-0.14f, 0.3f));
        // The second At follows the turn, so each fold is moved 0.3 outwards in its own direction.
        // Ten steps of 36 degrees close the circle around height 0.7, and the even number lets the
        // two colours alternate all the way round.
        for (int i = 0; i < 10; i++)
            b.Paint(i % 2 == 0 ? 0xf04a58u : 0xd93848u).At(0, 0.7f, 0).Turn(0, 0, i * 36).At(0, 0.3f, 0).Box(0.22f, 0.2f, 0.1f, 0.05f);
        b.Paint(0xfff0d0).At(0, 0.7f, 0).Turn(90, 0, 0).Lathe(12, (0.3f, 0), (0.28f, 0.08f), (0, 0.08f));
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.7f, 0.1f).Group();
        Signs.Star(b, 0xffc83c, 0.24f);
        return b;
    }

    private static ShapeBuilder Cog()
    {
        ShapeBuilder b = Start();
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.55f, 0).Turn(0, -20, 10).Group();
        // The outline returns to its first point, which gives a closed ring with a hole of 0.2.
        // The glowing disc below, 0.19 in radius, just fits into it.
        b.Paint(Silver).Turn(90, 0, 0).Lathe(16, (0.2f, -0.1f), (0.4f, -0.1f), (0.4f, 0.1f), (0.2f, 0.1f), (0.2f, -0.1f));
        // Each tooth reaches from 0.36 to 0.56 from the centre, so its foot is sunk into the ring,
        // which ends at 0.4.
        for (int i = 0; i < 8; i++) b.Paint(Silver).Turn(0, 0, i * 45).At(0, 0.46f, 0).Box(0.17f, 0.2f, 0.2f, 0.03f, 0.75f, 1);
        b.Paint(0x5ac8ff, 1.5f).Turn(90, 0, 0).Lathe(10, (0, -0.06f), (0.19f, -0.06f), (0.19f, 0.06f), (0, 0.06f));
        return b;
    }

    private static ShapeBuilder Clover()
    {
        ShapeBuilder b = Start();
        b.Paint(0x3f8f3c).Tube(5, (0.1f, 0, 0, 0.05f), (0.02f, 0.3f, 0, 0.04f), (0, 0.62f, 0, 0.04f));
        // The extra 45 degrees set the leaves on the diagonals, so the stem comes out between the
        // two lower ones.
        for (int i = 0; i < 4; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.At(0, 0.66f, 0.03f).Turn(0, 0, i * 90 + 45).Group();
            b.Paint(i % 2 == 0 ? 0x5fd04au : 0x4fbe40u)
                .Plate(0.1f, 0.5f, (0, 0), (0.26f, 0.2f), (0.25f, 0.4f), (0.12f, 0.48f), (0, 0.38f), (-0.12f, 0.48f), (-0.25f, 0.4f),
                    (-0.26f, 0.2f));
            b.Paint(0xa8f08a).At(0, 0.2f, 0.04f).Box(0.03f, 0.24f, 0.04f, 0.01f);
        }
        return b;
    }

    private static ShapeBuilder CloudJar()
    {
        ShapeBuilder b = Start();
        b.Paint(0xcfeaff, 0.3f).Lathe(12, (0, 0), (0.42f, 0.02f), (0.45f, 0.1f));
        b.Paint(0xcfeaff, 0.25f).At(0, 0.9f, 0).Lathe(12, (0.44f, -0.08f), (0.36f, 0), (0.36f, 0.06f), (0.42f, 0.08f));
        // The wall is six narrow strips rather than a closed surface, so the cloud can be seen
        // between them. They reach from 0.09 to 0.83 and so touch both the base and the neck.
        for (int i = 0; i < 6; i++) b.Paint(0xe8f6ff, 0.5f).Turn(0, i * 60 + 30, 0).At(0.45f, 0.46f, 0).Box(0.02f, 0.74f, 0.05f, 0);
        (float X, float Y, float Size)[] puffs = [(-0.16f, 0.42f, 0.2f), (0.15f, 0.4f, 0.19f), (0, 0.54f, 0.22f), (0.02f, 0.34f, 0.2f)];
        foreach ((float x, float y, float size) in puffs) b.Paint(0xffb4d2, 0.3f).At(x, y, 0.02f).Ball(size, 1);
        b.Paint(0xb8845a).At(0, 1.02f, 0).Lathe(10, (0, -0.05f), (0.32f, -0.05f), (0.36f, 0.1f), (0, 0.1f));
        return b;
    }

    private static ShapeBuilder Pouch(uint leather, uint shard, bool hasPaw)
    {
        ShapeBuilder b = Start();
        Money.Bag(b, leather);
        // Five shards spread from x -0.24 to 0.24 and lean from 26 to -26 degrees, with the middle
        // one upright. Every second one is 0.05 higher, which breaks up the row.
        for (int i = 0; i < 5; i++)
            b.Paint(shard, 0.7f).At((i - 2) * 0.12f, 0.88f + i % 2 * 0.05f, 0).Turn(0, i * 50, (2 - i) * 13)
                .Lathe(4, (0, -0.12f), (0.09f, 0.02f), (0, 0.28f));
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.3f, 0.45f).Turn(-8, 0, 0).Group();
        if (hasPaw) Signs.Paw(b, 0xfff0d0, 0.2f);
        else Signs.Star(b, 0xffe0a0, 0.17f, 0.2f);
        return b;
    }

    /// <summary>
    /// The defaults are the colours of the gift in the table.
    /// </summary>
    internal static ShapeBuilder Gift(uint paper = 0xff6a9a, uint bow = 0xffd23c)
    {
        // Lid and ribbon are the given colours moved towards white by 18 and 30 percent, so a
        // channel of 0.5 becomes 0.59 and 0.65. Any paper thus gets parts that match it.
        Vector3 lid = Vector3.Lerp(Palette.Rgb(paper), Vector3.One, 0.18f), ribbon = Vector3.Lerp(Palette.Rgb(bow), Vector3.One, 0.3f);
        ShapeBuilder b = Start();
        using ShapeBuilder.GroupEnd _ = b.Turn(0, 22, 0).Group();
        b.Paint(paper).At(0, 0.36f, 0).Box(0.86f, 0.68f, 0.86f, 0.05f);
        b.Paint(lid).At(0, 0.76f, 0).Box(0.98f, 0.18f, 0.98f, 0.05f);
        // Both bands are 1.01 long against a lid of 0.98 and end at 0.86, just above its top at
        // 0.85. Any smaller and they would vanish inside it.
        b.Paint(ribbon).At(0, 0.42f, 0).Box(0.2f, 0.88f, 1.01f, 0.01f).At(0, 0.42f, 0).Box(1.01f, 0.88f, 0.2f, 0.01f);
        foreach (int s in Palette.Both) b.Paint(bow).At(0.17f * s, 0.97f, 0).Turn(0, 0, -32 * s).Box(0.32f, 0.19f, 0.17f, 0.07f);
        b.Paint(ribbon).At(0, 0.92f, 0).Box(0.15f, 0.17f, 0.18f, 0.04f);
        return b;
    }

    private static ShapeBuilder Voice()
    {
        ShapeBuilder b = Start();
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.58f, 0).Turn(0, -14, 0).Group();
        b.Paint(Palette.White, 0.2f).Box(1.1f, 0.74f, 0.2f, 0.09f).At(-0.26f, -0.44f, 0).Turn(0, 0, 26)
            .Box(0.2f, 0.26f, 0.16f, 0.03f, 2, 1);
        float[] heights = [0.16f, 0.34f, 0.5f, 0.28f, 0.42f, 0.2f];
        // The 2.5 centres six bars; a longer or shorter list of heights needs another middle. The
        // bars grow up and down from the same line.
        for (int i = 0; i < heights.Length; i++)
            b.Paint(0x5a7cf0, 0.3f).At((i - 2.5f) * 0.145f, 0, 0.11f).Box(0.08f, heights[i], 0.06f, 0.03f);
        return b;
    }
}

/*
 * Draws the small solids that effects are made of, each by a function that returns a fresh
 * ShapeBuilder. All ties a name to each function, and simple shapes are written right in the
 * table. Ahead is +z: long parts such as the arrow and the blade are drawn upright along y and
 * then laid forward by a turn of 90 degrees about x. A turn before At swings the place around the
 * middle as well, while a turn after At only turns the solid where it stands.
 */
using Valley.Engine;

namespace Valley.Art;

/// <summary>Solid parts of effects. They look ahead, and are about as long as an arm.</summary>
public static class EffectParts
{
    /// <summary>
    /// The name is the key to a part, so renaming one here breaks whoever looks it up by the old
    /// name. Each call of Make starts a new builder, so a caller may go on changing what he gets
    /// without touching the next one.
    /// </summary>
    public static readonly (string Name, Func<ShapeBuilder> Make)[] All =
    [
        ("arrow", Arrow), ("blade", Blade), ("hook", Hook), ("star", Star), ("meteor", Meteor), ("post", Post), ("way", Way),
        ("link", () => new ShapeBuilder().Paint(0xc4ccdc, 0.3f).Stretch(0.7f, 1, 1.5f).Ring(0.13f, 0.045f, 6)),
        ("plus", () => new ShapeBuilder().Paint(0x7dff8e, 1).Box(0.42f, 0.15f, 0.13f, 0.03f).Box(0.15f, 0.42f, 0.13f, 0.03f)),
        ("puff", () => new ShapeBuilder(3).Paint(0xfff4dc, 0.5f).Ball(0.5f, 1, 0.06f)),
        ("dust", Clod), ("stone", () => new ShapeBuilder(5).Paint(0x8a8f9a).Ball(0.5f, 0, 0.3f)),
        ("shard", () => new ShapeBuilder().Paint(0xfff0c0, 1).Lathe(4, (0, -0.3f), (0.11f, 0), (0, 0.4f))),
        ("up", () => Chevron(0xffd25a, 1)), ("down", () => Chevron(0xb98aff, -1)), ("buckler", Buckler), ("cross", Cross), ("call", Call),
            ("drop", Drop),
    ];

    /// <summary>Whirled up, no two sides alike.</summary>
    private static ShapeBuilder Clod()
    {
        ShapeBuilder b = new ShapeBuilder(3).Paint(0xd8c4a0, 0.2f);
        // The core. The three lumps that follow have their middles 0.36 to 0.4 from its centre,
        // about at its surface, so each is half sunk and nothing floats loose.
        b.Stretch(1.15f, 0.8f, 0.95f).Ball(0.4f, 1, 0.2f);
        b.Paint(0xcab48e, 0.2f).At(0.34f, 0.08f, 0.12f).Ball(0.25f, 1, 0.2f);
        return b.Paint(0xe0cfae, 0.2f).At(-0.2f, 0.2f, -0.22f).Ball(0.27f, 1, 0.2f).At(-0.3f, -0.06f, 0.26f).Ball(0.19f, 0, 0.2f);
    }

    private static ShapeBuilder Arrow()
    {
        ShapeBuilder b = new ShapeBuilder().Paint(0xfff6c8, 1.2f);
        // The profile gives radius and height: a shaft from -0.7 to 0.4, then a head that widens
        // to 0.2 and ends in a point at 0.9. The turn makes height into distance ahead.
        b.Turn(90, 0, 0).Lathe(4, (0, -0.7f), (0.05f, -0.7f), (0.05f, 0.4f), (0.2f, 0.4f), (0, 0.9f));
        // Three feathers at 0, 120 and 240 degrees about the shaft. Turn stands before At, so each
        // is carried around the shaft and not just rolled on the spot.
        for (int i = 0; i < 3; i++) b.Paint(0x3f9a2c, 0.2f).Turn(0, 0, i * 120).At(0, 0.07f, -0.58f).Box(0.03f, 0.1f, 0.26f, 0.01f);
        return b;
    }

    private static ShapeBuilder Blade()
    {
        ShapeBuilder b = new ShapeBuilder().Paint(0xcfe0f8, 0.35f);
        b.Turn(90, 0, 0).Plate(0.13f, 0.8f, (-0.15f, -0.2f), (0.15f, -0.2f), (0.19f, 0.55f), (0, 1), (-0.19f, 0.55f));
        // These two are placed along z directly, as they aren't turned like the blade. The guard
        // reaches from -0.325 to -0.195 and the grip ends at -0.3, so the three overlap without a
        // gap.
        b.Paint(Palette.Gold, 0.4f).At(0, 0, -0.26f).Box(0.56f, 0.13f, 0.13f, 0.03f).At(0, 0, -0.5f).Box(0.1f, 0.1f, 0.4f, 0.03f);
        return b;
    }

    private static ShapeBuilder Hook()
    {
        ShapeBuilder b = new ShapeBuilder().Paint(0xe8eefa, 0.5f);
        // Each point is x, y, z and a radius. This tube is the shaft and the right prong in one;
        // the next starts at the fork, z 0.3, and mirrors the prong in x. Change both together.
        b.Tube(5, (0, 0, -0.3f, 0.09f), (0, 0, 0.3f, 0.1f), (0.3f, 0, 0.62f, 0.1f), (0.62f, 0, 0.42f, 0.08f), (0.6f, 0, 0.1f, 0.01f));
        b.Tube(5, (0, 0, 0.3f, 0.1f), (-0.3f, 0, 0.62f, 0.1f), (-0.62f, 0, 0.42f, 0.08f), (-0.6f, 0, 0.1f, 0.01f));
        return b.Paint(Palette.Gold, 0.5f).Ball(0.16f, 0);
    }

    private static ShapeBuilder Star()
    {
        Span<(float, float)> points = stackalloc (float, float)[10];
        for (int i = 0; i < points.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 10 + MathF.PI / 2);
            // Even points are tips, odd ones the notches between them. With steps of 36 degrees
            // from straight up, point 0 is (0, 0.3) and point 1 about (-0.08, 0.11), so the
            // outline runs counter-clockwise as in the other plates here.
            float radius = i % 2 == 0 ? 0.3f : 0.13f;
            points[i] = (cos * radius, sin * radius);
        }
        return new ShapeBuilder().Paint(0xffe14a, 1.1f).Plate(0.16f, 0.6f, points);
    }

    /// <summary>The posts of a wall of light.</summary>
    private static ShapeBuilder Post()
    {
        ShapeBuilder b = new ShapeBuilder().Shade(0, 0.8f, 0.6f).Paint(Palette.Gold);
        b.Lathe(6, (0.42f, 0), (0.34f, 0.3f), (0.12f, 0.4f), (0.1f, 1.5f), (0.22f, 1.62f), (0, 1.66f));
        // The crystal's lower tip is at 2 - 0.34 = 1.66, just where the post ends. If the post
        // grows, this must be raised too.
        return b.Paint(0x9ff0ff, 1.6f).At(0, 2, 0).Lathe(5, (0, -0.34f), (0.17f, 0), (0, 0.4f));
    }

    /// <summary>Lies on the ground: white with a blue edge is seen on grass, sand and stone.</summary>
    private static ShapeBuilder Way()
    {
        ShapeBuilder b = new ShapeBuilder().Paint(0x1673d6, 0.5f);
        b.Turn(90, 0, 0).Plate(0.12f, 0, (-1.25f, -0.85f), (0, -0.1f), (1.25f, -0.85f), (1.25f, 0.1f), (0, 0.95f), (-1.25f, 0.1f));
        // Lifted by 0.07 to show above the blue, and smaller all round: 1.07 against 1.25 at the
        // sides leaves 0.18 of edge.
        return b.Paint(Palette.White, 1).At(0, 0.07f, 0).Turn(90, 0, 0)
            .Plate(0.06f, 0, (-1.07f, -0.54f), (0, 0.1f), (1.07f, -0.54f), (1.07f, 0.01f), (0, 0.72f), (-1.07f, 0.01f));
    }

    private static ShapeBuilder Meteor()
    {
        ShapeBuilder b = new ShapeBuilder(4).Paint(0xff6a14, 1.9f).Ball(0.86f, 2);
        // Lumps of crust at fixed angles, so the meteor is the same each time. Their middles lie
        // 0.66 out and they are 0.5 high, so they reach 0.91, just beyond the glowing ball of
        // 0.86, which shines through between them.
        for (int i = 0; i < 14; i++)
            b.Paint(i % 2 == 0 ? 0x5e3a34u : 0x7a4a3cu).Turn(i * 67, i * 137, 0).At(0, 0.66f, 0).Turn(0, i * 40, 0)
                .Box(0.62f, 0.5f, 0.56f, 0.16f);
        return b;
    }

    /// <summary>
    /// Anything above zero points up, the rest down. It's rolled about z, so it looks ahead either
    /// way.
    /// </summary>
    private static ShapeBuilder Chevron(uint color, int way) => new ShapeBuilder().Paint(color, 1).Turn(0, 0, way > 0 ? 0 : 180)
        .Plate(0.12f, 0.3f, (-0.26f, -0.2f), (0, -0.02f), (0.26f, -0.2f), (0.26f, 0.02f), (0, 0.24f), (-0.26f, 0.02f));

    private static ShapeBuilder Buckler()
    {
        ShapeBuilder b = new ShapeBuilder().Paint(Palette.Gold, 0.4f);
        b.Plate(0.09f, 0.3f, (-0.2f, 0.2f), (-0.18f, -0.1f), (0, -0.28f), (0.18f, -0.1f), (0.2f, 0.2f), (0, 0.26f));
        // Smaller and a little further forward than the gold plate, which stays visible around it
        // as a rim.
        return b.Paint(0xdce6f8, 0.6f).At(0, 0.01f, 0.03f)
            .Plate(0.1f, 0.4f, (-0.13f, 0.13f), (-0.12f, -0.07f), (0, -0.18f), (0.12f, -0.07f), (0.13f, 0.13f), (0, 0.17f));
    }

    private static ShapeBuilder Cross()
    {
        ShapeBuilder b = new ShapeBuilder().Paint(0xff5a6e, 1);
        foreach (int s in Palette.Both) b.Turn(0, 0, 45 * s).Box(0.5f, 0.13f, 0.12f, 0.03f);
        return b;
    }

    /// <summary>An exclamation mark.</summary>
    private static ShapeBuilder Call() => new ShapeBuilder().Paint(0xff6a3c, 1)
        .At(0, 0.1f, 0).Box(0.14f, 0.42f, 0.13f, 0.04f, 1.35f, 1.2f).At(0, -0.26f, 0).Box(0.15f, 0.15f, 0.14f, 0.05f);

    private static ShapeBuilder Drop() => new ShapeBuilder().Paint(0xff4a6a, 0.8f)
        .Lathe(7, (0, -0.16f), (0.12f, -0.1f), (0.14f, 0), (0.07f, 0.14f), (0, 0.28f));
}

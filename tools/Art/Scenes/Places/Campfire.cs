/*
 * Builds a clearing with a picnic, logs, tents and lanterns before woods and mountains, and gives
 * the lights for it. The position _fire steers the strongest light and the clearing in the meadow,
 * but Build draws no flame there. Picnic, Log and Tent each draw round their own origin inside a
 * turned Group.
 */
using System.Numerics;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Where friends meet: logs and tents round a fire, in a clearing of the woods.</summary>
internal sealed class Campfire : Place
{
    /// <summary>The fire itself burns in the window, before the heroes.</summary>
    private static readonly Vector3 _fire = new(2.6f, 0, 4.4f);

    /// <summary>
    /// The second and third light belong to the lanterns in Build and repeat their x, each 0.3
    /// nearer the viewer in z. Whoever moves a lantern has to move its light too.
    /// </summary>
    public override IReadOnlyList<Lamp> Lamps =>
        [new(_fire + new Vector3(0, 1.3f, 0), 10, 0xFF9A3C), new(new Vector3(-6.1f, 1.84f, 6.7f), 4, 0xFFC46A), new(new Vector3(11, 1.84f, 7.7f), 4, 0xFFC46A)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(31), camp = new(32), woods = new(33);
        // Below 0 lies inside the clearing, a circle of radius 4.4 whose middle is 1.4 to the
        // right of the fire, at (4, 4.4). A point at (10, 4.4) gives 6 - 4.4 = 1.6 and stays
        // meadow.
        NightGround.Meadow(ground, p => (p - new Vector2(_fire.X + 1.4f, _fire.Z)).Length() - 4.4f);
        Picnic(camp, new Vector3(-4.9f, 0, 2.6f));
        foreach ((float x, float z, float turn) in new[] { (1.6f, 7.2f, 40f), (7.4f, 7f, -40f), (4.6f, 8.4f, 0f) }) Log(camp, x, z, turn);
        Tent(camp, new Vector3(-1.6f, 0, 9.4f), 20, 0x4f7cd0, 0xe8eefc);
        Tent(camp, new Vector3(10, 0, 9.6f), -24, 0xd0604a, 0xfbe6c4);
        Scenery.Lantern(camp, -6.1f, 7, Color.FromRgb(0xffc46a));
        Scenery.Lantern(camp, 11, 8, Color.FromRgb(0xffc46a));
        NightGround.Woods(woods, 13, 26, 80);
        NightGround.Mountains(woods);
        return [ground, camp, woods];
    }

    /// <summary>What the friends have brought, and who waits beside it until they come.</summary>
    private static void Picnic(ShapeBuilder b, Vector3 at)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, -14, 0).Group();
        const int squares = 6;
        const float size = 0.55f;
        for (int x = 0; x < squares; x++)
            for (int z = 0; z < squares; z++)
            {
                // Six squares of 0.55 run from -1.65 to 1.65 round the middle; the whole-number
                // half centres them only while their count is even. The cloth lies 0.07 up, clear
                // of the ground.
                Vector3 corner = new((x - squares / 2) * size, 0.07f, (z - squares / 2) * size);
                b.Paint((x + z) % 2 == 0 ? 0xf0e4d0u : 0xd05a50u).Quad(corner, corner + new Vector3(0, 0, size), corner + new Vector3(size, 0, size), corner + new Vector3(size, 0, 0));
            }
        b.Paint(0xb07a40).At(-0.7f, 0.07f, 0.5f).Lathe(10, (0.42f, 0), (0.52f, 0.42f), (0.44f, 0.42f), (0, 0.3f));
        b.Paint(0x8a5a30).At(-0.7f, 0.45f, 0.5f).Turn(90, 0, 0).Ring(0.44f, 0.04f, 12);
        foreach ((float x, uint color) in new[] { (-0.86f, 0xe04a40u), (-0.6f, 0xf0b840u), (-0.72f, 0x8ac850u) }) b.Paint(color).At(x, 0.48f, 0.4f + x * 0.1f).Ball(0.15f, 1);
        foreach ((float x, float z) in new[] { (0.2f, -0.6f), (0.66f, -0.3f) }) b.Paint(0x6aa8e0).At(x, 0.07f, z).Lathe(8, (0.11f, 0), (0.13f, 0.28f), (0.1f, 0.28f), (0, 0.2f));
        b.At(0.75f, 0.07f, 0.75f).Turn(0, 196, 0).Add(Foxes.RedFox(), SideColors.Neutral, "idle", 0.3f);
    }

    private static void Log(ShapeBuilder b, float x, float z, float turn)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, 0.32f, z).Turn(0, turn, 0).Group();
        b.Paint(Palette.Wood).Turn(0, 0, 90).Lathe(8, (0, -1.3f), (0.3f, -1.3f), (0.34f, 1.3f), (0, 1.3f));
        // Pale discs for the cut ends, set 0.01 beyond the log's length of 1.3 so that they show
        // before the bark-coloured ends.
        foreach (int side in Palette.Both) b.Paint(0xe2bd86).At(1.31f * side, 0, 0).Turn(0, 0, 90).Lathe(8, (0, -0.02f), (0.27f, -0.02f), (0.27f, 0.02f), (0, 0.02f));
    }

    private static void Tent(ShapeBuilder b, Vector3 at, float turn, uint cloth, uint stripe)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, turn, 0).Group();
        const int strips = 5;
        const float half = 1.9f, high = 2.7f, deep = 3.4f;
        for (int i = 0; i < strips; i++)
            foreach (int side in Palette.Both)
            {
                // Each strip is 0.68 deep and starts where the last one ended: strip 1 runs from
                // 0.68 to 1.36. Both slopes meet at the ridge.
                float from = deep * i / strips, to = deep * (i + 1) / strips;
                b.Paint(i % 2 == 0 ? cloth : stripe).Quad(new Vector3(half * side, 0, from), new Vector3(0, high, from), new Vector3(0, high, to), new Vector3(half * side, 0, to));
            }
        // The dark inside stands 0.3 behind the front edge. The glowing opening below is smaller
        // and 0.04 nearer, so it shows against the dark.
        b.Paint(0x2c2a44).Triangle(new Vector3(-half, 0, 0.3f), new Vector3(0, high, 0.3f), new Vector3(half, 0, 0.3f));
        b.Paint(0xffc66a, 1.1f).Triangle(new Vector3(-0.5f, 0, 0.26f), new Vector3(0, 1.7f, 0.26f), new Vector3(0.5f, 0, 0.26f));
        b.Paint(Palette.Wood).At(0, 0, -0.02f).Lathe(5, (0.07f, 0), (0.06f, high + 0.4f), (0, high + 0.45f));
    }
}

/*
 * Builds a hall with a chequered floor, a back wall of glowing windows between pillars, banners,
 * and seven cups on plinths. Build steps along the wall in strides of five and calls Window and
 * Pillar, then hangs the banners and sets out the cups from tables of places and sizes. The room
 * goes into one builder and the plinths with their cups into another. Wall is the depth of the
 * back wall, and the windows are placed from it.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>A hall with all that a player has won, and the last of the sun in its windows.</summary>
internal sealed class TrophyHall : Place
{
    private const float Wall = 14;

    public override (uint Top, uint Bottom) Sky => (0x2C1A4C, 0x6A3A6C);

    public override uint Evening => 0x3C2C60;

    public override IReadOnlyList<Lamp> Lamps =>
        [new(new Vector3(5.6f, 5, 9), 10, 0xFF9A5A), new(new Vector3(-7, 4.4f, 6), 7, 0xFFB45A), new(new Vector3(13, 5, 9), 8, 0xFF9A5A), new(new Vector3(-2.5f, 6, 10), 6, 0xFF8A5A)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder hall = new(71), cups = new(72);
        // An odd negative sum leaves -1, which is not 0 either, so the pattern runs on unbroken
        // across zero.
        for (int x = -11; x < 11; x++)
            for (int z = -4; z < 9; z++)
                hall.Paint(Palette.Rgb((x + z) % 2 == 0 ? 0x8a7cb8u : 0x5c4e8cu) * hall.Between(0.95f, 1.05f)).Quad(new Vector3(x, 0, z) * 1.6f, new Vector3(x, 0, z + 1) * 1.6f, new Vector3(x + 1, 0, z + 1) * 1.6f, new Vector3(x + 1, 0, z) * 1.6f);
        hall.Paint(0x6c5a9c).Quad(new Vector3(-20, 0, Wall), new Vector3(-20, 12, Wall), new Vector3(20, 12, Wall), new Vector3(20, 0, Wall));
        hall.Paint(0xb8a0d8).At(0, 0.3f, Wall - 0.1f).Box(40, 0.6f, 0.4f, 0.06f);
        for (int i = 0; i < 7; i++)
        {
            // Pillars stand at -15, -10 and on to 15, with a window 2.5 to the right of each. The
            // banners hang at x of the five inner pillars, one unit before them.
            float x = -15 + i * 5;
            Window(hall, x + 2.5f);
            Pillar(hall, x, 12);
        }
        foreach ((float x, uint cloth) in new[] { (-10f, 0x3f6fd0u), (-5f, 0xc23a5au), (0f, 0x3f6fd0u), (5f, 0xc23a5au), (10f, 0x3f6fd0u) }) Indoors.Banner(hall, new Vector3(x, 7.6f, 11), 1.3f, 3.2f, cloth);
        foreach ((float x, float z, float high, float size, uint metal) in new[]
            { (-6.9f, 6.6f, 1.5f, 1.5f, 0xf4c04au), (-4.9f, 8.4f, 1.1f, 1.2f, 0xc9d2e0u), (-9f, 8.4f, 1.2f, 1.3f, 0xd08a50u), (3.9f, 9.6f, 1.6f, 1.7f, 0xf4c04au), (8.4f, 9.4f, 1.5f, 1.6f, 0xc9d2e0u), (12.4f, 8.6f, 1.6f, 1.7f, 0xf4c04au), (0.6f, 10.4f, 1.3f, 1.4f, 0xd08a50u) })
        {
            cups.Paint(0xa894cc).At(x, high / 2, z).Box(1.2f, high, 1.2f, 0.05f);
            cups.Paint(0xd8c8f0).At(x, high + 0.06f, z).Box(1.44f, 0.16f, 1.44f, 0.04f).At(x, 0.1f, z).Box(1.5f, 0.2f, 1.5f, 0.04f);
            // 0.14 is the top of the slab: its centre is 0.06 above the plinth and it is 0.16
            // thick. A plinth of 1.5 carries its cup at 1.64.
            Indoors.Cup(cups, new Vector3(x, high + 0.14f, z), size, metal);
        }
        return [hall, cups];
    }

    private static void Pillar(ShapeBuilder b, float x, float z)
    {
        b.Paint(0xc8b4e4).At(x, 0.3f, z).Box(1.5f, 0.6f, 1.5f, 0.06f);
        b.Paint(0xb49cd8).At(x, 0.6f, z).Lathe(12, (0.56f, 0), (0.5f, 0.2f), (0.46f, 8), (0.62f, 8.4f));
        // The ring lies at 0.8, where the shaft has narrowed to 0.5.
        b.Paint(0xe0c070).At(x, 0.8f, z).Ring(0.54f, 0.07f, 12);
    }

    /// <summary>Tall panes with a round head, full of evening.</summary>
    private static void Window(ShapeBuilder b, float x)
    {
        const float half = 1.1f, foot = 2, head = 6.2f;
        const int steps = 10;
        // The glass stands a little before the wall; in the same plane the two would flicker.
        Vector3 At(float across, float y) => new(x + across, y, Wall - 0.06f);
        (uint Color, float To)[] glass = [(0xffa458, 0.3f), (0xf47a58, 0.62f), (0xb84a78, 1)];
        float from = 0;
        foreach ((uint color, float to) in glass)
        {
            b.Paint(color, 0.55f).Quad(At(-half, float.Lerp(foot, head, from)), At(-half, float.Lerp(foot, head, to)), At(half, float.Lerp(foot, head, to)), At(half, float.Lerp(foot, head, from)));
            from = to;
        }
        for (int i = 0; i < steps; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * i / steps);
            (float nextSin, float nextCos) = MathF.SinCos(MathF.PI * (i + 1) / steps);
            // Ten thin triangles share the point at the head and make a half circle, whose top is
            // at 7.3.
            b.Paint(0x84408a, 0.5f).Triangle(At(0, head), At(cos * half, head + sin * half), At(nextCos * half, head + nextSin * half));
        }
        foreach (float across in new[] { -half, 0, half }) b.Paint(0xd8c8f0).At(x + across, (foot + head) / 2, Wall - 0.14f).Box(0.12f, head - foot, 0.16f, 0.02f);
        // These cross bars keep the paint of the upright ones.
        foreach (float y in new[] { foot, 3.4f, 4.8f, head }) b.At(x, y, Wall - 0.14f).Box(half * 2, 0.12f, 0.16f, 0.02f);
    }
}

/*
 * Lays out a table top seen steeply from above, with a painted map in the middle and candles,
 * scrolls and a compass around and on it. Map colours small triangles by a river function and by
 * noise, and Landmarks asks the same two again, so that trees stand on the green and nothing
 * scattered stands in the water. Heights are stacked closely: planks end at -0.1, the backing at
 * -0.02, the map lies at 0.
 */
using System.Numerics;
using Valley.BattleView;

namespace Valley.Art;

/// <summary>A map of the valley on a table, seen from above, with what one needs to make a plan.</summary>
internal sealed class MapTable : Place
{
    private const float HalfWidth = 7.5f, HalfDepth = 4.3f;

    /// <summary>
    /// Both stand just beyond the map's edge at 7.5. Lamps and Build read the same points, so flame
    /// and light stay together.
    /// </summary>
    private static readonly Vector3[] _candles = [new(-7.9f, 0, -2.6f), new(7.7f, 0, 3.4f)];

    public override Vector3 LookAt => Vector3.Zero;

    public override float Distance => 4;

    public override float Lift => 14;

    public override (uint Top, uint Bottom) Sky => (0x20140E, 0x20140E);

    public override uint Evening => 0x30344C;

    public override IReadOnlyList<Lamp> Lamps => [.. _candles.Select(candle => new Lamp(candle + new Vector3(0, 1.9f, 0), 5, 0xD88840)), new(new Vector3(0, 3, 4), 6, 0x8A6A48)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder table = new(101), map = new(102), things = new(103);
        for (float z = -9; z < 9; z += 1.2f)
            table.Paint(Palette.Rgb(table.Pick(0x7a4c30u, 0x6e4429u, 0x865436u))).At(0, -0.2f, z).Box(28, 0.2f, 1.16f, 0.04f);
        Map(map);
        Landmarks(things);
        foreach (Vector3 candle in _candles)
            using (things.At(candle).Stretch(1.7f).Group()) Furniture.Candle(things, Vector3.Zero);
        Scroll(things, new Vector3(-8.7f, 0.2f, 1.4f), 76, 3.2f);
        Scroll(things, new Vector3(-9.4f, 0.2f, 1), 84, 2.7f);
        Scroll(things, new Vector3(8.8f, 0.2f, -1), 98, 3);
        Compass(things, new Vector3(4.9f, 0, 3.55f));
        return [table, map, things];
    }

    /// <summary>
    /// Below 0 is water, above it the distance to the bank, measured along x alone. At y = 0 the
    /// middle is x = 0: x = 0.1 gives -0.14, x = 0.5 gives 0.26.
    /// </summary>
    private static float River(Vector2 at) => MathF.Abs(at.X - 0.6f * at.Y - 0.8f * MathF.Sin(at.Y * 0.9f)) - 0.24f;

    private static void Map(ShapeBuilder b)
    {
        const float step = 0.15f;
        b.Paint(0xb08a50).At(0, -0.05f, 0).Box(HalfWidth * 2 + 0.3f, 0.06f, HalfDepth * 2 + 0.3f, 0.02f);
        // The margin of 0.01 keeps rounding in the summed steps from adding a column. In depth 8.6
        // is no multiple of 0.15, so the 58th row ends at 4.4, still on the backing, which reaches
        // 4.45.
        for (float x = -HalfWidth; x < HalfWidth - 0.01f; x += step)
            for (float z = -HalfDepth; z < HalfDepth - 0.01f; z += step)
            {
                Face(new Vector2(x, z), new Vector2(x, z + step), new Vector2(x + step, z + step));
                Face(new Vector2(x, z), new Vector2(x + step, z + step), new Vector2(x + step, z));
            }

        void Face(Vector2 one, Vector2 two, Vector2 three)
        {
            Vector2 at = (one + two + three) / 3;
            float wood = Noise.At(at, 2.4f, 4), river = River(at);
            // The river is asked first, so woods never paint over water or bank.
            uint color = river < 0 ? 0x6fa6b4u : river < 0.14f ? 0xb89a64u : wood > 0.6f ? 0xb4ac70u : wood > 0.56f ? 0xcab678u : 0xe0c891u;
            b.Paint(color).Triangle(new Vector3(one.X, 0, one.Y), new Vector3(two.X, 0, two.Y), new Vector3(three.X, 0, three.Y));
        }
    }

    /// <summary>What the map shows: peaks, woods, both sides' towers, and the way between them.</summary>
    private static void Landmarks(ShapeBuilder b)
    {
        for (int i = 0; i < 90; i++)
        {
            Vector2 at = new(b.Between(-7, 7), b.Between(-4, 4));
            // Keeps clear of the river and of two patches near the front corners; the blue tower
            // stands in the left one.
            if (River(at) < 0.4f || MathF.Abs(at.X) is > 5.4f and < 6.8f && at.Y > 2.4f) continue;
            // The limit of 0.58 lies between the two green bands of the map, 0.56 and 0.6, so
            // trees fall on green ground.
            if (Noise.At(at, 2.4f, 4) > 0.58f) b.Paint(b.Pick(0x5f8a48u, 0x739a50u)).At(at.X, 0, at.Y).Lathe(6, (0.2f, 0), (0.12f, 0.24f), (0, 0.44f));
            else if (i % 3 == 0) b.Paint(0x9a8468).At(at.X, 0, at.Y).Lathe(4, (0.32f, 0), (0, 0.4f)).Paint(0xf6ecd8).At(at.X, 0.24f, at.Y).Lathe(4, (0.14f, 0), (0, 0.18f));
        }
        b.At(-6, 0, 3.1f).Turn(0, 180, 0).Stretch(0.3f).Add(Buildings.DefenceTower(), SideColors.Blue);
        b.At(3.3f, 0, 3.2f).Turn(0, 180, 0).Stretch(0.3f).Add(Buildings.DefenceTower(), SideColors.Red);
        // Dashes run from x = -5.2 to 2.48, between the towers. The cosine of the wave's own angle
        // turns a dash most where the wave is steepest and not at all on its crests.
        for (int i = 0; i < 17; i++) b.Paint(0xb8402c).At(-5.2f + i * 0.48f, 0.03f, 3.5f + 0.3f * MathF.Sin(i * 0.7f)).Turn(0, 40 * MathF.Cos(i * 0.7f), 0).Box(0.26f, 0.03f, 0.09f, 0);
    }

    /// <summary>
    /// The last turn acts first: it tips the upright roll onto its side, and only then does the
    /// other turn point it across the table.
    /// </summary>
    private static void Scroll(ShapeBuilder b, Vector3 at, float turn, float wide)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, turn, 0).Turn(0, 0, 90).Group();
        b.Paint(0xead6a4).Lathe(9, (0, -wide / 2), (0.24f, -wide / 2), (0.24f, wide / 2), (0, wide / 2));
        b.Paint(0xb8402c).Lathe(9, (0.26f, -0.1f), (0.26f, 0.1f));
    }

    private static void Compass(ShapeBuilder b, Vector3 at)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Group();
        b.Paint(Palette.Gold).Lathe(20, (0.74f, 0), (0.74f, 0.16f), (0.6f, 0.2f), (0.58f, 0.12f));
        b.Paint(Palette.White).Lathe(20, (0.6f, 0.12f), (0, 0.12f));
        // The turns differ by 180 degrees, so the two halves of the needle point opposite ways.
        foreach ((int turn, uint color) in new[] { (24, 0xd8402cu), (204, 0x39527cu) })
            b.Paint(color).At(0, 0.16f, 0).Turn(0, turn, 0).Turn(90, 0, 0).Plate(0.04f, 0, (-0.12f, 0), (0.12f, 0), (0, 0.5f));
    }
}

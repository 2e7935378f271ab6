using System.Numerics;
using Valley.BattleView;

namespace Valley.Art;

/// <summary>A map of the valley on a table, seen from above, with what one needs to make a plan around it.</summary>
internal sealed class MapTable : Place
{
    private const float HalfWidth = 7.4f, HalfDepth = 4;

    public override Vector3 LookAt => Vector3.Zero;

    public override float Distance => 3;

    public override float Lift => 14;

    public override (uint Top, uint Bottom) Sky => (0x20140E, 0x20140E);

    public override uint Evening => 0x3C4250;

    public override IReadOnlyList<Lamp> Lamps => [new(new Vector3(2.4f, 1.8f, 4), 6, 0xFFA850), new(new Vector3(-7.2f, 1.8f, -3.2f), 5.5f, 0xFFA850)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder table = new(101), map = new(102), things = new(103);
        for (float z = -8; z < 8; z += 1.2f)
            table.Paint(Palette.Rgb(table.Pick(0x7a4c30u, 0x6e4429u, 0x865436u))).At(0, -0.15f, z).Box(26, 0.2f, 1.16f, 0.04f);
        Map(map);
        return [table, map, things];
    }

    private static void Map(ShapeBuilder b)
    {
        const float step = 0.4f;
        for (float x = -HalfWidth; x < HalfWidth; x += step)
            for (float z = -HalfDepth; z < HalfDepth; z += step)
            {
                Vector2 at = new(x + step / 2, z + step / 2);
                float land = Noise.At(at, 2.6f, 4) + 0.12f * Noise.At(at, 0.9f, 5), river = MathF.Abs(at.X - 0.5f * at.Y - 0.7f * MathF.Sin(at.Y * 0.9f));
                uint color = river < 0.32f ? 0x6aa8b8 : land > 0.62f ? 0x9ab070u : land > 0.42f ? 0xd8c490u : 0xe4d2a4u;
                b.Paint(color).Quad(new Vector3(x, 0, z), new Vector3(x, 0, z + step), new Vector3(x + step, 0, z + step), new Vector3(x + step, 0, z));
            }
    }
}

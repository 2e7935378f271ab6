using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>The heroes' castle on a feast day: pennants over the yard, and light in every window.</summary>
internal sealed class Castle : Place
{
    private const float Front = 13;

    private static readonly uint[] _colors = [0xe2503c, 0xf4bc40, 0x3f8fe0, 0x52b060, 0xa862d0, 0xf4ecd8];

    private static readonly float[] _towers = [-10.6f, -4.2f, 4.2f, 10.6f];

    public override (uint Top, uint Bottom) Sky => (0x281C5C, 0xA85C98);

    public override uint Evening => 0x4A3C72;

    public override IReadOnlyList<Lamp> Lamps =>
        [new(new Vector3(0, 2, Front - 2.4f), 7, 0xFF9C48), .. _towers.Select(x => new Lamp(new Vector3(x, 6.4f, Front - 3), 4.4f, 0xFF9C48))];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(71), walls = new(72), towers = new(73), woods = new(74);
        NightGround.Meadow(ground, p => MathF.Abs(p.X) - 3.4f);
        Wall(walls);
        foreach (float x in _towers) Tower(towers, x);
        Pennants(towers, new Vector3(-9.4f, 6.9f, 3), new Vector3(0, 6.5f, 3));
        Pennants(towers, new Vector3(0, 6.5f, 3), new Vector3(9.4f, 6.9f, 3));
        NightGround.Woods(woods, 18, 26, 50, Scenery.Dusk, Scenery.Blossom);
        NightGround.Mountains(woods);
        return [ground, walls, towers, woods];
    }

    private static void Wall(ShapeBuilder b)
    {
        const float wide = 1.5f, course = 0.75f;
        for (int row = 0; row < 6; row++)
            for (int i = -11; i < 11; i++)
                b.Paint(Palette.Rgb(b.Pick(0xa89cc0u, 0x9c90b4u, 0xb4a8cau))).At((i + row % 2 * 0.5f) * wide, (row + 0.5f) * course, Front + 0.5f).Box(wide - 0.05f, course - 0.05f, 1, 0.05f);
        for (int i = -11; i < 11; i++) b.Paint(0xb4a8ca).At((i + 0.5f) * wide, 4.9f, Front + 0.4f).Box(0.85f, 0.8f, 1, 0.06f);
        b.Paint(0x5b3a26).At(0, 1.5f, Front - 0.1f).Box(2.9f, 3, 0.2f, 0.05f);
        b.Paint(0xffb04c, 0.9f).At(0, 1.4f, Front - 0.2f).Plate(0.1f, 0, (-1.2f, -1.4f), (1.2f, -1.4f), (1.2f, 0.5f), (0.7f, 1.2f), (0, 1.45f), (-0.7f, 1.2f), (-1.2f, 0.5f));
    }

    private static void Tower(ShapeBuilder b, float x)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, 0, Front).Group();
        b.Shade(0, 3, 0.7f).Paint(0xb0a4c8).Lathe(10, (1.8f, 0), (1.6f, 6.4f), (1.95f, 6.7f), (1.95f, 7.3f), (0, 7.3f));
        b.NoShade();
        b.Paint(x < -5 || x is > 0 and < 5 ? 0x4468b8u : 0xc0484cu).At(0, 7.3f, 0).Lathe(10, (2.2f, 0), (1, 1.5f), (0, 3.4f));
        foreach (float y in new[] { 3.2f, 5.6f })
            b.Paint(0xffc45c, 1.2f).At(0, y, -1.72f).Plate(0.1f, 0, (-0.28f, -0.5f), (0.28f, -0.5f), (0.28f, 0.3f), (0, 0.62f), (-0.28f, 0.3f));
    }

    /// <summary>A line that sags, with a piece of cloth at every step.</summary>
    private static void Pennants(ShapeBuilder b, Vector3 from, Vector3 to)
    {
        const int count = 13;
        const float half = 0.3f;
        for (int i = 0; i < count; i++)
        {
            Vector3 at = On((i + 0.5f) / count), next = On((i + 1.5f) / count);
            b.Paint(Palette.Ivory).Tube(4, (at.X, at.Y, at.Z, 0.02f), (next.X, next.Y, next.Z, 0.02f));
            b.Paint(_colors[i % _colors.Length]).At(at).Plate(0.03f, 0, (-half, 0), (0, -0.72f), (half, 0));
        }

        Vector3 On(float share) => Vector3.Lerp(from, to, share) - new Vector3(0, 3 * share * (1 - share), 0);
    }
}

using System.Numerics;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Where beginners practise: targets and straw men before a palisade, in the last light of the day.</summary>
internal sealed class DrillYard : Place
{
    private static readonly Vector3[] _torches = [new(-7.4f, 3.4f, 7.6f), new(-2.5f, 3.4f, 7.6f), new(2.5f, 3.4f, 7.6f), new(7.4f, 3.4f, 7.6f)];

    public override (uint Top, uint Bottom) Sky => (0x3A2A5C, 0xC87858);

    public override uint Evening => 0x50384C;

    public override IReadOnlyList<Lamp> Lamps => [.. _torches.Select(torch => new Lamp(torch + new Vector3(0, 0, -0.7f), 5, 0xFF9840))];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(111), yard = new(112), woods = new(113);
        NightGround.Meadow(ground, p => MathF.Abs(p.Y - 2) - 4.6f);
        for (float x = -15; x < 15; x += 0.62f)
        {
            float high = yard.Between(2.9f, 3.3f);
            yard.Paint(Palette.Rgb(yard.Pick(0xa87040u, 0x9a6438u, 0xb47a48u))).At(x, 0, 8.6f).Lathe(7, (0.31f, 0), (0.3f, high), (0, high + 0.5f));
        }
        yard.Paint(0x7a4c2c).At(0, 2.1f, 8.2f).Box(30, 0.26f, 0.2f, 0.04f);
        foreach (Vector3 torch in _torches) Rooms.Torch(yard, torch);
        foreach ((float x, float z, float turn) in new[] { (-6.1f, 4.4f, 14f), (-10.4f, 6.4f, 20f), (9.8f, 6.6f, -18f) }) Target(yard, new Vector3(x, 0, z), turn);
        yard.At(6, 0, 4.2f).Turn(0, 196, 0).Add(Puppets.Scarecrow(), SideColors.Neutral);
        Indoors.Barrel(yard, -4.4f, 0, 6.4f, 1.3f);
        Indoors.Barrel(yard, 7.8f, 0, 6.2f, 1.3f);
        NightGround.Woods(woods, 13, 26, 80, Scenery.Autumn, Scenery.Autumn, Scenery.Meadow);
        NightGround.Mountains(woods);
        return [ground, yard, woods];
    }

    /// <summary>Straw behind painted rings, and two arrows that hit.</summary>
    private static void Target(ShapeBuilder b, Vector3 at, float turn)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, turn, 0).Group();
        b.Paint(Palette.Wood);
        foreach (int side in Palette.Both) b.At(0.62f * side, 0.95f, 0.3f).Turn(-10, 0, 10 * side).Box(0.16f, 2.2f, 0.16f, 0.03f);
        using ShapeBuilder.GroupEnd face = b.At(0, 1.5f, 0).Turn(-82, 0, 0).Group();
        b.Paint(0xe0bc62).Lathe(16, (0, -0.2f), (1.15f, -0.2f), (1.15f, 0.1f), (0, 0.1f));
        uint[] rings = [0xf6f0e0, 0xd8483c, 0xf6f0e0, 0xd8483c];
        for (int i = 0; i < rings.Length; i++) b.Paint(rings[i]).At(0, 0.1f + i * 0.02f, 0).Lathe(16, (1.02f - i * 0.26f, 0), (0, 0.02f));
        foreach ((float x, float z) in new[] { (0.1f, 0.06f), (-0.4f, 0.3f) })
        {
            b.Paint(0xc89a5c).At(x, 0.1f, z).Turn(8, 0, 6).Lathe(5, (0.03f, 0), (0.03f, 0.9f));
            b.Paint(0x4f8fe0).At(x, 0.95f, z + 0.1f).Turn(8, 0, 6).Box(0.16f, 0.26f, 0.03f, 0);
        }
    }
}

using System.Numerics;

namespace Valley.Art;

/// <summary>The road of whoever wins, from stone to stone towards the gate on the hill, as the sun comes up.</summary>
internal sealed class LongRoad : Place
{
    /// <summary>How far away the road lies that runs from one side to the other: the stops of the window stand on it.</summary>
    private const float Across = 4.8f;

    public override (uint Top, uint Bottom) Sky => (0x28408C, 0xC88088);

    public override uint Evening => 0x5C5480;

    public override IReadOnlyList<Lamp> Lamps => [new(new Vector3(0, 7, 24), 16, 0xFFB050)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(101), road = new(102), woods = new(103), far = new(104);
        NightGround.Meadow(ground, p => MathF.Min(MathF.Abs(p.Y - Across) - 2.4f, p.Y < Across ? 9 : MathF.Abs(p.X - RoadAt(p.Y)) - 1.8f));
        foreach (float z in new[] { 9.4f, 14, 18.6f })
            foreach (int side in Palette.Both) Milestone(road, new Vector3(RoadAt(z) + 2.6f * side, NightGround.HeightAt(0, z), z), 1.05f, side);
        foreach (float x in new[] { -11.6f, -7.6f, 6.4f, 10.4f }) Milestone(road, new Vector3(x, 0, Across + 3.2f), 0.9f, x > 0 ? 1 : -1);
        Gate(far, new Vector3(RoadAt(25), NightGround.HeightAt(RoadAt(25), 25), 25));
        for (int i = 0; i < 64; i++)
        {
            float z = woods.Between(9, 27), x = woods.Between(-21, 21);
            if (MathF.Abs(x - RoadAt(z)) < 4.2f) continue;
            Vector3 at = new(x, NightGround.HeightAt(x, z), z);
            if (i % 3 == 0) Scenery.Spruce(woods, at, woods.Between(0.9f, 1.4f));
            else Scenery.RoundTree(woods, at, woods.Between(0.8f, 1.2f), i % 3 == 1 ? Scenery.Autumn : Scenery.Meadow);
        }
        NightGround.Mountains(far);
        far.Paint(0xfff0b8, 2).At(3, 9, 58).Ball(5, 2);
        Scenery.Cloud(far, new Vector3(-20, 15, 52), 2.4f, 0xffd8c0, 0.8f);
        Scenery.Cloud(far, new Vector3(22, 17, 52), 2.8f, 0xffe0c8, 0.8f);
        return [ground, road, woods, far];
    }

    private static float RoadAt(float z) => 2.6f * MathF.Sin((z - Across) * 0.16f);

    /// <summary>A square post with a golden top and a pennant, so that one sees the next from afar.</summary>
    private static void Milestone(ShapeBuilder b, Vector3 at, float size, int side)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Stretch(size).Group();
        b.Paint(0xb0a4b4).At(0, 0.12f, 0).Box(1, 0.3f, 1, 0.05f);
        b.Paint(0xd4c8d0).At(0, 0.62f, 0).Box(0.66f, 0.8f, 0.66f, 0.05f, 0.86f, 0.86f);
        b.Paint(Palette.Gold, 0.2f).At(0, 1.02f, 0).Turn(0, 45, 0).Lathe(4, (0.5f, 0), (0.46f, 0.1f), (0, 0.46f));
        b.Paint(Palette.Wood).At(0.3f * side, 0, 0.3f).Lathe(5, (0.05f, 0), (0.04f, 2.5f), (0, 2.56f));
        b.Paint(side > 0 ? 0xe8584cu : 0x4f8ae8u, 0.15f).At(0.32f * side, 2.05f, 0.3f).Plate(0.04f, 0, (0, -0.34f), (0.9f * side, 0.04f), (0, 0.4f));
    }

    /// <summary>Two towers and a beam. A star on top would look out from behind the cards of the window.</summary>
    private static void Gate(ShapeBuilder b, Vector3 at)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Group();
        foreach (int side in Palette.Both)
        {
            b.Paint(0xe0cab4).At(3 * side, 0, 0).Lathe(8, (1.2f, -1), (1.05f, 5), (1.4f, 5.4f), (1.4f, 6), (0, 6));
            b.Paint(0x5a7cd0).At(3 * side, 6, 0).Lathe(8, (1.5f, 0), (0, 2.6f));
        }
        b.Paint(0xe0cab4).At(0, 5, 0).Box(5, 1, 1, 0.05f);
    }
}

/*
 * Builds a meadow with balloons in the air and clouds, woods and mountains behind. The table
 * _balloons drives both Build, which draws each balloon, and Lamps, which puts a light at each
 * flame, so a new row brings its own light.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Seven balloons rise over the valley before the sun does: one for each day of a week.</summary>
internal sealed class BalloonMorning : Place
{
    private static readonly (Vector3 At, float Size, uint[] Colors)[] _balloons =
    [
        (new(-11.6f, 1.4f, 13), 1.5f, [0xe8584a, 0xffe2b0]), (new(-7.4f, 9.4f, 26), 1.4f, [0xf0a030, 0xfff0d0]), (new(-1, 6.8f, 17), 1.3f, [0x4fb0a0, 0xf8f0d8]),
        (new(4.6f, 10.6f, 25), 1.5f, [0xd0609a, 0xffd8e0]), (new(9.2f, 4.8f, 14), 1.5f, [0x5a7ae0, 0xe8f0ff]), (new(17.6f, 8.8f, 28), 1.5f, [0x8a5fd0, 0xffe6c0]),
        (new(12.2f, 0.3f, 10), 1.1f, [0x5cb45a, 0xfff4d0]),
    ];

    public override Vector3 LookAt => new(0, 5, 5);

    public override float Lift => 1;

    public override (uint Top, uint Bottom) Sky => (0x2A3C8C, 0xF09A70);

    public override uint Evening => 0x5E5278;

    /// <summary>
    /// Balloon draws the flame 0.95 above its origin before stretching, so height and reach grow
    /// with the size: at size 1.5 the light hangs 1.35 up and reaches 5.1.
    /// </summary>
    public override IReadOnlyList<Lamp> Lamps => [.. _balloons.Select(balloon => new Lamp(balloon.At + new Vector3(0, 0.9f * balloon.Size, -0.6f), 3.4f * balloon.Size, 0xFFA050))];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(81), air = new(82), far = new(83);
        // A constant above 0 lies outside everywhere, so no clearing is cut into the meadow.
        NightGround.Meadow(ground, _ => 1);
        foreach ((Vector3 at, float size, uint[] colors) in _balloons) Balloon(air, at, size, colors);
        for (int i = 0; i < 7; i++) Scenery.Cloud(far, new Vector3(-26 + i * 8.6f, far.Between(2, 4.5f), 40), far.Between(1.4f, 2.4f), 0xffc8a8, 0.5f);
        NightGround.Woods(far, 15, 28, 50, Scenery.Blossom, Scenery.Meadow);
        NightGround.Mountains(far);
        return [ground, air, far];
    }

    private static void Balloon(ShapeBuilder b, Vector3 at, float size, uint[] colors)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Stretch(size).Group();
        Fair.Cloth(b, 14, colors, 0.22f, (0.34f, 1.25f), (0.95f, 2), (1.42f, 2.9f), (1.36f, 3.6f), (0.9f, 4.2f), (0, 4.45f));
        b.Paint(0x9a6a3c).At(0, 0.25f, 0).Box(0.62f, 0.5f, 0.62f, 0.05f, 1.1f, 1.1f);
        b.Paint(0xffd27a, 1.8f).At(0, 0.95f, 0).Ball(0.12f, 1);
        // Four ropes run from the basket's upper rim at 0.5 to 1.3, just past the cloth's lower
        // edge at 1.25, so that no gap shows.
        foreach (int x in Palette.Both)
            foreach (int z in Palette.Both) b.Paint(0x6c4a30).Tube(3, (0.28f * x, 0.5f, 0.28f * z, 0.02f), (0.26f * x, 1.3f, 0.26f * z, 0.02f));
    }
}

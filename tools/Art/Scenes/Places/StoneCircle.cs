/*
 * Sets six standing stones around a middle point, with two glowing rings on the grass, woods
 * behind, and stars and sparks in the air. The table of stones drives both Build and Lamps: each
 * entry gives a stone its place, height and sign, and a lamp of the same colour. Both ask At for
 * the place, so light and stone move together.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Old stones on a hill whose signs begin to glow when somebody is called to a battle.</summary>
internal sealed class StoneCircle : Place
{
    private static readonly Vector3 _middle = new(0, 0, 7.5f);

    /// <summary>
    /// Turn is in degrees from the far side. No stone stands between -56 and 56, which leaves the
    /// view through the middle open.
    /// </summary>
    private static readonly (float Turn, float High, uint Rune)[] _stones =
        [(-112, 3.2f, 0x6ad8ff), (-84, 4.4f, 0xb07aff), (-56, 4.9f, 0xff8ae0), (56, 5, 0x6ad8ff), (84, 4.3f, 0x6ad8ff), (112, 3.2f, 0xb07aff)];

    public override (uint Top, uint Bottom) Sky => (0x140C3C, 0x5A3C98);

    public override uint Evening => 0x342C6C;

    public override IReadOnlyList<Lamp> Lamps =>
        [new(_middle + new Vector3(0, 2.6f, 0), 9, 0x9A6CFF), .. _stones.Select(stone => new Lamp(At(stone.Turn, 6) + new Vector3(0, 1.8f, -0.9f), 3, stone.Rune))];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(131), stones = new(132), far = new(133);
        // The value is below zero between 2.8 and 4.4 from the middle: -0.8 at 3.6, but 0.6 at 5.
        // Both glowing rings lie inside that band.
        NightGround.Meadow(ground, p => MathF.Abs((p - new Vector2(_middle.X, _middle.Z)).Length() - 3.6f) - 0.8f);
        foreach ((float turn, float high, uint rune) in _stones) Stone(stones, turn, high, rune);
        stones.Paint(0xb898ff, 1.5f).At(_middle + new Vector3(0, 0.08f, 0)).Ring(2.5f, 0.09f, 40);
        stones.Paint(0x8a6cf0, 1.2f).At(_middle + new Vector3(0, 0.08f, 0)).Ring(1.7f, 0.05f, 40);
        NightGround.Woods(far, 17, 27, 70, Scenery.Dusk);
        for (int i = 0; i < 60; i++) far.Paint(0xe8e0ff, 1.8f).At(far.Between(-34, 34), far.Between(7, 23), 62).Ball(far.Between(0.07f, 0.2f), 0);
        for (int i = 0; i < 26; i++) far.Paint(far.Pick(0xb07affu, 0x6ad8ffu, 0xff8ae0u), 1.8f).At(far.Between(-9, 9), far.Between(0.6f, 6), far.Between(4, 12)).Ball(far.Between(0.03f, 0.07f), 0);
        return [ground, stones, far];
    }

    private static Vector3 At(float turn, float radius)
    {
        (float sin, float cos) = MathF.SinCos(turn * Angles.ToRadians);
        // The circle is pressed into an oval, wider than deep: turn 56 at radius 6 lands near x
        // 6.2, z 10.2.
        return _middle + new Vector3(sin * radius * 1.25f, 0, cos * radius * 0.8f);
    }

    private static void Stone(ShapeBuilder b, float turn, float high, uint rune)
    {
        using ShapeBuilder.GroupEnd _ = b.At(At(turn, 6)).Turn(b.Between(-3, 3), -turn * 0.25f, b.Between(-4, 4)).Group();
        b.Shade(0, 2, 0.6f);
        // The foot goes 0.2 into the ground, so a leaning stone shows no gap.
        b.Paint(0x8c88a8).At(0, high / 2 - 0.2f, 0).Box(1.5f, high, 0.9f, 0.16f, 0.78f, 0.8f);
        b.Paint(0x6f9a60).At(0, 0.05f, 0).Lathe(8, (1.15f, -0.1f), (0.9f, 0.12f), (0, 0.3f));
        b.NoShade();
        using ShapeBuilder.GroupEnd sign = b.At(0, high * 0.52f, -0.46f).Turn(5, 0, 0).Group();
        b.Paint(rune, 1.7f).Plate(0.05f, 0, (0, 0.62f), (-0.34f, 0.14f), (-0.22f, 0.06f), (0, 0.38f), (0.22f, 0.06f), (0.34f, 0.14f));
        b.At(0, -0.2f, 0).Box(0.12f, 0.7f, 0.05f, 0).At(0, -0.62f, 0).Turn(0, 0, 45).Box(0.2f, 0.2f, 0.05f, 0);
    }
}

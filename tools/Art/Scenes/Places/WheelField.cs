/*
 * Builds a lit fairground wheel beside three tents and a string of lights, on a meadow with woods
 * behind. Build prepares the ground and the fair and calls Wheel, which works in a space centred
 * on the hub, so the legs, rings, spokes and cabins are placed from there. The hub also places the
 * main lamp.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>The great wheel of the fair turns over its tents, late at night.</summary>
internal sealed class WheelField : Place
{
    private const float Radius = 5.6f;
    private const int Cabins = 12;

    private static readonly Vector3 _hub = new(5.6f, 6.6f, 15);
    /// <summary>
    /// Six colours for twelve cabins: those opposite each other match.
    /// </summary>
    private static readonly uint[] _colors = [0xff5c7a, 0xffc24a, 0x5ce0b0, 0x6aa8ff, 0xc07aff, 0xff8a4a];

    public override Vector3 LookAt => new(0, 4.4f, 5);

    public override float Lift => -1.6f;

    public override (uint Top, uint Bottom) Sky => (0x130A38, 0x6A2C8C);

    public override uint Evening => 0x30225E;

    public override IReadOnlyList<Lamp> Lamps =>
        [new(_hub with { Z = 12.5f }, 9, 0xFF7AC8), new(new Vector3(-7, 2.4f, 7.5f), 6, 0xFFB45A), new(new Vector3(10.5f, 2, 8), 6, 0xFFB45A)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(51), wheel = new(52), far = new(53);
        // Here p.Y is the depth z, and the value is below zero from 3.6 to 8.4.
        NightGround.Meadow(ground, p => MathF.Abs(p.Y - 6) - 2.4f);
        Wheel(wheel);
        Fair.Marquee(far, new Vector3(-9.4f, 0, 12), 1.9f, 0x8a3fd0, 0xffd890, 0.35f);
        Fair.Marquee(far, new Vector3(-3.4f, 0, 17), 1.9f, 0xd0407a, 0xffe9c8, 0.35f);
        Fair.Marquee(far, new Vector3(13.6f, 0, 13), 1.7f, 0x3f7fd0, 0xffe9c8, 0.35f);
        Fair.Lights(far, new Vector3(-13, 6, 9), new Vector3(-3, 6.6f, 10), 1, 13);
        NightGround.Woods(far, 21, 29, 50, Scenery.Dusk);
        return [ground, wheel, far];
    }

    private static void Wheel(ShapeBuilder b)
    {
        using ShapeBuilder.GroupEnd _ = b.At(_hub).Turn(0, -12, 0).Group();
        foreach (int side in Palette.Both)
        {
            // The legs go down by the height of the hub, so they reach the ground wherever it is
            // set.
            foreach (int leg in Palette.Both) b.Paint(0x7a5ac0).Tube(5, (0, 0, 0.7f * side, 0.16f), (2.9f * leg, -_hub.Y, 1.1f * side, 0.24f));
            // A ring is made lying flat, so it is turned by 90 to stand up.
            foreach (float far in (ReadOnlySpan<float>)[Radius, Radius * 0.62f])
                using (b.At(0, 0, 0.45f * side).Turn(90, 0, 0).Group()) b.Paint(0xb48af0, 0.25f).Ring(far, 0.09f, 48);
        }
        b.Paint(0xffd25a, 1.2f).Turn(90, 0, 0).Lathe(12, (0, -0.7f), (0.7f, -0.6f), (0.7f, 0.6f), (0, 0.7f));
        for (int i = 0; i < Cabins; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + 0.3f) * MathF.Tau / Cabins);
            b.Paint(0xa07ae0, 0.2f).Tube(4, (0, 0, 0, 0.06f), (sin * Radius, cos * Radius, 0, 0.06f));
            // The lamps start at two ninths of the spoke, because the first ninth, 0.62, lies
            // within the hub of radius 0.7.
            for (int lamp = 2; lamp < 9; lamp++) b.Paint(_colors[i % _colors.Length], 1.8f).At(sin * Radius * lamp / 9, cos * Radius * lamp / 9, -0.12f).Ball(0.09f, 0);
            // Four lamps to a section make 48 around the rim, 7.5 degrees apart.
            for (int lamp = 0; lamp < 4; lamp++)
            {
                (float x, float y) = MathF.SinCos((i + 0.3f + lamp / 4f) * MathF.Tau / Cabins);
                b.Paint(0xffe9b0, 1.8f).At(x * Radius, y * Radius, -0.6f).Ball(0.1f, 0);
            }
            using ShapeBuilder.GroupEnd cabin = b.At(sin * Radius, cos * Radius - 0.5f, 0).Group();
            // The cabin's group is moved but not turned with its spoke, so it hangs upright all
            // the way round.
            b.Paint(_colors[i % _colors.Length], 0.3f).Lathe(8, (0, -0.42f), (0.42f, -0.36f), (0.52f, 0), (0.44f, 0));
            b.Paint(0xffe2a0, 1).At(0, 0.14f, 0).Ball(0.16f, 1);
            Fair.Cloth(b, 8, [_colors[i % _colors.Length], 0xfff0d8], 0.2f, (0.62f, 0.36f), (0, 0.72f));
        }
    }
}

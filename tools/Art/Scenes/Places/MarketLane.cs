/*
 * Sets up a paved lane between two rows of booths, with lights and pennants strung across it and a
 * marquee and woods at its end. One table of booths feeds both the models and their lamps, so a
 * booth added there is lit as well.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Booths on both sides of a paved lane, when the evening sky still glows.</summary>
internal sealed class MarketLane : Place
{
    private static readonly (float X, float Z, float Turn, uint Cloth)[] _booths =
    [
        (-8.6f, 8, 30, 0xd8503c), (-6.4f, 13.4f, 26, 0x3f8fc0), (-4, 18.6f, 20, 0xe0a030),
        (8.9f, 8.6f, -30, 0x4f9a5c), (6.8f, 14, -26, 0xd8503c), (4.4f, 19, -20, 0x8a5fc0),
    ];

    public override Vector3 LookAt => new(0, 3.6f, 5);

    /// <summary>
    /// Below zero, so the viewer's eye is at 2.7 and looks up to 3.6, towards the strings of
    /// lights.
    /// </summary>
    public override float Lift => -0.9f;

    public override (uint Top, uint Bottom) Sky => (0x2A1B52, 0xD8683C);

    public override uint Evening => 0x4A3044;

    public override IReadOnlyList<Lamp> Lamps =>
        [.. _booths.Select(booth => new Lamp(new Vector3(booth.X, 1.9f, booth.Z - 1.3f), 6, 0xFFA04A)), new(new Vector3(0, 4.5f, 9), 7, 0xFF9A50)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(41), fair = new(42), far = new(43);
        NightGround.Meadow(ground, p => MathF.Abs(p.X) - 5.4f);
        foreach ((float x, float z, float turn, uint cloth) in _booths) Fair.Booth(fair, new Vector3(x, 0, z), turn, cloth, 0xffeccc);
        for (int row = 0; row < 4; row++)
        {
            // Rows draw in as the booths do: the poles stand 8.4 from the middle at z = 5.5 and
            // 5.1 at z = 19.3.
            float z = 5.5f + row * 4.6f, half = 8.4f - row * 1.1f, high = 6.3f;
            foreach (int side in Palette.Both) Fair.Pole(fair, new Vector3(half * side, 0, z), high);
            Fair.Lights(fair, new Vector3(-half, high, z), new Vector3(half, high, z), 1.1f, 15, 0xffd27a, 0xffb35a, 0xffe9b0);
            // Pennants hang 1.6 behind the poles and a little lower, clear of the lights.
            Fair.Pennants(fair, new Vector3(-half, high - 0.1f, z + 1.6f), new Vector3(half, high - 0.1f, z + 1.6f), 0.7f, 18, 0xe0584a, 0xffe6b8, 0xf0a83c);
        }
        Fair.Marquee(far, new Vector3(0.4f, 0, 28), 2.7f, 0xc8443c, 0xffe2b8, 0.25f);
        NightGround.Woods(far, 24, 30, 40, Scenery.Autumn, Scenery.Dusk);
        return [ground, fair, far];
    }
}

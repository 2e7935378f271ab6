/*
 * Builds a paved square with a row of six houses, a well, two lanterns, mountains and two strings
 * of coloured bulbs. Build lays the paving and walks the table of houses; House raises one of them
 * in its own space, with the front at z 0, and calls Window for the lit panes. The same table
 * gives Lamps a light before each house. String hangs its bulbs along the curve that Hang works
 * out.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>The square of a village in the evening, with lights strung over it: here one learns what there is to do.</summary>
internal sealed class VillageSquare : Place
{
    private static readonly (float X, float Z, float Wide, float High, uint Wall, uint Roof)[] _houses =
    [
        (-12.4f, 11, 5.4f, 7.6f, 0xd8c0a0, 0xb0503c), (-6.8f, 12, 5.2f, 8.2f, 0xe8d4b0, 0x4f6fb0), (-1.2f, 13.5f, 5.4f, 7.8f, 0xd0b894, 0xb0503c),
        (4.6f, 13, 5.4f, 8.6f, 0xe4ccb0, 0x5a8a5a), (10.2f, 12, 5.2f, 7.7f, 0xd8c0a0, 0xb0503c), (15.6f, 11, 5.4f, 8.2f, 0xe8d4b0, 0x4f6fb0),
    ];

    private static readonly uint[] _bulbs = [0xffc050, 0xff8a5a, 0x9ae07a, 0x7ac8ff];

    /// <summary>Low, because the notice board hides all but the roofs.</summary>
    public override Vector3 LookAt => new(0, 2.6f, 5);

    public override (uint Top, uint Bottom) Sky => (0x16285C, 0x9A6488);

    public override uint Evening => 0x34406C;

    /// <summary>
    /// The first two lights belong to the lanterns in Build, a little before them. Their places are
    /// written out in both spots, so move them together.
    /// </summary>
    public override IReadOnlyList<Lamp> Lamps =>
        [new(new Vector3(-3.6f, 2, 8.8f), 7, 0xFFB050), new(new Vector3(9.6f, 2, 5.6f), 7, 0xFFA850), .. _houses.Select(house => new Lamp(new Vector3(house.X, 5.4f, house.Z - 2), 6.5f, 0xFF9A48))];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(91), village = new(92), lights = new(93);
        for (int x = -20; x < 20; x++)
            for (int z = -6; z < 26; z++)
                ground.Paint(Palette.Rgb(0xb09a88) * (0.84f + 0.26f * Noise.Spot(x, z * 3))).Quad(Corner(x, z), Corner(x, z + 1), Corner(x + 1, z + 1), Corner(x + 1, z));
        foreach ((float x, float z, float wide, float high, uint wall, uint roof) in _houses) House(village, new Vector3(x, 0, z), wide, high, wall, roof);
        NightGround.Mountains(village);
        Well(village, new Vector3(-9, 0, 6.6f));
        foreach ((float x, float z) in new[] { (9.6f, 6.2f), (-3.6f, 9.6f) }) Scenery.Lantern(village, x, z, Valley.Engine.Color.FromRgb(0xffc46a));
        String(lights, new Vector3(-14, 8.4f, 7), new Vector3(0, 7.6f, 8));
        String(lights, new Vector3(0, 7.6f, 8), new Vector3(14, 8.4f, 7));
        return [ground, village, lights];

        // The shift depends only on the numbers of the corner, so the stones that meet there agree
        // on it. A fresh random draw for each stone would tear the paving open.
        static Vector3 Corner(int x, int z) => new(x + (Noise.Spot(x, z) - 0.5f) * 0.5f, 0, z + (Noise.Spot(z + 30, x) - 0.5f) * 0.5f);
    }

    private static void House(ShapeBuilder b, Vector3 at, float wide, float high, uint wall, uint roof)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Group();
        const float deep = 4;
        // Walls end at 0.66 of the height and the gable fills the rest: a house of 7.6 has its
        // eaves near 5.
        float half = wide / 2, eaves = high * 0.66f;
        b.Paint(wall).At(0, eaves / 2, deep / 2).Box(wide - 0.5f, eaves, deep, 0.03f);
        b.Paint(wall).Triangle(new Vector3(-half + 0.25f, eaves, 0), new Vector3(0, high, 0), new Vector3(half - 0.25f, eaves, 0));
        foreach (int side in Palette.Both)
            for (int i = 0; i < 5; i++)
            {
                // Share 0 is the lower edge, outside the wall and 0.28 below the eaves; share 1 is
                // the ridge, 0.12 above the gable. Five strips, each lighter than the one below,
                // climb between them.
                Vector3 At(float share, float z) => new(half * 1.12f * (1 - share) * side, eaves - 0.28f + (high + 0.4f - eaves) * share, z);
                b.Paint(Palette.Rgb(roof) * (0.88f + 0.05f * i)).Quad(At(i / 5f, -0.5f), At((i + 1) / 5f, -0.5f), At((i + 1) / 5f, deep), At(i / 5f, deep));
            }
        foreach (float x in new[] { -half + 0.3f, 0, half - 0.3f }) b.Paint(0x6a4630).At(x, eaves / 2, -0.03f).Box(0.18f, eaves, 0.12f, 0.01f);
        b.At(0, eaves, -0.03f).Box(wide - 0.4f, 0.2f, 0.14f, 0.01f);
        // Two floors with a window on each side of the middle post; the shares of the eaves keep
        // them in place when the height changes.
        foreach (float floor in new[] { 0.34f, 0.76f })
            foreach (int side in Palette.Both) Window(b, new Vector3(half * 0.48f * side, eaves * floor, -0.05f));
        Window(b, new Vector3(0, eaves + (high - eaves) * 0.36f, -0.05f));
        b.Paint(0x8a7a78).At(half * 0.5f, high, deep * 0.5f).Box(0.6f, 1.4f, 0.6f, 0.03f);
    }

    private static void Window(ShapeBuilder b, Vector3 at)
    {
        b.Paint(0x5a3a2a).At(at).Box(0.96f, 1.06f, 0.08f, 0.02f);
        // The pane is smaller than the frame and nearer the front, so 0.1 of wood shows around it.
        b.Paint(0xffc860, 1.2f).At(at + new Vector3(0, 0, -0.04f)).Box(0.76f, 0.86f, 0.04f, 0.01f);
        // The second At gives the full position again, since a place counts for one shape only.
        b.Paint(0x5a3a2a).At(at + new Vector3(0, 0, -0.08f)).Box(0.08f, 0.9f, 0.04f, 0).At(at + new Vector3(0, 0, -0.08f)).Box(0.8f, 0.08f, 0.04f, 0);
    }

    private static void Well(ShapeBuilder b, Vector3 at)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Stretch(1.3f).Group();
        // The outline goes up the outside, over the rim and down the inside to 0.2, which leaves
        // the well hollow.
        b.Paint(0xa8a4b0).Lathe(12, (1.05f, 0), (1, 0.8f), (0.74f, 0.8f), (0.74f, 0.2f), (0, 0.2f));
        foreach (int side in Palette.Both)
        {
            b.Paint(Palette.Wood).At(0.85f * side, 1.2f, 0).Box(0.16f, 2.2f, 0.16f, 0.02f);
            b.Paint(0xb0503c).Quad(new Vector3(-1.3f, 2, 0.9f * side), new Vector3(-1.3f, 2.8f, 0), new Vector3(1.3f, 2.8f, 0), new Vector3(1.3f, 2, 0.9f * side));
        }
        // The axle is made upright, so it is turned by 90 to reach from post to post.
        b.Paint(Palette.DarkWood).At(0, 1.7f, 0).Turn(0, 0, 90).Lathe(8, (0.12f, -0.9f), (0.12f, 0.9f));
    }

    private static void String(ShapeBuilder b, Vector3 from, Vector3 to)
    {
        const int bulbs = 15;
        // Both ends get a bulb, so there are 16 bulbs but 15 pieces of cord; the last bulb has no
        // next one.
        for (int i = 0; i <= bulbs; i++)
        {
            Vector3 at = Hang(i);
            b.Paint(_bulbs[i % _bulbs.Length], 1.6f).At(at - new Vector3(0, 0.2f, 0)).Ball(0.17f, 1);
            if (i < bulbs) b.Paint(0x2a2440).Tube(4, (at.X, at.Y, at.Z, 0.03f), (Hang(i + 1).X, Hang(i + 1).Y, Hang(i + 1).Z, 0.03f));
        }

        Vector3 Hang(int i)
        {
            float share = (float)i / bulbs;
            // The sag is 0 at both ends and 1 in the middle, however long the string is: a third
            // of the way along it is about 0.89.
            return Vector3.Lerp(from, to, share) - new Vector3(0, 4 * share * (1 - share), 0);
        }
    }
}

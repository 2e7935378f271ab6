/*
 * Raises a snowy slope with a winding path of slabs, marked by flags on one side and lanterns on
 * the other, below a row of distant peaks. PathAt says where the path runs for a given z, and On
 * gives the height of the snow at a point. Slabs, flags, lanterns, rocks and trees take their
 * places from these two, so a change to either moves them all together. Build fills three
 * builders, for the snow, the path and what lies farther off.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>A path with flags that leads up through the snow at dawn: each of them is a step that somebody has made.</summary>
internal sealed class Summit : Place
{
    private static readonly uint[] _cloth = [0xe04a48, 0xf4b83c, 0x3f8fe0, 0x4fb060, 0xa060d0];

    private static readonly float[] _flags = [0.4f, 3.2f, 6.2f, 9.6f, 13.4f, 17.6f, 22];

    public override (uint Top, uint Bottom) Sky => (0x2C2A6C, 0x9C5C90);

    public override uint Evening => 0x20244E;

    /// <summary>
    /// Only the first four lanterns give real light; the lamps take their places from the same list
    /// as the flags.
    /// </summary>
    public override IReadOnlyList<Lamp> Lamps => [.. _flags.Take(4).Select(z => new Lamp(Beside(z, 1) + new Vector3(-0.4f, 1.9f, -0.5f), 3, 0xE89040))];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder snow = new(91), path = new(92), far = new(93);
        for (int x = -22; x < 22; x++)
            for (int z = -8; z < 30; z++)
            {
                // Two triangles fill a square of the grid. Corners shared with a neighbour get the
                // same height from On, so the snow has no cracks.
                Face(x, z, x, z + 1, x + 1, z + 1);
                Face(x, z, x + 1, z + 1, x + 1, z);
            }
        for (int i = 0; i < 110; i++)
        {
            float z = i * 0.26f - 4, x = PathAt(z) + path.Between(-0.7f, 0.7f);
            Scenery.Slab(path, On(x, z) + new Vector3(0, 0.03f, 0), path.Between(0.5f, 0.8f), Palette.Rgb(path.Pick(0xa8a0b8u, 0x9890acu, 0xb8b0c4u)));
        }
        for (int i = 0; i < _flags.Length; i++)
        {
            // Seven flags share five cloths, so the last two take the first two colours again.
            Flag(path, Beside(_flags[i], -1), _cloth[i % _cloth.Length]);
            Vector3 light = Beside(_flags[i], 1);
            // Lantern takes no height, so the group lifts it to the snow.
            using (path.At(0, light.Y, 0).Group()) Scenery.Lantern(path, light.X, light.Z, Color.FromRgb(0xffc46a));
        }
        for (int i = 0; i < 26; i++)
        {
            float x = far.Between(-18, 18), z = far.Between(5, 26);
            // Whatever falls within 2.6 of the path is dropped, not moved, so fewer than 26 may
            // appear.
            if (MathF.Abs(x - PathAt(z)) < 2.6f) continue;
            if (i % 3 == 0) Scenery.Rock(far, On(x, z), far.Between(0.9f, 2), 0x8a86a8);
            else Spruce(far, On(x, z), far.Between(1.1f, 1.6f));
        }
        Peaks(far);
        return [snow, path, far];

        void Face(float ax, float az, float bx, float bz, float cx, float cz) =>
            snow.Paint(Palette.Rgb(snow.Pick(0xe4e8f8u, 0xd8def2u, 0xeef0fcu))).Triangle(On(ax, az), On(bx, bz), On(cx, cz));
    }

    /// <summary>
    /// At z 0 the path is at x -4.3, at z 10 near -1.2.
    /// </summary>
    private static float PathAt(float z) => -4.3f - 0.02f * z * z + 1.6f * MathF.Sin(z * 0.34f) + z * 0.55f;

    private static Vector3 On(float x, float z) => new(x, Noise.Smooth((z - 3) / 26) * 7 + 0.5f * Noise.At(new Vector2(x, z), 3, 2) * Noise.Smooth(z / 4), z);

    /// <summary>
    /// The height is taken after the step aside, so the foot meets the snow there and not at the
    /// path's level.
    /// </summary>
    private static Vector3 Beside(float z, int side) => On(PathAt(z) + 1.25f * side, z);

    private static void Flag(ShapeBuilder b, Vector3 at, uint cloth)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Group();
        b.Paint(Palette.Wood).Lathe(6, (0.09f, 0), (0.06f, 3));
        b.Paint(Palette.Gold).At(0, 3.05f, 0).Ball(0.13f, 1);
        b.Paint(cloth).At(0.06f, 2.5f, 0).Turn(0, 12, 0).Plate(0.04f, 0, (0, -0.44f), (1.25f, -0.3f), (0.9f, 0.02f), (1.3f, 0.34f), (0, 0.4f));
    }

    private static void Spruce(ShapeBuilder b, Vector3 at, float size)
    {
        Scenery.Spruce(b, at, size);
        for (int i = 0; i < 3; i++)
            b.Paint(0xeef2ff).At(at + new Vector3(0, (0.86f + i * 0.64f) * size, 0)).Stretch(size).Turn(0, i * 25, 0).Lathe(7, (0.76f - i * 0.2f, 0), (0.4f - i * 0.1f, 0.36f), (0, 0.8f));
    }

    private static void Peaks(ShapeBuilder b)
    {
        foreach ((float x, float wide, float high) in new[] { (-30f, 17f, 20f), (-9f, 15f, 17f), (12f, 19f, 25f), (34f, 17f, 19f), (52f, 16f, 22f), (-50f, 18f, 23f) })
        {
            b.Paint(0x6a68b0, 0.3f).At(x, 0, 58).Turn(0, x * 7, 0).Lathe(7, (wide, -2), (wide * 0.5f, high * 0.5f), (wide * 0.25f, high * 0.76f));
            // The cap shares place, turn and seven sides with the rock. It starts at 0.72 of the
            // height and the rock ends at 0.76, so they overlap: 18 and 19 for a peak of 25.
            b.Paint(0xffe4e8, 0.5f).At(x, 0, 58).Turn(0, x * 7, 0).Lathe(7, (wide * 0.28f, high * 0.72f), (0, high));
        }
    }
}

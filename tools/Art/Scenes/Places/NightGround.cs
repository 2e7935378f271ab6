/*
 * Supplies the outdoor scenery that places share, each piece added to a builder the caller passes
 * in. Meadow is shaped by the caller's path function, which decides both the colour of the ground
 * and what grows or lies on it. The ground, its plants and the woods take their height from
 * HeightAt, so a thing set elsewhere on the meadow should ask it too, or it may float or sink
 * behind z = 11, where the hills begin.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>What most places of the valley have in common: a meadow, woods behind it, mountains far away.</summary>
internal static class NightGround
{
    private const int HalfWidth = 26, Near = -8, Far = 30;

    /// <param name="path">The way to trodden ground; below 0 lies on it.</param>
    public static void Meadow(ShapeBuilder b, Func<Vector2, float> path)
    {
        for (int x = -HalfWidth; x < HalfWidth; x++)
            for (int z = Near; z < Far; z++)
            {
                Face(x, z, x, z + 1, x + 1, z + 1);
                Face(x, z, x + 1, z + 1, x + 1, z);
            }
        for (int i = 0; i < 260; i++)
        {
            float x = b.Between(-13, 13), z = b.Between(-4, 12), way = path(new Vector2(x, z));
            // On the path every second try lays a slab and the others nothing; from 0 to 0.4
            // beside it the ground stays bare.
            if (way < 0 && i % 2 == 0) Scenery.Slab(b, new Vector3(x, 0.02f, z), b.Between(0.35f, 0.7f), Palette.Rgb(b.Pick(0xd8c298u, 0xc8b088u, 0xe2d0a8u)));
            if (way < 0.4f) continue;
            if (i % 6 == 0) Scenery.Flower(b, new Vector3(x, HeightAt(x, z), z), b.Pick(0xffffffu, 0xf49ab8u, 0xffe07au));
            else Scenery.Tuft(b, new Vector3(x, HeightAt(x, z), z), 0xa6dc58, 0x5fa83c);
        }

        void Face(float ax, float az, float bx, float bz, float cx, float cz)
        {
            float x = (ax + bx + cx) / 3, z = (az + bz + cz) / 3, tone = 0.92f + Noise.Spot(x * 3, z * 3) * 0.16f;
            // Noise frays the path's edge: at 0.2 beside it, a noise of 0.2 gives -0.1 and the
            // ground is still trodden.
            uint color = path(new Vector2(x, z)) + Noise.At(new Vector2(x, z), 1.5f) - 0.5f < 0 ? 0xc4a06au : Noise.At(new Vector2(x, z), 4) > 0.5f ? 0x6bb548u : 0x569f40u;
            b.Paint(Palette.Rgb(color) * tone).Triangle(Corner(ax, az), Corner(bx, bz), Corner(cx, cz));
        }

        // The shift depends on the grid point alone, so neighbouring triangles get the same corner
        // and no cracks open.
        static Vector3 Corner(float x, float z) =>
            new(x + (Noise.Spot(x, z) - 0.5f) * 0.5f, HeightAt(x, z), z + (Noise.Spot(z + 40, x) - 0.5f) * 0.5f);
    }

    /// <summary>Flat where one stands, hilly behind.</summary>
    public static float HeightAt(float x, float z) => Noise.Smooth((z - 11) / 14) * (0.6f + 2.4f * Noise.At(new Vector2(x, z), 7, 3));

    public static void Woods(ShapeBuilder b, float from, float to, int count, params uint[][] leaves)
    {
        if (leaves.Length == 0) leaves = [Scenery.Meadow, Scenery.Blossom, Scenery.Meadow, Scenery.Dusk];
        for (int i = 0; i < count; i++)
        {
            // Even steps with a small shift leave no wide gaps: 40 trees stand about 1.1 apart.
            float x = -22 + 44f * i / count + b.Between(-0.6f, 0.6f), z = b.Between(from, to);
            Vector3 at = new(x, HeightAt(x, z), z);
            if (i % 5 < 2) Scenery.Spruce(b, at, b.Between(1.2f, 1.8f));
            else Scenery.RoundTree(b, at, b.Between(1, 1.5f), leaves[i % leaves.Length]);
        }
    }

    public static void Mountains(ShapeBuilder b)
    {
        for (int i = 0; i < 9; i++)
        {
            float x = -48 + i * 12 + b.Between(-3, 3), high = b.Between(13, 20), wide = b.Between(11, 16);
            b.Paint(Vector3.Lerp(Palette.Rgb(0x5f8ed8), Palette.Rgb(0x7aa4e4), b.Between(0, 1)), 0.35f).At(x, 0, 60).Turn(0, x * 7, 0)
                .Lathe(7, (wide, -2), (wide * 0.5f, high * 0.55f), (wide * 0.24f, high * 0.8f));
            // The snow starts just below the open top of the rock and closes it; the same turn
            // lines up their seven sides.
            b.Paint(0xeaf6ff, 0.5f).At(x, 0, 60).Turn(0, x * 7, 0).Lathe(7, (wide * 0.26f, high * 0.78f), (0, high));
        }
    }
}

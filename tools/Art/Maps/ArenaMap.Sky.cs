using System.Numerics;

namespace Valley.Art;

/// <summary>What floats around the island and lies below it.</summary>
public sealed partial class ArenaMap
{
    /// <summary>Small gardens that have come off the island.</summary>
    private void FloatIslets(int s)
    {
        foreach ((float x, float y, float z, float size) in (ReadOnlySpan<(float, float, float, float)>)
            [(25.4f, -2.4f, 5.6f, 1.5f), (24.6f, -3.4f, -5.8f, 1.15f), (30.5f, -4, 0.4f, 1.9f), (14, -3.2f, 16.5f, 1.4f), (4.5f, -4.2f, 18.5f, 1.1f), (17, -3, -15.5f, 1.2f)])
        {
            if (z * s < -10) continue; // Nobody looks there.
            Vector3 at = new(x * s, y, z * s);
            ShapeBuilder b = _pieces.At(at.X, at.Z);
            b.Shade(at.Y - 2.2f * size, 2.4f * size, 0.45f).Paint(0x745070).At(at).Stretch(size)
                .Lathe(7, (0, -2.3f), (0.42f, -1.5f), (0.95f, -0.6f), (1.3f, -0.05f), (1.2f, 0.1f));
            b.NoShade().Paint(0x5b6c4c).At(at).Stretch(size).Lathe(7, (1.32f, -0.04f), (1.22f, 0.14f), (0, 0.2f));
            Scenery.RoundTree(b, at + new Vector3(-0.3f, 0.15f, 0.1f) * size, 0.75f * size, z > 0 ? Scenery.Blossom : Scenery.Dusk);
        }
    }

    /// <summary>
    /// A sea of clouds far below, from violet to where the sun sinks into it. Everybody looks at the island from the same
    /// side, so that it always hides the same part.
    /// </summary>
    private void SpreadDepths()
    {
        const int far = 52, step = 4;
        // In the views of the fight and of the whole island.
        const float behind = 15, farBehind = 23;
        for (int x = -far; x < far; x += step)
            for (int z = 0; z < far; z += step)
            {
                Vector2 middle = new(x + step / 2, z + step / 2);
                if (Rim(middle - new Vector2(0, behind)) < -3.5f && Rim(middle - new Vector2(0, farBehind)) < -3.5f) continue;
                float bright = Noise.Smooth(Noise.At(middle, 9, 5) * 1.2f - 0.25f - middle.X / 70);
                _depths.At(middle).Paint(Vector3.Lerp(Palette.Rgb(0x4a3478), Palette.Rgb(0xff8a5c), bright), 0.25f)
                    .Quad(Deep(x, z), Deep(x, z + step), Deep(x + step, z + step), Deep(x + step, z));
            }

        static Vector3 Deep(float x, float z) => new(x + 2 * Noise.Spot(x, z), -17 + 4 * Noise.At(new Vector2(x, z), 7, 9), z + 2 * Noise.Spot(z, x));
    }

    /// <summary>A close ring of clouds hides where the rock ends, looser ones drift around it.</summary>
    private void DriftClouds()
    {
        for (int i = 0; i < 420; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.39996f);
            float far = 16 + 28 * MathF.Sqrt(i / 420f);
            Vector2 p = new(cos * far * 1.25f, sin * far * 0.95f);
            float rim = Rim(p);
            if (rim is > 2.6f and < 5.5f && i % 3 != 1 || (rim > 5.5f && i % 4 == 0)) Cloud(new Vector3(p.X, -6.5f + Between(-1.2f, 1.2f), p.Y), Between(1.4f, 2.5f));
        }
        // The near ones lap at the edge: whoever looks over the whole island sees how high it floats, and not its ragged foot.
        for (int i = 0; i < 34; i++)
        {
            Vector2 p = new((i - 16.5f) * 1.7f, -8);
            while (Rim(p) < 2.3f + i % 3 * 0.9f) p.Y -= 0.3f;
            if (i % 5 != 2) Cloud(new Vector3(p.X, -3.4f - i % 3 * 0.8f, p.Y), Between(1, 1.7f));
        }
    }

    private void Cloud(Vector3 at, float size) => Scenery.Cloud(_pieces.At(at.X, at.Z), at, size, 0xc87a74, 0);
}

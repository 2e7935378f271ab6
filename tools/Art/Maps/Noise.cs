/*
 * Turns a place into a repeatable number from 0 to 1: Spot hashes grid points, and At blends the
 * four around a place with weights eased by Smooth.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Smooth random hills of height 0 to 1, the same on every machine.</summary>
public static class Noise
{
    public static float Spot(float x, float z)
    {
        // Places that round to the same eighth share one value, so tiny differences in a
        // coordinate rarely matter.
        uint hash = (uint)((int)MathF.Round(x * 8) * 374761393 + (int)MathF.Round(z * 8) * 668265263);
        hash = (hash ^ hash >> 13) * 1274126177;
        return ((hash ^ hash >> 16) & 0xffff) / 65535f;
    }

    public static float At(Vector2 p, float scale, float shift = 0)
    {
        p = p / scale + new Vector2(shift, shift * 1.7f);
        float x = MathF.Floor(p.X), z = MathF.Floor(p.Y), u = Smooth(p.X - x), v = Smooth(p.Y - z);
        return float.Lerp(float.Lerp(Spot(x, z), Spot(x + 1, z), u), float.Lerp(Spot(x, z + 1), Spot(x + 1, z + 1), u), v);
    }

    public static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }
}

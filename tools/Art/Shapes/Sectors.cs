using System.Numerics;

namespace Valley.Art;

/// <summary>Flat pieces of rings, of which round floors are made. Angles run from z towards x.</summary>
public static class Sectors
{
    /// <summary>Longer pieces are bent at their edges.</summary>
    private const float Longest = MathF.Tau / 24;

    public static Vector3 On(float radius, float angle, float height) => new(MathF.Sin(angle) * radius, height, MathF.Cos(angle) * radius);

    public static void Lay(ShapeBuilder b, float from, float to, float start, float end, float height)
    {
        int steps = Math.Max(1, (int)MathF.Ceiling((end - start) / Longest - 0.01f));
        for (int i = 0; i < steps; i++)
        {
            float one = float.Lerp(start, end, (float)i / steps), other = float.Lerp(start, end, (i + 1f) / steps);
            b.Quad(On(from, one, height), On(to, one, height), On(to, other, height), On(from, other, height));
        }
    }
}

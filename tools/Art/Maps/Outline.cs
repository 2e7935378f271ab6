/*
 * Measures how far a place lies from the edge of a shape, so that callers can shift, compare and
 * combine shapes as plain numbers.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Ways to simple outlines; below 0 inside.</summary>
public static class Outline
{
    public static float Disc(Vector2 p, Vector2 middle, float radius) => Vector2.Distance(p, middle) - radius;

    public static float Box(Vector2 p, float x, float z, float halfWidth, float halfHeight, float round = 0)
    {
        Vector2 q = Vector2.Abs(p - new Vector2(x, z)) - new Vector2(halfWidth - round, halfHeight - round);
        // Outside only the first term counts, inside only the second: with half sizes 2 and 1 and
        // no rounding, (3, 0) gives 1 and the middle -1.
        return Vector2.Max(q, default).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - round;
    }

    /// <summary>What lies in both of two shapes, without the sharp corners where their edges meet.</summary>
    public static float RoundedMax(float one, float other, float round)
    {
        float near = MathF.Max(0, 1 - MathF.Abs(one - other) / round);
        return MathF.Max(one, other) + near * near * round / 4;
    }

    public static float Path(Vector2 p, float halfWidth, params ReadOnlySpan<Vector2> points)
    {
        // With fewer than two points this huge value stays, so everything is outside. Neighbouring
        // points must differ, or the division gives NaN.
        float nearest = float.MaxValue;
        for (int i = 0; i + 1 < points.Length; i++)
        {
            Vector2 along = points[i + 1] - points[i];
            float t = Math.Clamp(Vector2.Dot(p - points[i], along) / along.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.Distance(p, points[i] + along * t));
        }
        return nearest - halfWidth;
    }
}

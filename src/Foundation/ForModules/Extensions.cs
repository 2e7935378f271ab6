using System.Numerics;

namespace Valley.Foundation;

/// <summary>Comparisons with a tolerance; a difference of just the tolerance is too much.</summary>
public static class Extensions
{
    public static bool AlmostEquals(this Vector3 target, Vector3 second, float sqrMagnitudePrecision) =>
        Vector3.DistanceSquared(target, second) < sqrMagnitudePrecision;

    public static bool AlmostEquals(this Vector2 target, Vector2 second, float sqrMagnitudePrecision) =>
        Vector2.DistanceSquared(target, second) < sqrMagnitudePrecision;

    /// <param name="maxAngle">In degrees.</param>
    public static bool AlmostEquals(this Quaternion target, Quaternion second, float maxAngle)
    {
        float cosine = Math.Min(1, Math.Abs(Quaternion.Dot(target, second)));
        return float.RadiansToDegrees(2 * MathF.Acos(cosine)) < maxAngle;
    }

    public static bool AlmostEquals(this float target, float second, float floatDiff) => Math.Abs(target - second) < floatDiff;
}

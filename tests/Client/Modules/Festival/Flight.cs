/*
 * Puts vector and quaternion operators, properties and static methods to use in three independent
 * calculations, each depending on its arguments alone.
 */
using System.Numerics;
using Valley.Engine;

namespace Festival;

/// <summary>How lanterns fly: all that vectors and turns can do.</summary>
public static class Flight
{
    public static Vector3 Rise(Vector3 from, Vector3 wind, float seconds)
    {
        Vector3 way = Vector3.Normalize(wind + Vector3.One * 0.5f) * seconds;
        // Zero seconds give a zero way. A wind of -0.5 on each axis normalizes to NaN, which is
        // unequal to itself, so the second test also returns from.
        if (way == Vector3.Zero || way.Length() != MathF.Sqrt(way.LengthSquared())) return from;
        return from + new Vector3(way.X, way.Y + Vector3.Distance(from, wind), -way.Z / 2);
    }

    public static Vector3 Turn(Vector3 place, float degrees)
    {
        Quaternion turn = Angles.FromEuler(new Vector3(0, degrees, 0)) * Quaternion.Identity;
        return Vector3.Transform(place, turn) + Vector3.Cross(Vector3.UnitX, place) * Quaternion.Dot(turn, turn);
    }

    public static Vector3 Lift(Vector2 shore)
    {
        // A shore of (0, 0) gives (1, 2), then (2, 2), and in the end (-7, -7).
        Vector2 middle = (shore + new Vector2(2, 4)) / 2;
        middle.X += 1;
        return (-middle * 3 - Vector2.One).AsVector3();
    }
}

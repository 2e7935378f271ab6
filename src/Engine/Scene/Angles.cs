using System.Numerics;

namespace Valley.Engine;

/// <summary>Angles in degrees. A positive turn about up takes forward to right, one about z takes right to up.</summary>
public static class Angles
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    /// <summary>For what is rounded to a whole degree: the battle must be told the same one on every machine.</summary>
    public static double InDegrees(double radians) => radians * (180 / Math.PI);

    public static Quaternion FromEuler(Vector3 degrees)
    {
        Vector3 half = degrees * ToRadians;
        return Quaternion.CreateFromAxisAngle(Vector3.UnitY, half.Y)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, half.X)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, half.Z);
    }

    /// <summary>The same turn as degrees from 0 to 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        float sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float x = MathF.Asin(sinX), y, z;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Wrap(x * ToDegrees), Wrap(y * ToDegrees), Wrap(z * ToDegrees));
    }

    /// <summary>Brings an angle into 0 to 360.</summary>
    public static float Wrap(float degrees)
    {
        float wrapped = degrees % 360;
        return wrapped < 0 ? wrapped + 360 : wrapped;
    }

    /// <summary>The turn that makes forward point along a direction, with the head up.</summary>
    public static Quaternion LookAlong(Vector3 forward) => LookAlong(forward, Vector3.UnitY);

    public static Quaternion LookAlong(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-12f) return Quaternion.Identity;
        Vector3 z = Vector3.Normalize(forward);
        Vector3 x = Vector3.Cross(up, z);
        x = x.LengthSquared() < 1e-12f ? Vector3.UnitX : Vector3.Normalize(x);
        Vector3 y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    public static float Between(Vector3 from, Vector3 to)
    {
        float lengths = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / lengths, -1, 1)) * ToDegrees;
    }

    /// <summary>How far one turn is from another.</summary>
    public static float Between(Quaternion from, Quaternion to) =>
        2 * MathF.Acos(Math.Min(MathF.Abs(Quaternion.Dot(from, to)), 1)) * ToDegrees;

    /// <summary>-180 to 180, positive when the way from one to the other is a positive turn about the axis.</summary>
    public static float SignedBetween(Vector3 from, Vector3 to, Vector3 axis) =>
        Between(from, to) * (Vector3.Dot(axis, Vector3.Cross(from, to)) < 0 ? -1 : 1);

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float distance)
    {
        Vector3 way = to - from;
        float length = way.Length();
        return length <= distance || length == 0 ? to : from + way / length * distance;
    }
}

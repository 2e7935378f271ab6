/*
 * Holds a rotation as four whole numbers in thousandths. AngleAxis builds one from an angle and an
 * axis, and the * operator applies it to a vector, as ElementItemData.Forward does. The operator
 * divides by 1000 because it relies on a length of 1000, which AngleAxis provides up to rounding
 * and the constructor doesn't check.
 */
namespace Valley.Battle;

/// <summary>A rotation of length 1000; w = 1000 turns nothing.</summary>
public struct SQuaternion : IEquatable<SQuaternion>
{
    public int w;
    public int x;
    public int y;
    public int z;

    public SQuaternion(int x, int y, int z, int w)
    {
        this.w = w;
        this.x = x;
        this.y = y;
        this.z = z;
    }

    /// <summary>A positive angle about <see cref="SVector3.up"/> turns forward to the right.</summary>
    public static SQuaternion AngleAxis(int nAngle, SVector3 sAxis)
    {
        // Whole division drops an odd unit: 45 gives 22, the same rotation as 44.
        int half = nAngle / 2;
        int sin = CMath.Sin(half);
        int x = sin * sAxis.x;
        int y = sin * sAxis.y;
        int z = sin * sAxis.z;
        // Sine times an axis of length 1000 is in millionths, so the cosine is raised to match.
        int w = CMath.Cos(half) * 1000;
        int length = CMath.Sqrt((long)x * x + (long)y * y + (long)z * z + (long)w * w);
        return new(
            (int)CMath.Div(x * 1000L, length),
            (int)CMath.Div(y * 1000L, length),
            (int)CMath.Div(z * 1000L, length),
            (int)CMath.Div(w * 1000L, length));
    }

    public static SVector3 operator *(SQuaternion rotation, SVector3 point)
    {
        SVector3 axis = new(rotation.x, rotation.y, rotation.z);
        // Scaled down before the second Cross, which returns SVector3.one once a component leaves
        // the int range.
        SVector3 across = SVector3.Cross(axis, point) / 1000;
        SVector3 back = SVector3.Cross(axis, across);
        return point + across * (2 * rotation.w) / 1000 + back / 1000 * 2;
    }

    /// <summary>
    /// Compares the stored numbers, so a rotation and its negation are unequal though they turn
    /// alike.
    /// </summary>
    public static bool operator ==(SQuaternion a, SQuaternion b) => a.w == b.w && a.x == b.x && a.y == b.y && a.z == b.z;

    public static bool operator !=(SQuaternion a, SQuaternion b) => !(a == b);

    public readonly bool Equals(SQuaternion other) => this == other;

    public override readonly bool Equals(object? obj) => obj is SQuaternion other && this == other;

    public override readonly int GetHashCode() => w ^ x ^ y ^ z;

    public override readonly string ToString() => $"{w},{x}, {y}, {z}";
}

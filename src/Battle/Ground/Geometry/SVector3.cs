using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// A position or an extent in millimetres (x right, y up, z forward), or a direction of length 1000.
/// Views convert it; the battle itself never sees a fraction.
/// </summary>
public partial struct SVector3 : IEquatable<SVector3>
{
    public static readonly SVector3 zero = new(0, 0, 0);
    public static readonly SVector3 one = new(1000, 1000, 1000);
    public static readonly SVector3 back = new(0, 0, -1000);
    public static readonly SVector3 down = new(0, -1000, 0);
    public static readonly SVector3 forward = new(0, 0, 1000);
    public static readonly SVector3 left = new(-1000, 0, 0);
    public static readonly SVector3 right = new(1000, 0, 0);
    public static readonly SVector3 up = new(0, 1000, 0);

    public int x;
    public int y;
    public int z;

    public SVector3(int x, int y, int z)
    {
        this.x = x;
        this.y = y;
        this.z = z;
    }

    public readonly long sqrMagnitude => (long)x * x + (long)y * y + (long)z * z;

    public readonly int magnitude => CMath.Sqrt(sqrMagnitude);

    public readonly long sqrMagnitudeXz => (long)x * x + (long)z * z;

    public readonly int magnitudeXz => CMath.Sqrt(sqrMagnitudeXz);

    /// <summary>The same direction with length 1000.</summary>
    public readonly SVector3 normalized => OfLength1000(magnitude);

    /// <summary>The direction on the ground with length 1000.</summary>
    public readonly SVector3 normalizedXz => new SVector3(x, 0, z).OfLength1000(magnitudeXz);

    public static SVector3 operator +(SVector3 a, SVector3 b) => new(a.x + b.x, a.y + b.y, a.z + b.z);

    public static SVector3 operator -(SVector3 a, SVector3 b) => new(a.x - b.x, a.y - b.y, a.z - b.z);

    public static SVector3 operator -(SVector3 a) => new(-a.x, -a.y, -a.z);

    public static SVector3 operator *(SVector3 a, int n) => new(a.x * n, a.y * n, a.z * n);

    public static SVector3 operator *(int n, SVector3 a) => a * n;

    /// <summary>Division by 0 leaves the vector as it is, unlike that of a number.</summary>
    public static SVector3 operator /(SVector3 a, int n) =>
        n == 0 ? a : new(CMath.Div(a.x, n), CMath.Div(a.y, n), CMath.Div(a.z, n));

    public static bool operator ==(SVector3 a, SVector3 b) => a.x == b.x && a.y == b.y && a.z == b.z;

    public static bool operator !=(SVector3 a, SVector3 b) => !(a == b);

    public static bool EqualsXz(SVector3 a, SVector3 b) => a.x == b.x && a.z == b.z;

    public static long Dot(SVector3 a, SVector3 b) => (long)a.x * b.x + (long)a.y * b.y + (long)a.z * b.z;

    /// <summary>Not scaled down: two directions of length 1000 give a vector of up to 1000000.</summary>
    public static SVector3 Cross(SVector3 a, SVector3 b)
    {
        long x = (long)a.y * b.z - (long)a.z * b.y;
        long y = (long)a.z * b.x - (long)a.x * b.z;
        long z = (long)a.x * b.y - (long)a.y * b.x;
        if (CMath.IsOverstepInt(x) || CMath.IsOverstepInt(y) || CMath.IsOverstepInt(z))
        {
            Log.Error("数值越界，超Int");
            return one;
        }
        return new((int)x, (int)y, (int)z);
    }

    /// <summary>Whole degrees, 0 to 180.</summary>
    public static int Angle(SVector3 from, SVector3 to)
    {
        if (from == zero || to == zero)
        {
            return 0;
        }
        return CMath.ACos((int)CMath.Div(Dot(from, to) * 1000, (long)from.magnitude * to.magnitude));
    }

    /// <summary>Negative when the turn goes against the axis.</summary>
    public static int SignedAngle(SVector3 from, SVector3 to, SVector3 axis)
    {
        int angle = Angle(from, to);
        return Dot(axis, Cross(from, to)) < 0 ? -angle : angle;
    }

    /// <summary>The same direction on the ground with another length.</summary>
    public readonly SVector3 ScaleXz(int length)
    {
        int old = magnitudeXz;
        return new((int)CMath.Div((long)x * length, old), 0, (int)CMath.Div((long)z * length, old));
    }

    public void NormalizeXz() => this = normalizedXz;

    public readonly bool Equals(SVector3 other) => this == other;

    public override readonly bool Equals(object? obj) => obj is SVector3 other && this == other;

    public override readonly int GetHashCode() => x ^ y ^ z;

    public override readonly string ToString() => $"{x}, {y}, {z}";

    private readonly SVector3 OfLength1000(int length) => new(
        (int)CMath.Div(x * 1000L, length),
        (int)CMath.Div(y * 1000L, length),
        (int)CMath.Div(z * 1000L, length));
}

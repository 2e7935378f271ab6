namespace Valley.Battle;

/// <summary>Moving and turning one vector toward another.</summary>
public partial struct SVector3
{
    public const int epsilon = 0;
    public const int k1OverSqrt2 = 707;

    /// <summary>The rotation that <see cref="Matrix3x3MultiplySVector3"/> applies, column by column.</summary>
    public static readonly int[] matrix3x3 = new int[9];

    /// <summary>
    /// Turns a point about another on the ground. A positive angle turns forward to the left: the other way round
    /// than <see cref="SQuaternion.AngleAxis"/>.
    /// </summary>
    public static SVector3 RotateAroundPoint(SVector3 @ref, SVector3 origin, int angle)
    {
        int dx = origin.x - @ref.x;
        int dz = origin.z - @ref.z;
        int cos = CMath.Cos(angle);
        int sin = CMath.Sin(angle);
        return new(@ref.x + (cos * dx - sin * dz) / 1000, 0, @ref.z + (sin * dx + cos * dz) / 1000);
    }

    public static int ClampedMove(int lhs, int rhs, int delta) => rhs - lhs > 0
        ? lhs + CMath.Min(rhs - lhs, delta)
        : lhs - CMath.Min(lhs - rhs, delta);

    public static SVector3 MoveTowards(SVector3 from, SVector3 dest, int clampedDistance)
    {
        SVector3 way = dest - from;
        if (way.sqrMagnitude <= clampedDistance * clampedDistance)
        {
            return dest;
        }
        int length = way.magnitude;
        if (length <= epsilon)
        {
            return from;
        }
        return from + new SVector3(
            (int)CMath.Div((long)way.x * clampedDistance, length),
            (int)CMath.Div((long)way.y * clampedDistance, length),
            (int)CMath.Div((long)way.z * clampedDistance, length));
    }

    /// <summary>Turns by at most angleMove degrees and changes the length by at most magnitudeMove.</summary>
    public static SVector3 RotateTowards(SVector3 from, SVector3 dest, int angleMove, int magnitudeMove)
    {
        int fromLength = from.magnitude;
        int destLength = dest.magnitude;
        if (fromLength <= epsilon || destLength <= epsilon)
        {
            return MoveTowards(from, dest, magnitudeMove);
        }
        SVector3 start = from * 1000 / fromLength;
        SVector3 end = dest * 1000 / destLength;
        long cosine = Dot(start, end);
        if (cosine >= 1000000 - epsilon)
        {
            return MoveTowards(from, dest, magnitudeMove);
        }
        if (cosine > epsilon - 1000000)
        {
            // The matrix turns the other way round than a quaternion, hence end before start.
            SVector3 axis = Cross(end, start).normalized;
            SetMatrix3x3(axis, CMath.Min(CMath.ACos((int)(cosine / 1000)), angleMove));
        }
        else
        {
            SetMatrix3x3(OrthoNormalVectorFast(start), angleMove);
        }
        return Matrix3x3MultiplySVector3(start) * ClampedMove(fromLength, destLength, magnitudeMove) / 1000;
    }

    /// <summary>A direction at a right angle to n.</summary>
    public static SVector3 OrthoNormalVectorFast(SVector3 n)
    {
        if (CMath.Abs(n.z) > k1OverSqrt2)
        {
            int lengthYz = CMath.Sqrt((long)n.y * n.y + (long)n.z * n.z);
            return new(0, CMath.Div(n.z * -1000, lengthYz), CMath.Div(n.y * 1000, lengthYz));
        }
        int lengthXy = CMath.Sqrt((long)n.x * n.x + (long)n.y * n.y);
        return new(CMath.Div(n.y * -1000, lengthXy), CMath.Div(n.x * 1000, lengthXy), 0);
    }

    public static int GetMatrix3x3(int row, int column) => matrix3x3[row + 3 * column];

    public static void SetMatrix3x3(int row, int column, int value) => matrix3x3[row + 3 * column] = value;

    public static void SetMatrix3x3(SVector3 axis, int angle)
    {
        int sin = CMath.Sin(angle);
        int cos = CMath.Cos(angle);
        int rest = 1000 - cos;
        int xy = rest * (axis.y * axis.x / 1000) / 1000;
        int xz = rest * (axis.x * axis.z / 1000) / 1000;
        int yz = rest * (axis.y * axis.z / 1000) / 1000;
        int sinX = sin * axis.x / 1000;
        int sinY = sin * axis.y / 1000;
        int sinZ = sin * axis.z / 1000;
        SetMatrix3x3(0, 0, rest * (axis.x * axis.x / 1000) / 1000 + cos);
        SetMatrix3x3(1, 0, xy - sinZ);
        SetMatrix3x3(2, 0, xz + sinY);
        SetMatrix3x3(0, 1, xy + sinZ);
        SetMatrix3x3(1, 1, rest * (axis.y * axis.y / 1000) / 1000 + cos);
        SetMatrix3x3(2, 1, yz - sinX);
        SetMatrix3x3(0, 2, xz - sinY);
        SetMatrix3x3(1, 2, yz + sinX);
        SetMatrix3x3(2, 2, rest * (axis.z * axis.z / 1000) / 1000 + cos);
    }

    /// <summary>Each product is divided on its own: the battle counts on these bits.</summary>
    public static SVector3 Matrix3x3MultiplySVector3(SVector3 v) => new(MatrixRow(0, v), MatrixRow(1, v), MatrixRow(2, v));

    private static int MatrixRow(int row, SVector3 v) =>
        GetMatrix3x3(row, 0) * v.x / 1000 + GetMatrix3x3(row, 1) * v.y / 1000 + GetMatrix3x3(row, 2) * v.z / 1000;
}

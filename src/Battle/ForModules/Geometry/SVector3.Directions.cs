/*
 * Adds direction helpers to SVector3 and an interpolation that stops at its ends.
 */
namespace Valley.Battle;

public partial struct SVector3
{
    /// <summary>Whether two directions on the ground are less than 6 degrees apart.</summary>
    public static bool ApproximatelyXZ(SVector3 a, SVector3 b) => Angle(new(a.x, 0, a.z), new(b.x, 0, b.z)) < 6;

    /// <summary>
    /// Points from a to b.
    /// </summary>
    public static SVector3 GetNormalizeDir(SVector3 a, SVector3 b) => (b - a).normalized;

    public static SVector3 GetNormalizeDirXz(SVector3 a, SVector3 b) => new SVector3(b.x - a.x, 0, b.z - a.z).normalized;

    /// <summary>Interpolates by thousandths.</summary>
    public static SVector3 Lerp(SVector3 from, SVector3 dest, int t)
    {
        // Returning the ends themselves keeps them free of rounding.
        if (t <= 0)
        {
            return from;
        }
        return t >= 1000 ? dest : (from * (1000 - t) + dest * t) / 1000;
    }

    /// <summary>
    /// Changes the vector in place, whereas normalized only returns a result.
    /// </summary>
    public void Normalize() => this = normalized;
}

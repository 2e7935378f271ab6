using System.Numerics;

namespace Valley.Interface.Util;

public static partial class Vector3X
{
    /// <summary>Each part goes its own share of the way.</summary>
    public static Vector3 Lerp(Vector3 from, Vector3 to, float[] t) =>
        from + (to - from) * Vector3.Clamp(new Vector3(t[0], t[1], t[2]), Vector3.Zero, Vector3.One);
}

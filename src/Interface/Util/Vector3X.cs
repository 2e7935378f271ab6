using System.Numerics;

namespace Valley.Interface.Util;

public static partial class Vector3X
{
    /// <summary>Takes over as many parts as there are.</summary>
    public static void Set(ref Vector3 vector, float[] coords)
    {
        if (coords.Length > 3) throw new ArgumentException("Vector3 has only three dimensions");
        for (int i = 0; i < coords.Length; i++) vector[i] = coords[i];
    }

    /// <summary>Each part goes its own share of the way.</summary>
    public static Vector3 Lerp(Vector3 from, Vector3 to, float[] t) =>
        from + (to - from) * Vector3.Clamp(new Vector3(t[0], t[1], t[2]), Vector3.Zero, Vector3.One);
}

using System.Numerics;

namespace Valley.Interface.Util;

public static partial class Vector3X
{
    public static readonly Vector3 MaxValue = new(float.MaxValue);
    public static readonly Vector3 MinValue = new(-float.MaxValue);

    /// <summary>Stands for the absence of a vector.</summary>
    public static readonly Vector3 NullValue = MaxValue;

    public static void Copy(ref Vector3 dest, Vector3 src, bool includeZ) => dest = includeZ ? src : src with { Z = dest.Z };

    /// <summary>Takes over as many parts as there are.</summary>
    public static void Set(ref Vector3 vector, float[] coords)
    {
        if (coords.Length > 3) throw new ArgumentException("Vector3 has only three dimensions");
        for (int i = 0; i < coords.Length; i++) vector[i] = coords[i];
    }
}

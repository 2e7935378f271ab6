using System.Numerics;

namespace Valley.Interface.Util;

public static partial class Vector3X
{
    public static readonly Vector3 MaxValue = new(float.MaxValue);
    public static readonly Vector3 MinValue = new(-float.MaxValue);

    /// <summary>Stands for the absence of a vector.</summary>
    public static readonly Vector3 NullValue = MaxValue;

    public static void Copy(ref Vector3 dest, Vector3 src, bool includeZ) => dest = includeZ ? src : src with { Z = dest.Z };
}

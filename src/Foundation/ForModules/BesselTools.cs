using System.Numerics;

namespace Valley.Foundation;

public static class BesselTools
{
    /// <summary>The point at t (0 to 1) of the curve from p0 to p2 that bends towards p1.</summary>
    public static Vector3 BesselFunction(Vector3 p0, Vector3 p1, Vector3 p2, float t)
    {
        t = Math.Clamp(t, 0, 1);
        float c = 1 - t;
        return p2 * (t * t) + (p0 * (c * c) + p1 * ((t + t) * c));
    }
}

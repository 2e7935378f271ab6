using System.Numerics;

namespace Valley.Engine;

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    /// <summary>Where the ray meets a plane; false when it runs beside it or away from it.</summary>
    public bool TryHit(Vector3 pointOfPlane, Vector3 normal, out Vector3 hit)
    {
        hit = default;
        float slope = Vector3.Dot(Direction, normal);
        if (MathF.Abs(slope) < 1e-7f) return false;
        float distance = Vector3.Dot(pointOfPlane - Origin, normal) / slope;
        hit = Origin + Direction * distance;
        return distance >= 0;
    }
}

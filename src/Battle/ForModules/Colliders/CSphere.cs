/*
 * Tests rays and ground squares against a sphere that UpdateCollider places. Both Raycast methods
 * rest on Distance, which gives the length along the ray to the surface, or -1 for a miss. The
 * static one takes its sphere as arguments, while the override uses the stored one and also works
 * out point and normal. CheckAabb goes by the sphere's four outermost points on the ground.
 */
namespace Valley.Battle;

public sealed class CSphere : CCollider
{
    public SVector3 center { get; private set; }

    public int radius { get; private set; }

    public void UpdateCollider(SVector3 center, int radius)
    {
        this.center = center;
        this.radius = radius;
    }

    /// <summary>Whether a ray (direction of length 1000) meets a sphere within the distance.</summary>
    public static bool Raycast(SVector3 sOrigin, SVector3 sDirection, int nDis, SVector3 sCenter, int nRadius) =>
        Distance(sOrigin, sDirection, nDis, sCenter, nRadius) >= 0;

    public override bool Raycast(SVector3 sOrigin, SVector3 sDirection, int nDis, out SVector3 sCrossPos, out SVector3 sNormal)
    {
        sCrossPos = SVector3.zero;
        sNormal = SVector3.zero;
        int distance = Distance(sOrigin, sDirection, nDis, center, radius);
        if (distance < 0)
        {
            return false;
        }
        sCrossPos = sOrigin + sDirection * distance / 1000;
        sNormal = (sCrossPos - center).normalized;
        return true;
    }

    public override ECoverage CheckAabb(SVector3 sCenter, int nHalfWidth, int nHalfHeight)
    {
        int inside = 0;
        foreach (SVector3 side in (ReadOnlySpan<SVector3>)[SVector3.left, SVector3.right, SVector3.back, SVector3.forward])
        {
            inside += CPhysics.CheckAabbAndPos(sCenter, nHalfWidth, nHalfHeight, center + side / 1000 * radius) ? 1 : 0;
        }
        // With no point inside, the sphere may still surround the square, so None also needs the
        // square's centre to lie outside the upright box around the sphere.
        return inside switch
        {
            4 => ECoverage.Whole,
            0 when !CPhysics.CheckAabbAndPos(center, radius, radius, sCenter) => ECoverage.None,
            _ => ECoverage.Partly,
        };
    }

    private static int Distance(SVector3 origin, SVector3 direction, int maxDistance, SVector3 center, int radius)
    {
        SVector3 toCenter = center - origin;
        long along = SVector3.Dot(direction, toCenter) / 1000;
        // The square of half the chord, negative when the line passes the sphere by. For radius
        // 1000 and a centre 5000 straight ahead it is 1000000, so half is 1000 and the crossings
        // lie at 4000 and 6000.
        long rest = (long)radius * radius + along * along - toCenter.sqrMagnitude;
        if (rest < 0)
        {
            return -1;
        }
        int half = CMath.Sqrt(rest);
        long near = along - half;
        long far = along + half;
        // The crossing closer to the origin is tried first. From inside, one of the two lies
        // behind: with -800 and 1200 the first fails and 1200 is taken.
        if (CMath.Abs(far) < CMath.Abs(near))
        {
            (near, far) = (far, near);
        }
        if (near >= 0 && near <= maxDistance)
        {
            return (int)near;
        }
        return far >= 0 && far <= maxDistance ? (int)far : -1;
    }
}

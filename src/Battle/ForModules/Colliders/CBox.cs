/*
 * Tests rays and ground squares against a turned box. UpdateCollider must run first, since it sets
 * the centre, extents and axes that both tests read. Raycast has a Crossing narrow the ray by each
 * axis in turn, then takes the entry distance, or the exit when the origin lies inside. CheckAabb
 * compares the corners of the box with the square.
 */
namespace Valley.Battle;

/// <summary>A box turned any way.</summary>
public sealed class CBox : CCollider
{
    public SVector3 center { get; private set; }

    /// <summary>Whole extents along the box's own axes.</summary>
    public SVector3 size { get; private set; }

    public SVector3 xAxis { get; private set; }

    public SVector3 yAxis { get; private set; }

    public SVector3 zAxis { get; private set; }

    /// <summary>Length of the diagonal.</summary>
    public int radius { get; private set; }

    public void UpdateCollider(SVector3 center, SVector3 size, SVector3 right, SVector3 up)
    {
        this.center = center;
        this.size = size;
        xAxis = right.normalized;
        yAxis = up.normalized;
        // Follows from the other two axes, so right and up must not be parallel.
        zAxis = SVector3.Cross(xAxis, yAxis).normalized;
        radius = size.magnitude;
    }

    public override bool Raycast(SVector3 sOrigin, SVector3 sDirection, int nDis, out SVector3 sCrossPos, out SVector3 sNormal)
    {
        sCrossPos = SVector3.zero;
        sNormal = SVector3.zero;
        Crossing way = new(sDirection, center - sOrigin);
        if (!way.Cut(xAxis, size.x) || !way.Cut(yAxis, size.y) || !way.Cut(zAxis, size.z))
        {
            return false;
        }
        (long distance, SVector3 normal) = way.Enter >= 0 ? (way.Enter, way.EnterAxis) : (way.Leave, way.LeaveAxis);
        // A box wholly behind the origin has a negative exit as well and ends here.
        if (distance < 0 || distance > nDis)
        {
            return false;
        }
        sCrossPos = sOrigin + sDirection * (int)distance / 1000;
        // An axis may point either way, so it is flipped where needed to point away from the
        // centre.
        sNormal = SVector3.Dot(normal, sCrossPos - center) < 0 ? -normal : normal;
        return true;
    }

    public override ECoverage CheckAabb(SVector3 sCenter, int nHalfWidth, int nHalfHeight)
    {
        SVector3 x = xAxis * size.x / 1000;
        SVector3 y = yAxis * size.y / 1000;
        SVector3 z = zAxis * size.z / 1000;
        SVector3 corner = center - (x + y + z) / 2;
        bool isFirstInside = CPhysics.CheckAabbAndPos(sCenter, nHalfWidth, nHalfHeight, corner);
        // Each step follows one edge, so the seven steps visit the other seven corners once each.
        // One that differs from the first settles it as partly inside.
        foreach (SVector3 step in (ReadOnlySpan<SVector3>)[x, y, -x, z, x, -y, -x])
        {
            corner += step;
            if (CPhysics.CheckAabbAndPos(sCenter, nHalfWidth, nHalfHeight, corner) != isFirstInside)
            {
                return ECoverage.Partly;
            }
        }
        return isFirstInside ? ECoverage.Whole : ECoverage.None;
    }

    /// <summary>The part of a ray that lies between the box's pairs of faces.</summary>
    private struct Crossing(SVector3 direction, SVector3 toCenter)
    {
        public long Enter = long.MinValue;
        public long Leave = long.MaxValue;
        public SVector3 EnterAxis;
        public SVector3 LeaveAxis;

        /// <summary>Cuts by the two faces across an axis. False when nothing is left.</summary>
        public bool Cut(SVector3 axis, int extent)
        {
            // Axis and direction both have length 1000, so speed is 1000000 straight along the
            // axis, and middle and half are lengths times 1000. An extent of 2000 centred 5000
            // ahead gives (5000000 - 1000000) * 1000 / 1000000 = 4000 for the entry and 6000 for
            // the exit.
            long speed = SVector3.Dot(direction, axis);
            long middle = SVector3.Dot(toCenter, axis);
            long half = extent * 500L;
            // A ray parallel to the faces never crosses them: it runs between them all the way or
            // not at all. This also keeps zero out of the division.
            if (speed == 0)
            {
                return CMath.Abs(middle) <= half;
            }
            // Against the axis the far face is met first; the changed sign keeps enter below
            // leave.
            if (speed < 0)
            {
                half = -half;
            }
            long enter = CMath.Div((middle - half) * 1000, speed);
            long leave = CMath.Div((middle + half) * 1000, speed);
            // The latest entry and the earliest exit over the axes bound the part inside the box.
            if (enter > Enter)
            {
                (Enter, EnterAxis) = (enter, axis);
            }
            if (leave < Leave)
            {
                (Leave, LeaveAxis) = (leave, axis);
            }
            return Leave >= Enter;
        }
    }
}

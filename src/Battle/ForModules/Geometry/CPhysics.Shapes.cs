namespace Valley.Battle;

public static partial class CPhysics
{
    /// <summary>
    /// Cuts the segment where it meets the rectangle. The cut offset is given in the rectangle's frame; without a
    /// meeting it is left as a direction in that frame. A touch counts.
    /// </summary>
    public static bool CheckRectangleAndLine(
        SVector3 sCenter, SVector3 sDir, int nHalfWidth, int nHalfHeight, SVector3 sOrgPos, ref SVector3 sOffset)
    {
        RectangleFrame frame = new(sCenter, sDir);
        SVector3 origin = frame.Take(sOrgPos);
        SVector3 way = frame.Take(sOrgPos + sOffset) - origin;
        sOffset = way.normalizedXz;
        int distance = CheckAabbAndLine(sCenter, nHalfWidth, nHalfHeight, origin, sOffset, way.magnitudeXz);
        if (distance < 0)
        {
            return false;
        }
        sOffset = sOffset * distance / 1000;
        return true;
    }

    /// <summary>The first point at which the segment meets the circle, else its centre. A touch counts.</summary>
    public static bool CheckCircleAndLine(
        SVector3 sOrgPos, SVector3 sOffset, SVector3 sCenter, int nRadius, out SVector3 sCrossPoint)
    {
        sCrossPoint = sCenter;
        sOffset.y = 0;
        int length = sOffset.magnitude;
        SVector3 direction = sOffset.normalized;
        SVector3 toCenter = new(sCenter.x - sOrgPos.x, 0, sCenter.z - sOrgPos.z);
        int along = CMath.Div(direction.x * toCenter.x + direction.z * toCenter.z, direction.magnitude);
        long rest = (long)nRadius * nRadius - toCenter.sqrMagnitude + (long)along * along;
        if (rest < 0)
        {
            return false;
        }
        int half = CMath.Sqrt(rest);
        int near = along - half;
        int far = along + half;
        if (CMath.Abs(far) < CMath.Abs(near))
        {
            (near, far) = (far, near);
        }
        bool meetsNear = near >= 0 && near <= length;
        if (!meetsNear && (far < 0 || far > length))
        {
            return false;
        }
        int distance = meetsNear ? near : far;
        sCrossPoint.x = direction.x * distance / 1000 + sOrgPos.x;
        sCrossPoint.z = direction.z * distance / 1000 + sOrgPos.z;
        return true;
    }

    /// <summary>Cuts the segment at the first point at which it meets the circle.</summary>
    public static bool CheckCircleAndLine(SVector3 sOrgPos, ref SVector3 sOffset, SVector3 sCenter, int nRadius)
    {
        if (!CheckCircleAndLine(sOrgPos, sOffset, sCenter, nRadius, out SVector3 cross))
        {
            return false;
        }
        sOffset = new(cross.x - sOrgPos.x, 0, cross.z - sOrgPos.z);
        return true;
    }

    /// <summary>An upright box. A touch counts.</summary>
    public static bool CheckAabbAndPos(SVector3 sCenter, int nHalfWidth, int nHalfHeight, SVector3 sPos) =>
        CMath.Abs(sPos.x - sCenter.x) <= nHalfWidth && CMath.Abs(sPos.z - sCenter.z) <= nHalfHeight;

    /// <summary>A touch counts.</summary>
    public static bool CheckRectangleAndPos(SVector3 sCenter, SVector3 sDir, int nHalfWidth, int nHalfHeight, SVector3 sPos) =>
        CheckAabbAndPos(sCenter, nHalfWidth, nHalfHeight, new RectangleFrame(sCenter, sDir).Take(sPos));

    /// <summary>A touch counts.</summary>
    public static bool CheckCircleAndPos(SVector3 sCenter, int nRadius, SVector3 sPosition) =>
        (sCenter - sPosition).sqrMagnitudeXz <= (long)nRadius * nRadius;

    /// <summary>As <see cref="CheckRectangleAndCircle"/>, worked out in the rectangle's own frame. A touch counts.</summary>
    public static bool CheckRectangleAndCircle2(
        SVector3 sCenter, SVector3 sDir, int nHalfWidth, int nHalfHeight, SVector3 sCircleCenter, int nRadius)
    {
        int heading = RectangleFrame.Heading(sDir);
        int cos = CMath.Cos(heading);
        int sin = CMath.Sin(heading);
        SVector3 offset = sCircleCenter - sCenter;
        long across = CMath.Max(CMath.Abs(cos * offset.x - sin * offset.z) - 1000 * nHalfWidth, 0);
        long along = CMath.Max(CMath.Abs(sin * offset.x + cos * offset.z) - 1000 * nHalfHeight, 0);
        return (ulong)(across * across + along * along) / 1000000 <= (ulong)((long)nRadius * nRadius);
    }

    /// <summary>Takes the whole circle of the sector. A touch counts.</summary>
    public static bool CheckRectangleAndSector(
        SVector3 sCenter, SVector3 sDir, int nHalfWidth, int nHalfHeight,
        SVector3 sSectorCenter, SVector3 sSectorForward, int nSectorRadius, int nSectorAngles) =>
        CheckRectangleAndCircle(sCenter, sDir, nHalfWidth, nHalfHeight, sSectorCenter, nSectorRadius);

    /// <summary>A touch counts at the sides, not at the rim.</summary>
    public static bool CheckSectorAndPos(SVector3 sCenter, SVector3 sForward, int nRadius, int nAngle, SVector3 sPos)
    {
        if (sPos == sCenter)
        {
            return true;
        }
        SVector3 offset = sPos - sCenter;
        return SVector3.Angle(new(offset.x, 0, offset.z), sForward) <= nAngle / 2
            && offset.sqrMagnitude < (long)nRadius * nRadius;
    }

    /// <summary>
    /// Whether an edge of the first upright rectangle lies inside the second, on both axes. A touch does not count,
    /// and neither does a first rectangle that encloses the second.
    /// </summary>
    public static bool CheckRectangleAndRectangle(
        SVector3 rectCenter1, int halfWight1, int halfHeight1, SVector3 rectCenter2, int halfWight2, int halfHeight2) =>
        HasEdgeInside(rectCenter1.x, halfWight1, rectCenter2.x, halfWight2)
        && HasEdgeInside(rectCenter1.z, halfHeight1, rectCenter2.z, halfHeight2);

    private static bool HasEdgeInside(int center, int half, int otherCenter, int otherHalf)
    {
        int low = otherCenter - otherHalf;
        int high = otherCenter + otherHalf;
        return (center - half - high) * (center - half - low) < 0 || (center + half - high) * (center + half - low) < 0;
    }
}

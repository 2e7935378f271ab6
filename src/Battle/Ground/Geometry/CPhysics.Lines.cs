namespace Valley.Battle;

/// <summary>Lines and segments against shapes.</summary>
public static partial class CPhysics
{
    /// <summary>The distance of sPos from the endless line through the two other points.</summary>
    public static int DistanceFromPointToLine(SVector3 sPos, SVector3 sPos1, SVector3 sPos2)
    {
        int a = sPos2.z - sPos1.z;
        int b = sPos1.x - sPos2.x;
        if (a == 0 && b == 0)
        {
            return 0;
        }
        int c = a * sPos.x + b * sPos.z + (sPos2.x * sPos1.z - sPos2.z * sPos1.x);
        return CMath.Div(CMath.Abs(c), CMath.Sqrt(a * a + b * b));
    }

    /// <summary>
    /// The distance along the ray at which it enters an upright box, or leaves it when it starts inside; -1 when it
    /// doesn't meet the box within the greatest distance. A touch counts.
    /// </summary>
    public static int CheckAabbAndLine(
        SVector3 sCenter, int nHalfWidth, int nHalfHeight, SVector3 sOrigin, SVector3 sDirection, int nMaxDistance)
    {
        SVector3 direction = sDirection.normalizedXz;
        int dx = sCenter.x - sOrigin.x;
        int dz = sCenter.z - sOrigin.z;
        int enter = -MAX_LENGHT;
        int leave = MAX_LENGHT;
        if (direction.x != 0)
        {
            int half = direction.x < 1 ? -nHalfWidth : nHalfWidth;
            enter = CMath.Div((dx - half) * 1000, direction.x);
            leave = CMath.Div((dx + half) * 1000, direction.x);
        }
        else if (sOrigin.x < sCenter.x - nHalfWidth || sOrigin.x > sCenter.x + nHalfWidth)
        {
            return -1;
        }
        if (direction.z != 0)
        {
            int half = direction.z < 1 ? -nHalfHeight : nHalfHeight;
            enter = CMath.Max(enter, CMath.Div((dz - half) * 1000, direction.z));
            leave = CMath.Min(leave, CMath.Div((dz + half) * 1000, direction.z));
        }
        else if (sOrigin.z < sCenter.z - nHalfHeight || sOrigin.z > sCenter.z + nHalfHeight)
        {
            return -1;
        }
        else if (direction.x == 0)
        {
            return 0;
        }
        if (enter > leave || leave < 0)
        {
            return -1;
        }
        int distance = enter >= 0 ? enter : leave;
        return distance > nMaxDistance ? -1 : distance;
    }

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
}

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
}

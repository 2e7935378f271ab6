namespace Valley.Battle;

/// <summary>
/// Whether shapes on the ground meet; heights are ignored. A rectangle is given by its centre, the direction it
/// faces, half its width (across the direction) and half its height (along it). Whether a mere touch counts differs
/// from test to test, and the battle's rules count on it.
/// </summary>
public static partial class CPhysics
{
    /// <summary>The longest ray in millimetres.</summary>
    public const int MAX_LENGHT = 2100000;

    /// <summary>A touch does not count.</summary>
    public static bool CheckCircleAndCircle(SVector3 sCenter, int nRadius, SVector3 sCenter2, int nRadius2)
    {
        long reach = nRadius + nRadius2;
        return (sCenter - sCenter2).sqrMagnitudeXz < reach * reach;
    }

    /// <summary>A touch counts.</summary>
    public static bool CheckRectangleAndCircle(
        SVector3 sCenter, SVector3 sDir, int nHalfWidth, int nHalfHeight, SVector3 sCircleCenter, int nRadius)
    {
        SVector3 along = sDir.normalizedXz;
        SVector3 across = new(-along.z, 0, along.x);
        // Both only give a line its direction. How far out they lie decides the rounding, and with it battles.
        SVector3 side = sCenter + across * nHalfHeight / 1000;
        SVector3 front = sCenter + along * nHalfWidth / 1000;
        int acrossDistance = DistanceFromPointToLine(sCircleCenter, sCenter, front);
        int alongDistance = DistanceFromPointToLine(sCircleCenter, sCenter, side);
        if (acrossDistance > nHalfWidth + nRadius || alongDistance > nHalfHeight + nRadius)
        {
            return false;
        }
        if (acrossDistance <= nHalfWidth || alongDistance <= nHalfHeight)
        {
            return true;
        }
        int dx = acrossDistance - nHalfWidth;
        int dz = alongDistance - nHalfHeight;
        return dx * dx + dz * dz <= nRadius * nRadius;
    }

    /// <summary>The sector opens by the whole angle around its forward. A touch counts.</summary>
    public static bool CheckCircleAndSector(
        SVector3 sCircleCenter, int nCircleRadius, SVector3 sSectorCenter, SVector3 sSectorForward, int nSectorRadius, int nSectorAngle)
    {
        SVector3 offset = sCircleCenter - sSectorCenter;
        offset.y = 0;
        int reach = nCircleRadius + nSectorRadius;
        if (offset.sqrMagnitude > reach * reach)
        {
            return false;
        }
        SVector3 forward = sSectorForward.normalizedXz;
        int along = (int)(SVector3.Dot(offset, forward) / 1000);
        int across = CMath.Abs(forward.x * offset.z - forward.z * offset.x);
        int half = nSectorAngle / 2;
        if (CMath.Cos(half) * offset.magnitude / 1000 < along)
        {
            return true;
        }
        // Outside the opening: how near does the circle come to the edge on its side?
        SVector3 point = new(along, 0, across / 1000);
        SVector3 edge = new(nSectorRadius * CMath.Cos(half) / 1000, 0, nSectorRadius * CMath.Sin(half) / 1000);
        int share = CMath.Clamp((int)CMath.Div(SVector3.Dot(point, edge) * 1000, edge.sqrMagnitudeXz), 0, 1000);
        return (point - edge * share / 1000).sqrMagnitude <= (long)nCircleRadius * nCircleRadius;
    }
}

namespace Valley.Battle;

/// <summary>A shape that rays can hit. A component of the scene keeps it where its object is.</summary>
public abstract class CCollider
{
    public bool IsActive { get; set; } = true;

    /// <summary>Number of the layer, 0 to 31.</summary>
    public int Layer { get; set; }

    /// <summary>The direction has length 1000.</summary>
    public abstract bool Raycast(SVector3 sOrigin, SVector3 sDirection, int nDis, out SVector3 sCrossPos, out SVector3 sNormal);

    /// <summary>How much of the shape lies in an upright box on the ground.</summary>
    public abstract ECoverage CheckAabb(SVector3 sCenter, int nHalfWidth, int nHalfHeight);
}

namespace Valley.Battle;

public struct SRay
{
    public SVector3 direction;
    public SVector3 origin;

    public SRay(SVector3 sOrigin, SVector3 sDirection)
    {
        direction = sDirection;
        origin = sOrigin;
    }

    /// <summary>The point after that many lengths of the direction, which may be longer than 1.</summary>
    public readonly SVector3 GetPoint(int nDistance) => origin + direction * nDistance;

    public override readonly string ToString() => $"{origin}, {direction}";
}

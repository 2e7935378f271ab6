namespace Valley.Battle;

/// <summary>An object of the map that covers upright rectangles.</summary>
public class Obstacle(UnitModel model)
{
    /// <summary>What the obstacle looks like.</summary>
    public UnitModel Trans { get; } = model;

    public int Id { get; private set; }

    public SVector3 LogicPos { get; private set; }

    public SVector3 LogicForward { get; private set; }

    /// <summary>First the bound of the whole; its parts follow when there are any, and then only they count.</summary>
    public IReadOnlyList<TerrainSpositionInfo> LogicBounds { get; private set; } = [];

    public virtual void Init(int nId, ECamp eCamp, SVector3 sPos, SVector3 sForward, IReadOnlyList<TerrainSpositionInfo> bounds)
    {
        Id = nId;
        LogicPos = sPos;
        LogicForward = sForward;
        LogicBounds = bounds;
    }

    public virtual bool IsCollide(SVector3 sPos)
    {
        for (int i = LogicBounds.Count > 1 ? 1 : 0; i < LogicBounds.Count; i++)
        {
            TerrainSpositionInfo part = LogicBounds[i];
            if (CPhysics.CheckAabbAndPos(CenterOf(part), part.Swidth / 2, part.Sheight / 2, sPos))
            {
                return true;
            }
        }
        return false;
    }

    internal static SVector3 CenterOf(TerrainSpositionInfo bound) =>
        new(bound.ScenterPosX, bound.ScenterPosY, bound.ScenterPosZ);
}

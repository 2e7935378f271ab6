namespace Valley.Battle;

/// <summary>One square of the battle's grid, with the notes that a path search leaves on it.</summary>
public sealed partial class Cell(SVector3 centerPos, byte flag)
{
    public readonly SVector3 centerPos = centerPos;

    /// <summary>Bits of <see cref="ObstacleType"/>.</summary>
    public byte mFlagValue = flag;

    public short rowIndex;
    public short columnIndex;

    /// <summary>Cost from the start, estimated cost to the end, and their sum.</summary>
    public int G;
    public int H;
    public int F;

    public Cell? parent;
    public bool close;

    private int _session;

    /// <summary>The search the notes belong to. A new one wipes them, so no search has to clean the grid.</summary>
    public int Session
    {
        get => _session;
        set
        {
            if (_session == value)
            {
                return;
            }
            _session = value;
            F = 0;
            G = 0;
            H = 0;
            parent = null;
            close = false;
        }
    }

    /// <summary>The cell's place in the open list of the search.</summary>
    internal int HeapSlot { get; set; }

    public bool Walkable(byte mask) => (mask & mFlagValue) == 0;

    public bool IsObstacle() => mFlagValue != 0;

    /// <summary>How far along the offset the segment meets the cell, else -1.</summary>
    public int CheckIntersect(SVector3 sOrgPos, SVector3 sOffset, int nCellSize) =>
        CPhysics.CheckAabbAndLine(centerPos, nCellSize / 2, nCellSize / 2, sOrgPos, sOffset, sOffset.magnitude);
}

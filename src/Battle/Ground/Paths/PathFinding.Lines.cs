namespace Valley.Battle;

/// <summary>Straight ways.</summary>
public sealed partial class PathFinding
{
    /// <summary>Units stand on whole millimetres: whoever passes a corner more closely than this may be caught by it.</summary>
    private const int Narrow = 3;

    /// <summary>
    /// The first cell on the straight way that blocks it, the target's included. Where the way passes through a corner,
    /// all four cells around it count.
    /// </summary>
    public Cell? GetBarrier(SVector3 sStartPos, SVector3 sTargetPos, byte mask) => FindBarrier(sStartPos, sTargetPos, Narrow, mask, out _);

    /// <summary>
    /// Moves the target back to the farthest point that can be reached on the straight way, and from there, if wished,
    /// along the obstacle. True when there was one.
    /// </summary>
    public bool GetReachablePosition(SVector3 sStartPos, ref SVector3 posTarget, bool bAlongObstacle, byte mask)
    {
        if (_map.GetCellByWorldPos(sStartPos) is null || _map.GetCellByWorldPos(posTarget) is null)
        {
            posTarget = sStartPos;
            return false;
        }
        SVector3 way = posTarget - sStartPos;
        way.y = 0;
        SVector3 reached = sStartPos + FreePart(sStartPos, way, mask);
        bool isBarred = reached != sStartPos + way;
        if (isBarred && bAlongObstacle)
        {
            reached += SlideAlong(reached, posTarget - reached, mask);
        }
        posTarget = OnGround(reached);
        return isBarred;
    }

    /// <summary>Slides along the axis on which the rest leads farther.</summary>
    private SVector3 SlideAlong(SVector3 pos, SVector3 rest, byte mask)
    {
        SVector3 alongX = FreePart(pos, new(rest.x, 0, 0), mask);
        SVector3 alongZ = FreePart(pos, new(0, 0, rest.z), mask);
        return CMath.Abs(alongZ.z) > CMath.Abs(alongX.x) ? alongZ : alongX;
    }

    /// <summary>How much of a way can be gone. It ends a little before the obstacle.</summary>
    private SVector3 FreePart(SVector3 pos, SVector3 way, byte mask)
    {
        bool isFree = FindBarrier(pos, pos + way, 0, mask, out int free) is null;
        return isFree ? way : way.ScaleXz(CMath.Max(free - Clearance, 0));
    }

    private SVector3 OnGround(SVector3 pos) => new(pos.x, _map.GetCellByWorldPos(pos)?.centerPos.y ?? 0, pos.z);

    /// <summary>Goes from cell to cell, over whichever line comes first: the next one between columns or between rows.</summary>
    /// <param name="narrow">A way that passes a corner this closely passes through it.</param>
    /// <param name="free">The length of the way up to the barrier.</param>
    private Cell? FindBarrier(SVector3 from, SVector3 to, int narrow, byte mask, out int free)
    {
        free = 0;
        if (_map.GetCellByWorldPos(from) is not { } cell || _map.GetCellByWorldPos(to) is not { } end)
        {
            return null;
        }
        SVector3 way = to - from;
        int length = way.magnitudeXz;
        int right = CMath.Sign(way.x);
        int down = CMath.Sign(-way.z);
        long width = CMath.Abs(way.x);
        long height = CMath.Abs(way.z);
        long toColumn = _map.cellSize / 2 + (cell.centerPos.x - from.x) * right;
        long toRow = _map.cellSize / 2 + (from.z - cell.centerPos.z) * down;
        while (cell != end)
        {
            bool isInRow = cell.rowIndex == end.rowIndex;
            bool isInColumn = cell.columnIndex == end.columnIndex;
            // How far the corner ahead lies beside the way, multiplied by the length.
            long aside = toColumn * height - toRow * width;
            bool crossesColumn = isInRow || (!isInColumn && aside <= narrow * length);
            bool crossesRow = isInColumn || (!isInRow && -aside <= narrow * length);
            Cell? barrier = null;
            if (crossesColumn && crossesRow)
            {
                barrier = Blocked(cell.rowIndex + down, cell.columnIndex, mask) ?? Blocked(cell.rowIndex, cell.columnIndex + right, mask);
            }
            cell = _map[cell.rowIndex + (crossesRow ? down : 0), cell.columnIndex + (crossesColumn ? right : 0)]!;
            barrier ??= cell.Walkable(mask) ? null : cell;
            if (barrier is not null)
            {
                free = (int)(crossesColumn ? CMath.Div(length * toColumn, width) : CMath.Div(length * toRow, height));
                return barrier;
            }
            toColumn += crossesColumn ? _map.cellSize : 0;
            toRow += crossesRow ? _map.cellSize : 0;
        }
        return null;
    }

    private Cell? Blocked(int row, int column, byte mask) =>
        _map[row, column] is { } cell && !cell.Walkable(mask) ? cell : null;
}

namespace Valley.Battle;

/// <summary>Straight ways.</summary>
public sealed partial class PathFinding
{
    /// <summary>
    /// The first cell on the straight way that blocks it, the target's included. Where the way passes exactly through
    /// a corner, all four cells around it count.
    /// </summary>
    public Cell? GetBarrier(SVector3 sStartPos, SVector3 sTargetPos, byte mask)
    {
        Cell? start = _cMap.GetCellByWorldPos(sStartPos);
        Cell? end = _cMap.GetCellByWorldPos(sTargetPos);
        if (start is null || end is null || start == end)
        {
            return null;
        }
        SVector3 from = _cMap.GetMapPos(sStartPos);
        SVector3 to = _cMap.GetMapPos(sTargetPos);
        bool crossesMoreRows = CMath.Abs(start.columnIndex - end.columnIndex) < CMath.Abs(start.rowIndex - end.rowIndex);
        Cell? barrier = crossesMoreRows
            ? BarrierOnRowLines(start.rowIndex, end.rowIndex, from, to, mask)
            : BarrierOnColumnLines(start.columnIndex, end.columnIndex, from, to, mask);
        return barrier ?? (end.Walkable(mask) ? null : end);
    }

    /// <summary>
    /// Moves the target back to the farthest point that can be reached on the straight way, and from there, if wished,
    /// along the obstacle. True when there was one.
    /// </summary>
    public bool GetReachablePosition(SVector3 sStartPos, ref SVector3 posTarget, bool bAlongObstacle, byte mask)
    {
        SVector3 way = posTarget - sStartPos;
        way.y = 0;
        if (_cMap.GetCellByWorldPos(sStartPos) is null || _cMap.GetCellByWorldPos(posTarget) is null)
        {
            posTarget = sStartPos;
            return false;
        }
        Cell? barrier = GetBarrier(sStartPos, posTarget, mask);
        if (barrier is null)
        {
            posTarget = OnGround(sStartPos + way);
            return false;
        }
        SVector3 reached = StopBefore(barrier, sStartPos, way);
        // The barrier was found in whole numbers: the way may meet a neighbour of it first.
        while (_cMap.GetCellByWorldPos(reached) is { } cell && !cell.Walkable(mask) && cell != barrier)
        {
            barrier = cell;
            reached = StopBefore(barrier, sStartPos, way);
        }
        if (bAlongObstacle)
        {
            reached += SlideAlong(reached, posTarget - reached, mask);
        }
        posTarget = OnGround(reached);
        return true;
    }

    private SVector3 StopBefore(Cell barrier, SVector3 start, SVector3 way)
    {
        int free = barrier.CheckIntersect(start, way, _cMap.cellSize);
        return free > Clearance ? start + way.normalized * (free - Clearance) / 1000 : start;
    }

    /// <summary>Slides along the longer axis of the rest, or along the other one when that is barred at once.</summary>
    private SVector3 SlideAlong(SVector3 pos, SVector3 rest, byte mask)
    {
        SVector3 alongX = new(rest.x, 0, 0);
        SVector3 alongZ = new(0, 0, rest.z);
        (SVector3 longer, SVector3 shorter) = CMath.Abs(rest.z) > CMath.Abs(rest.x) ? (alongZ, alongX) : (alongX, alongZ);
        SVector3 slide = FreePart(pos, longer, mask);
        return slide == SVector3.zero ? FreePart(pos, shorter, mask) : slide;
    }

    /// <summary>How much of an offset along one axis can be gone.</summary>
    private SVector3 FreePart(SVector3 pos, SVector3 offset, byte mask)
    {
        // On the line between two cells both count: the very edge of an obstacle would hold whoever slides along it.
        SVector3 lane = _cMap.GetCellByWorldPos(pos)?.centerPos ?? pos;
        if (offset.x == 0) lane.z = pos.z;
        else lane.x = pos.x;
        Cell? barrier = GetBarrier(lane, lane + offset, mask);
        return barrier is null ? offset : StopBefore(barrier, lane, offset) - lane;
    }

    private SVector3 OnGround(SVector3 pos) => new(pos.x, _cMap.GetCellByWorldPos(pos)?.centerPos.y ?? 0, pos.z);

    /// <summary>Steps over the lines between the rows; positions in thousandths of a cell, rows in x, columns in y.</summary>
    private Cell? BarrierOnRowLines(int startRow, int endRow, SVector3 from, SVector3 to, byte mask)
    {
        if (from.x == to.x)
        {
            return null;
        }
        (long slope, long offset) = LineThrough(from, to);
        int direction = endRow < startRow ? -1 : 1;
        int last = endRow < startRow ? endRow : endRow + 1;
        for (int line = endRow < startRow ? startRow : startRow + 1; line != last; line += direction)
        {
            int column = (int)(slope * line + offset);
            if (FirstBlocked(line * 1000, column, direction, mask) is { } cell)
            {
                return cell;
            }
        }
        return null;
    }

    private Cell? BarrierOnColumnLines(int startColumn, int endColumn, SVector3 from, SVector3 to, byte mask)
    {
        if (from.y == to.y)
        {
            return null;
        }
        (long slope, long offset) = LineThrough(from, to);
        int direction = endColumn < startColumn ? -1 : 1;
        int last = endColumn < startColumn ? endColumn : endColumn + 1;
        for (int line = endColumn < startColumn ? startColumn : startColumn + 1; line != last; line += direction)
        {
            int row = from.x == to.x ? from.x : (int)CMath.Div((line * 1000 - offset) * 1000, slope);
            if (FirstBlocked(row, line * 1000, direction, mask) is { } cell)
            {
                return cell;
            }
        }
        return null;
    }

    private static (long Slope, long Offset) LineThrough(SVector3 from, SVector3 to)
    {
        long slope = CMath.Div((from.y - to.y) * 1000L, from.x - to.x);
        return (slope, from.y - slope * from.x / 1000);
    }

    /// <summary>Of the cells that touch a point, the first that blocks, in the order in which the way enters them.</summary>
    private Cell? FirstBlocked(int rowPos, int columnPos, int direction, byte mask)
    {
        int row = rowPos / 1000;
        int column = columnPos / 1000;
        bool onRowLine = rowPos % 1000 == 0;
        bool onColumnLine = columnPos % 1000 == 0;
        Cell? blocked = direction < 0 ? Blocked(row, column, mask) : null;
        if (onColumnLine)
        {
            blocked ??= Blocked(row, column - 1, mask);
        }
        if (onRowLine)
        {
            blocked ??= Blocked(row - 1, column, mask);
        }
        if (onRowLine && onColumnLine)
        {
            blocked ??= Blocked(row - 1, column - 1, mask);
        }
        return direction > 0 ? blocked ?? Blocked(row, column, mask) : blocked;
    }

    private Cell? Blocked(int row, int column, byte mask) =>
        _cMap[row, column] is { } cell && !cell.Walkable(mask) ? cell : null;
}

namespace Valley.Battle;

/// <summary>
/// Ways over the battle's grid. All clients must find the same way, so the order of the neighbours, the costs and the
/// thresholds are fixed. A query reuses the lists of the one before: one at a time.
/// </summary>
public sealed partial class PathFinding
{
    /// <summary>Who stops at a cell keeps this distance from it, in millimetres.</summary>
    private const int Clearance = 20;

    private readonly Map _map;
    private readonly BinaryHeap _open;
    private readonly List<Cell> _path;

    public PathFinding(Map cMap)
    {
        _map = cMap;
        _open = new BinaryHeap(cMap.rowCount * cMap.columnCount / 2);
        _path = new List<Cell>(2 * CMath.Max(cMap.rowCount, cMap.columnCount));
    }

    /// <summary>
    /// Fills the list with way points from the first position toward the second; with nDis above 0 it is enough to
    /// come within that distance. Empty and false when there is no way.
    /// </summary>
    public bool CalculatePath(SVector3 sCurPos, SVector3 sTargetPos, List<SVector3>? lstPath, int nDis, byte mask)
    {
        if (lstPath is null)
        {
            return false;
        }
        lstPath.Clear();
        Cell? start = _map.GetCellByWorldPos(sCurPos);
        Cell? end = _map.GetCellByWorldPos(sTargetPos);
        if (start is null || end is null || (start != end && nDis <= 0 && !end.Walkable(mask)))
        {
            return false;
        }
        if (GetBarrier(sCurPos, sTargetPos, mask) is null)
        {
            lstPath.Add(sCurPos);
            lstPath.Add(sTargetPos);
            return true;
        }
        Cell? reached = FindPath(start, end, sCurPos, sTargetPos, nDis, mask);
        if (reached is null)
        {
            return false;
        }
        CollectCells(reached);
        SmoothPath(mask);
        foreach (Cell cell in _path)
        {
            lstPath.Add(cell.centerPos);
        }
        JoinStart(lstPath, sCurPos, mask);
        JoinEnd(lstPath, sTargetPos, nDis, mask);
        if (lstPath.Count < 2)
        {
            lstPath.Insert(0, sCurPos);
        }
        return true;
    }

    private void CollectCells(Cell reached)
    {
        _path.Clear();
        for (Cell? cell = reached; cell is not null; cell = cell.parent)
        {
            _path.Add(cell);
        }
        _path.Reverse();
    }

    private void JoinStart(List<SVector3> path, SVector3 start, byte mask)
    {
        if (path[0] == start)
        {
            return;
        }
        if (path.Count > 1 && GetBarrier(start, path[1], mask) is null)
        {
            path[0] = start;
        }
        else
        {
            path.Insert(0, start);
        }
    }

    private void JoinEnd(List<SVector3> path, SVector3 target, int nDis, byte mask)
    {
        if (nDis > 0 || path[^1] == target)
        {
            return;
        }
        if (path.Count >= 2 && GetBarrier(path[^2], target, mask) is not null)
        {
            path.Add(target);
        }
        else
        {
            path[^1] = target;
        }
    }

    private void SmoothPath(byte mask)
    {
        RemoveStraightRuns();
        PullStraight(mask);
    }

    private void RemoveStraightRuns()
    {
        if (_path.Count <= 2)
        {
            return;
        }
        (int Rows, int Columns) run = Step(_path.Count - 2);
        for (int i = _path.Count - 3; i >= 0; i--)
        {
            (int Rows, int Columns) step = Step(i);
            if (step == run)
            {
                _path.RemoveAt(i + 1);
            }
            run = step;
        }
    }

    private (int Rows, int Columns) Step(int index) => (
        _path[index + 1].rowIndex - _path[index].rowIndex,
        _path[index + 1].columnIndex - _path[index].columnIndex);

    /// <summary>From the back, joins every point to the earliest one that it sees.</summary>
    private void PullStraight(byte mask)
    {
        int end = _path.Count - 1;
        while (end >= 2)
        {
            int seen = 0;
            while (seen < end - 1 && GetBarrier(_path[seen].centerPos, _path[end].centerPos, mask) is not null)
            {
                seen++;
            }
            _path.RemoveRange(seen + 1, end - seen - 1);
            end = seen;
        }
    }
}

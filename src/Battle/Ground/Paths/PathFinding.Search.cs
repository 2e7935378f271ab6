namespace Valley.Battle;

/// <summary>The search over the cells.</summary>
public sealed partial class PathFinding
{
    private const int StraightCost = 10;
    private const int DiagonalCost = 14;
    private const int MostSessions = 100000000;

    /// <summary>A search never strays farther from its start than the root of this times the straight distance.</summary>
    private const int FarthestSquare = 3;

    private int _session;

    /// <summary>The reached cell, whose parents lead back to the start, or none.</summary>
    private Cell? FindPath(Cell start, Cell end, SVector3 sStartPos, SVector3 sTargetPos, int nDis, byte mask)
    {
        BeginSession();
        long farthest = FarthestSquare * (sTargetPos - sStartPos).sqrMagnitudeXz;
        long near = nDis * nDis;
        start.Session = _session;
        _open.Clear();
        _open.Add(start);
        while (_open.Remove() is { } cell)
        {
            if (cell == end || (!cell.IsObstacle() && (cell.centerPos - sTargetPos).sqrMagnitudeXz < near))
            {
                return cell;
            }
            if ((sStartPos - cell.centerPos).sqrMagnitudeXz > farthest)
            {
                return null;
            }
            cell.close = true;
            OpenNeighbours(cell, end, mask);
        }
        return null;
    }

    private void BeginSession() => _session = _session > MostSessions ? 1 : _session + 1;

    private void OpenNeighbours(Cell cell, Cell end, byte mask)
    {
        int lastRow = CMath.Min(cell.rowIndex + 1, _map.rowCount - 1);
        int lastColumn = CMath.Min(cell.columnIndex + 1, _map.columnCount - 1);
        for (int row = CMath.Max(cell.rowIndex - 1, 0); row <= lastRow; row++)
        {
            for (int column = CMath.Max(cell.columnIndex - 1, 0); column <= lastColumn; column++)
            {
                Cell next = _map[row, column]!;
                if (CanReach(cell, next, mask))
                {
                    Open(cell, next, end);
                }
            }
        }
    }

    private void Open(Cell cell, Cell next, Cell end)
    {
        int cost = CalcG(cell, next);
        if (next.Session != _session)
        {
            next.Session = _session;
            next.parent = cell;
            next.G = cost;
            next.H = CalcH(next, end);
            next.F = cost + next.H;
            _open.Add(next);
        }
        else if (cost < next.G)
        {
            next.parent = cell;
            next.G = cost;
            next.F = next.H + cost;
            _open.Rebuild(next);
        }
    }

    /// <summary>A diagonal step needs both cells beside it free: nobody squeezes between two corners.</summary>
    private bool CanReach(Cell cell, Cell next, byte mask)
    {
        if (!next.Walkable(mask) || (next.Session == _session && next.close))
        {
            return false;
        }
        return next.rowIndex == cell.rowIndex
            || next.columnIndex == cell.columnIndex
            || (_map[next.rowIndex, cell.columnIndex]!.Walkable(mask) && _map[cell.rowIndex, next.columnIndex]!.Walkable(mask));
    }

    private static int CalcG(Cell cell, Cell next) =>
        cell.G + (next.rowIndex != cell.rowIndex && next.columnIndex != cell.columnIndex ? DiagonalCost : StraightCost);

    /// <summary>May exceed the true cost of a diagonal way: a quick search matters more than the shortest path.</summary>
    private static int CalcH(Cell cell, Cell end) =>
        StraightCost * (CMath.Abs(cell.rowIndex - end.rowIndex) + CMath.Abs(cell.columnIndex - end.columnIndex));
}

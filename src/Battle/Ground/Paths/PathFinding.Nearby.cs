namespace Valley.Battle;

/// <summary>The nearest free place.</summary>
public sealed partial class PathFinding
{
    /// <summary>The four sides of a ring: columns up, rows up, columns down, rows down.</summary>
    private static readonly (int Row, int Column)[] _ringSteps = [(0, 1), (1, 0), (0, -1), (-1, 0)];

    /// <summary>
    /// Moves a blocked position to a free one within the distance, ring by ring around it. True when it is free now.
    /// </summary>
    public bool SamplePosition(ref SVector3 sPos, int nDis, byte mask)
    {
        Cell? cell = _cMap.GetCellByWorldPos(sPos);
        if (cell is null)
        {
            return false;
        }
        if (cell.Walkable(mask))
        {
            return true;
        }
        int rings = CMath.Div(2 * nDis, _cMap.cellSize);
        SVector3 mapPos = _cMap.GetMapPos(sPos);
        int row = mapPos.x / 1000;
        int column = mapPos.y / 1000;
        for (int side = 1; side <= rings; side += 2)
        {
            if (SampleRing(row, column, side, ref sPos, nDis, mask))
            {
                return true;
            }
            row--;
            column--;
        }
        return false;
    }

    /// <summary>
    /// Leads out of an obstacle by the shortest way, where <see cref="SamplePosition"/> takes the first free cell of a
    /// ring, on whichever side that lies.
    /// </summary>
    public void LeaveObstacle(ref SVector3 sPos, int nDis, byte mask)
    {
        Cell? cell = _cMap.GetCellByWorldPos(sPos);
        if (cell is null || cell.Walkable(mask))
        {
            return;
        }
        SVector3 from = sPos;
        long shortest = (long)nDis * nDis;
        int cells = CMath.Div(nDis, _cMap.cellSize) + 1;
        for (int row = cell.rowIndex - cells; row <= cell.rowIndex + cells; row++)
        {
            for (int column = cell.columnIndex - cells; column <= cell.columnIndex + cells; column++)
            {
                if (_cMap[row, column] is not { } free || !free.Walkable(mask))
                {
                    continue;
                }
                SVector3 place = NearestPlaceIn(free, from);
                long way = (place - from).sqrMagnitudeXz;
                if (way < shortest)
                {
                    (sPos, shortest) = (place, way);
                }
            }
        }
    }

    private SVector3 NearestPlaceIn(Cell cell, SVector3 pos)
    {
        int half = _cMap.cellSize / 2 - Clearance;
        SVector3 middle = cell.centerPos;
        return new(CMath.Clamp(pos.x, middle.x - half, middle.x + half), pos.y, CMath.Clamp(pos.z, middle.z - half, middle.z + half));
    }

    /// <summary>Walks the border of the square that has its first corner at the given cell; corners count twice.</summary>
    private bool SampleRing(int row, int column, int side, ref SVector3 sPos, int nDis, byte mask)
    {
        foreach ((int rowStep, int columnStep) in _ringSteps)
        {
            for (int i = 0; i <= side; i++)
            {
                Cell? cell = _cMap[row + i * rowStep, column + i * columnStep];
                if (cell is not null && cell.Walkable(mask) && MoveInto(cell, ref sPos, nDis))
                {
                    return true;
                }
            }
            row += side * rowStep;
            column += side * columnStep;
        }
        return false;
    }

    private bool MoveInto(Cell cell, ref SVector3 sPos, int nDis)
    {
        int half = _cMap.cellSize / 2;
        if (!CPhysics.CheckRectangleAndCircle(cell.centerPos, SVector3.forward, half, half, sPos, nDis))
        {
            return false;
        }
        SVector3 offset = sPos - cell.centerPos;
        int edge = cell.CheckIntersect(cell.centerPos, offset, _cMap.cellSize);
        if (edge < 0)
        {
            return false;
        }
        sPos = cell.centerPos + offset.normalized * (edge - Clearance) / 1000;
        return true;
    }
}

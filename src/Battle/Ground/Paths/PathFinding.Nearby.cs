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
        Cell? cell = _map.GetCellByWorldPos(sPos);
        if (cell is null)
        {
            return false;
        }
        if (cell.Walkable(mask))
        {
            return true;
        }
        int rings = CMath.Div(2 * nDis, _map.cellSize);
        SVector3 mapPos = _map.GetMapPos(sPos);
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

    /// <summary>Walks the border of the square that has its first corner at the given cell; corners count twice.</summary>
    private bool SampleRing(int row, int column, int side, ref SVector3 sPos, int nDis, byte mask)
    {
        foreach ((int rowStep, int columnStep) in _ringSteps)
        {
            for (int i = 0; i <= side; i++)
            {
                Cell? cell = _map[row + i * rowStep, column + i * columnStep];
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
        int half = _map.cellSize / 2;
        if (!CPhysics.CheckRectangleAndCircle(cell.centerPos, SVector3.forward, half, half, sPos, nDis))
        {
            return false;
        }
        SVector3 offset = sPos - cell.centerPos;
        int edge = cell.CheckIntersect(cell.centerPos, offset, _map.cellSize);
        if (edge < 0)
        {
            return false;
        }
        sPos = cell.centerPos + offset.normalized * (edge - Clearance) / 1000;
        return true;
    }
}

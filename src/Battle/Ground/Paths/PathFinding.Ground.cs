namespace Valley.Battle;

/// <summary>Ground that hangs together.</summary>
public sealed partial class PathFinding
{
    /// <summary>Whether there is a way, however long. <see cref="CalculatePath"/> only looks for those that are worth it.</summary>
    public bool HasWay(SVector3 from, SVector3 to, byte mask)
    {
        if (_map.GetCellByWorldPos(from) is not { } start || _map.GetCellByWorldPos(to) is not { } end || !end.Walkable(mask))
        {
            return false;
        }
        if (GetBarrier(from, to, mask) is null)
        {
            return true;
        }
        CollectGround(start, _path, mask);
        return end.Session == _session;
    }

    /// <summary>All cells to which somebody can walk from here. A diagonal step leads nowhere that two straight ones don't.</summary>
    public void CollectGround(Cell start, List<Cell> ground, byte mask)
    {
        BeginSession();
        start.Session = _session;
        ground.Clear();
        ground.Add(start);
        for (int i = 0; i < ground.Count; i++)
        {
            foreach ((int rowStep, int columnStep) in _ringSteps)
            {
                Cell? next = _map[ground[i].rowIndex + rowStep, ground[i].columnIndex + columnStep];
                if (next is null || next.Session == _session || !next.Walkable(mask))
                {
                    continue;
                }
                next.Session = _session;
                ground.Add(next);
            }
        }
    }
}

/*
 * Loads built map data into the battle's own Map and PathFinding, so that checks can ask what
 * ground is joined and whether a way exists. The grid is shared state: Set writes flags into its
 * cells, and HasWay and GroundFrom answer for the flags as they stand at that moment.
 */
using Valley.Battle;

namespace Valley.ContentBuild;

/// <summary>Walks over a map by the battle's own rules.</summary>
internal sealed class MapWalk
{
    private readonly Map _map = new();
    private readonly PathFinding _paths;
    /// <summary>
    /// Takes the path of each search; HasWay passes on only whether there was one.
    /// </summary>
    private readonly List<SVector3> _way = [];

    public MapWalk(MapData data)
    {
        _map.LoadMapFile(data);
        _paths = new PathFinding(_map);
        // A capture point's core is listed with its element, not among the map's blocked cells, so
        // it is shut here before the first search.
        Set(data.ElementsDataList.Where(element => element.ElementTileType == ETileType.EMachine).SelectMany(CellsOf), isShut: true);
    }

    public IEnumerable<Cell> Cells =>
        from row in Enumerable.Range(0, _map.rowCount) from column in Enumerable.Range(0, _map.columnCount) select _map[row, column]!;

    public Cell? At(int x, int z) => _map.GetCellByWorldPos(new SVector3(x, 0, z));

    /// <summary>Whoever is put beyond the rim stands at it.</summary>
    public Cell Inside(int x, int z) => _map.GetCellByWorldPos(_map.Inside(new SVector3(x, 0, z)))!;

    public Cell? At((int Row, int Column) place) => _map[place.Row, place.Column];

    public IEnumerable<Cell> CellsOf(ElementItemData element) => (element.CellList ?? []).Select(cell => _map[cell.x, cell.z]!);

    public void Set(IEnumerable<Cell> cells, bool isShut)
    {
        // Opening writes 0 whatever the flag was before.
        foreach (Cell cell in cells) cell.mFlagValue = isShut ? ObstacleType.All : (byte)0;
    }

    public bool HasWay(Cell from, Cell to) => _paths.CalculatePath(from.centerPos, to.centerPos, _way, 0, ObstacleType.All);

    /// <summary>All ground that a unit can come to from here.</summary>
    public HashSet<Cell> GroundFrom(Cell start)
    {
        List<Cell> ground = [];
        _paths.CollectGround(start, ground, ObstacleType.All);
        return [.. ground];
    }
}

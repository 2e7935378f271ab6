/*
 * Checks a finished battle map and reports what is wrong as faults at the lines of its source. The
 * static Run counts the elements that the rest relies on, then picks the checks for the kind of
 * map. The constructor walks the ground from the first home, and the instance's Run measures the
 * elements against that ground. Derived checks extend Run and use the protected helpers. Positions
 * and sizes are whole numbers, 1000 to the metre.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>What every battle map must hold, so that nobody gets stuck and everything can be reached and struck.</summary>
internal class MapCheck
{
    /// <summary>From the middle of a born area to the places of the second and third player.</summary>
    private const int BetweenBornPlaces = 3000;

    /// <summary>How far the middle of a unit may be for a near hero: his reach and the unit's radius.</summary>
    private const int ReachOfTower = 3500;
    /// <summary>
    /// A base is given 500 more than a tower; ReachOf chooses between the two.
    /// </summary>
    private const int ReachOfBase = 4000;

    private readonly MapMaker _map;
    private readonly PackOutput _output;

    protected MapCheck(MapMaker map, TableSet tables, PackOutput output)
    {
        _map = map;
        _output = output;
        Tables = tables;
        Walk = new MapWalk(map.Data);
        // Ordered by camp, so Homes[0] belongs to the lower one. Run has made sure that there are
        // two born areas before this is built.
        Homes = [.. Of(ETileType.EBorn).OrderBy(element => element.Camp).Select(element => At(element)!)];
        Ground = Walk.GroundFrom(Homes[0]);
    }

    protected TableSet Tables { get; }

    protected MapWalk Walk { get; }

    protected Cell[] Homes { get; }

    /// <summary>All that the players can come to.</summary>
    protected HashSet<Cell> Ground { get; }

    public static void Run(MapMaker map, bool isGuide, TableSet tables, PackOutput output)
    {
        Dictionary<ETileType, int> kinds = map.Data.ElementsDataList.CountBy(element => element.ElementTileType).ToDictionary();
        // This must come before any check is built, since the constructor and the instance's Run
        // take Homes[0] and Homes[1] for granted.
        if (kinds.GetValueOrDefault(ETileType.EBorn) != 2 || kinds.GetValueOrDefault(ETileType.EMachine) != 1)
        {
            output.Fault(new Fault(map.Sources.Values.First().Path, 2, 1, "a map needs one born area for each side and one capture point"));
            return;
        }
        // A map without a base is a duel. The tutorial's check comes on top of the other, not in
        // its place.
        if (!kinds.ContainsKey(ETileType.EBase)) new DuelCheck(map, tables, output).Run();
        else new ThreeLanesCheck(map, tables, output).Run();
        if (isGuide) new TutorialCheck(map, tables, output).Run();
    }

    public virtual void Run()
    {
        CheckRows();
        // Ground was walked from the first home, so it is enough to look for the second one in it.
        if (!Ground.Contains(Homes[1])) Report("there is no way from one side to the other");
        // Each cell that is open but out of reach is reported by itself, so one closed pocket can
        // give many faults.
        foreach (Cell cell in Walk.Cells.Where(cell => !cell.IsObstacle() && !Ground.Contains(cell)))
            Report($"the ground at {Place(cell)} is closed in");
        foreach (ElementItemData element in _map.Data.ElementsDataList) CheckPlace(element);
    }

    protected IEnumerable<ElementItemData> Of(params ETileType[] kinds) =>
        _map.Data.ElementsDataList.Where(element => kinds.Contains(element.ElementTileType));

    protected void Report(string text) => _output.Fault(new Fault(_map.Sources.Values.First().Path, 2, 1, text));

    /// <summary>
    /// The element's UId leads back to the line it was read from, and the fault points at its X
    /// column.
    /// </summary>
    protected void Report(ElementItemData element, string text) => _output.Fault(_map.Sources[element.UId].Fault(nameof(MapLine.X), text));

    protected void Report(TableRow row, string column, string text) => _output.Fault(row.Fault(column, text));

    protected Cell? At(ElementItemData element) => Walk.At(X(element), Z(element));

    /// <summary>
    /// Entry 0 of SpositionInfo holds the centre; entry 1, used further below, holds width and
    /// height.
    /// </summary>
    protected static int X(ElementItemData element) => element.SpositionInfo[0].ScenterPosX;

    protected static int Z(ElementItemData element) => element.SpositionInfo[0].ScenterPosZ;

    protected static string Place(Cell cell) => $"({cell.centerPos.x / 1000.0}, {cell.centerPos.z / 1000.0})";

    protected static bool IsNear(Cell cell, int x, int z, int distance)
    {
        // Squares are taken as long, since an int overflows from about 46 m on. The limit itself
        // is not near: 2100 and 2800 aside make exactly 3500, and fail for a tower.
        long dx = cell.centerPos.x - x, dz = cell.centerPos.z - z;
        return dx * dx + dz * dz < (long)distance * distance;
    }

    protected static int ReachOf(ElementItemData element) => element.ElementTileType == ETileType.EBase ? ReachOfBase : ReachOfTower;

    private void CheckRows()
    {
        HashSet<int> units = [.. Tables.Rows<Monsterattribute>().Select(row => row.Id)];
        HashSet<int> lands = [.. Tables.Rows<Landform>().Select(row => row.Id)];
        foreach (ElementItemData element in _map.Data.ElementsDataList)
        {
            bool isUnit = element.ElementTileType is ETileType.EBase or ETileType.EDefTower or ETileType.EAtkTower
                or ETileType.EWild or ETileType.ENeutralGuard or ETileType.EScarecrow;
            // These kinds need no row in a table, so their LogicID isn't looked at. Units are
            // looked up in Monsterattribute, and whatever else remains in Landform.
            bool isPlain = element.ElementTileType is ETileType.EGrass or ETileType.EDrawingBorn or ETileType.EAirWall;
            if (isPlain || (isUnit ? units : lands).Contains(element.LogicID)) continue;
            _output.Fault(_map.Sources[element.UId].Fault(nameof(MapLine.Logic), $"there is no {(isUnit ? "Monsterattribute" : "Landform")} {element.LogicID}"));
        }
    }

    private void CheckPlace(ElementItemData element)
    {
        switch (element.ElementTileType)
        {
            case ETileType.EBorn:
                // Three players stand side by side along x, at -3000, 0 and 3000 from the middle,
                // so the area must be at least 6000 wide.
                foreach (int aside in new[] { -BetweenBornPlaces, 0, BetweenBornPlaces }) Need(element, aside, 0);
                if (element.SpositionInfo[1].Swidth / 2 < BetweenBornPlaces) Report(element, "the outer players are born outside of the area");
                break;
            case ETileType.EBase or ETileType.EDefTower or ETileType.EAtkTower:
                CheckSides(element);
                break;
            case ETileType.EMachine:
                CheckPoint(element);
                break;
            case ETileType.EGrass or ETileType.EDrawingBorn or ETileType.ESpikeTrap or ETileType.EPortal:
                Need(element, 0, 0);
                CheckCorners(element);
                break;
            case ETileType.EWild or ETileType.EProp or ETileType.ENeutralGuard or ETileType.EScarecrow:
                Need(element, 0, 0);
                break;
        }
    }

    /// <summary>Its plate is painted as large as the map says: whoever stands on it must count.</summary>
    private void CheckPoint(ElementItemData element)
    {
        // Without a row the radius is 0, and any width but 0 is reported. A radius of 2500 asks
        // for a width of 5000.
        int radius = Tables.Rows<Landform>().FirstOrDefault(row => row.Id == element.LogicID)?.Arg16 ?? 0;
        if (element.SpositionInfo[1].Swidth != 2 * radius) Report(element, $"the point is taken within {radius / 1000.0} m, and must be twice as wide");
    }

    private void CheckCorners(ElementItemData element)
    {
        // The corners are tried 100 inside the edge, so that the cell asked for belongs to the
        // area and not to its neighbour. A width of 4000 and a height of 2000 give 1900 and 900
        // from the middle.
        const int inside = 100;
        int x = element.SpositionInfo[1].Swidth / 2 - inside, z = element.SpositionInfo[1].Sheight / 2 - inside;
        foreach ((int right, int up) in new[] { (-x, -z), (-x, z), (x, -z), (x, z) }) Need(element, right, up);
    }

    /// <summary>
    /// The offsets count from the element's centre. A place without a cell and a cell outside of
    /// Ground are reported alike, in metres.
    /// </summary>
    private void Need(ElementItemData element, int right, int up)
    {
        if (Walk.At(X(element) + right, Z(element) + up) is { } cell && Ground.Contains(cell)) return;
        Report(element, $"({(X(element) + right) / 1000.0}, {(Z(element) + up) / 1000.0}) can't be reached");
    }

    private void CheckSides(ElementItemData element)
    {
        // Each near cell falls into one of four quarters by whether it lies beyond the centre in x
        // and in z; equal counts as not beyond. Fewer than four distinct pairs means that one
        // quarter has no ground within reach.
        int sides = Ground.Where(cell => IsNear(cell, X(element), Z(element), ReachOf(element)))
            .Select(cell => (cell.centerPos.x > X(element), cell.centerPos.z > Z(element))).Distinct().Count();
        if (sides < 4) Report(element, "near heroes can't strike it from all sides");
    }
}

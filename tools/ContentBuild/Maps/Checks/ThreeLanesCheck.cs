/*
 * Adds to the common map checks what a map with three lanes needs: the number of bases, free hero
 * places, paired portals, attack towers in range, ways home and open lanes. Run does the common
 * checks first and then goes through these, passing each finding to Report. Distances are in
 * millimetres, but lanes are numbered in metres and scaled where they are sampled.
 */
using Valley.Battle;

namespace Valley.ContentBuild;

/// <summary>Three against three: lanes, towers and portals in pairs, and monsters that find home.</summary>
internal sealed class ThreeLanesCheck(MapMaker map, TableSet tables, PackOutput output) : MapCheck(map, tables, output)
{
    private const int MonsterRange = 10500;
    private const int AttackTowerRange = 20000;
    private const int LaneDistance = 16;

    /// <summary>Where the heroes of the sandbox and of the tutorial are put or sent, in millimetres.</summary>
    private static readonly (int X, int Z)[] _heroPlaces =
    [
        (4750, -2010), (0, 21500), (0, -21500), (25600, -500), (25000, 500), (17000, 22500), (18000, 22000),
        (62000, 27200), (55200, 41900), (49950, -31430), (67660, -31430), (-49200, -12700), (-54160, -220),
    ];

    public override void Run()
    {
        base.Run();
        if (Of(ETileType.EBase).Count() != 2 || Of(ETileType.ENeutralGuard).Count() > 2 || !Of(ETileType.EDefTower).Any())
            Report("a map needs a base and a tower for each side, and at most two guards");
        foreach ((int x, int z) in _heroPlaces.Where(place => !Ground.Contains(Walk.Inside(place.X, place.Z))))
            Report($"the game puts a hero on blocked ground at ({x / 1000.0}, {z / 1000.0})");
        // A row used by one portal or by three is reported once, at the first portal of its group.
        foreach (IGrouping<int, ElementItemData> group in Of(ETileType.EPortal).GroupBy(portal => portal.LogicID).Where(group => group.Count() != 2))
            Report(group.First(), "a portal needs exactly one other with the same row");
        foreach (ElementItemData tower in Of(ETileType.EAtkTower).Where(tower => !ReachesTower(tower)))
            Report(tower, "the attack tower reaches no tower of the other side");
        foreach (ElementItemData monster in Of(ETileType.EWild)) CheckWayHome(monster);
        foreach (int lane in new[] { -LaneDistance, 0, LaneDistance }) CheckLane(lane);
    }

    private bool ReachesTower(ElementItemData tower) => Of(ETileType.EDefTower)
        .Any(target => target.Camp != tower.Camp && IsNear(At(target)!, X(tower), Z(tower), AttackTowerRange));

    /// <summary>A monster that finds no way home stands still for ever.</summary>
    private void CheckWayHome(ElementItemData monster)
    {
        Cell home = At(monster)!;
        // The distance is tested first, so a path is searched only from ground within 10.5 m. The
        // search ends at the first lost cell, which gives at most one report for a monster.
        if (Ground.FirstOrDefault(cell => IsNear(cell, X(monster), Z(monster), MonsterRange) && !Walk.HasWay(cell, home)) is { } lost)
            Report(monster, $"it finds no way home from {Place(lost)}");
    }

    private void CheckLane(int lane)
    {
        const int widest = 3000;
        for (int x = -35000; x <= 35000; x += 5000)
        {
            // One free spot is enough: the middle, 2 m to one side or 3 m to the other. Lane 16 is
            // probed at z 16001, 18001 and 13001; the odd millimetre keeps the point off the
            // border between two cells of 1 m.
            bool isOpen = new[] { 0, 2000, -widest }.Any(aside => Ground.Contains(Walk.At(x + 1, lane * 1000 + aside + 1)!));
            if (!isOpen) Report($"the lane at z {lane} is shut at x {x / 1000}");
        }
    }
}

/*
 * Adds to the common checks that the walls of light hold: it shuts their cells, walks from both
 * homes, and opens them again.
 */
using Valley.Battle;

namespace Valley.ContentBuild;

/// <summary>One against one: until the fight begins, walls of light keep both players in their corners.</summary>
internal sealed class DuelCheck(MapMaker map, TableSet tables, PackOutput output) : MapCheck(map, tables, output)
{
    public override void Run()
    {
        base.Run();
        ElementItemData[] walls = [.. Of(ETileType.EAirWall)];
        Cell[] shut = [.. walls.SelectMany(Walk.CellsOf)];
        // The return also guards Min and walls[0], which need at least one entry.
        if (shut.Length == 0)
        {
            Report("no wall keeps the players apart");
            return;
        }
        int nearest = shut.Min(cell => Math.Abs(cell.centerPos.x));
        Walk.Set(shut, isShut: true);
        // Whoever gets nearer to the line x = 0 than any wall cell has passed the wall.
        if (Homes.Any(home => Walk.GroundFrom(home).Any(cell => Math.Abs(cell.centerPos.x) < nearest))) Report(walls[0], "the wall leaks");
        Walk.Set(shut, isShut: false);
        foreach (ElementItemData born in Of(ETileType.EBorn))
        {
            // With the wall at 6000, an area at 10000 may be 6000 wide: 7000 is more than 6500.
            if (Math.Abs(X(born)) - born.SpositionInfo[1].Swidth / 2 <= nearest + 500) Report(born, "the born area reaches into the wall");
        }
    }
}

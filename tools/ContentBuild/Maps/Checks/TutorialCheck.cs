/*
 * Plays the tutorial's steps in table order and reports those that the standing fences spoil. Run
 * keeps the set of fences that are up; for each step it shuts their cells in the walk grid,
 * collects the ground that can be reached from the first home, lets CheckStep judge it and opens
 * the cells again. CellsOf turns the resource rows into cells beforehand, as fences where a step
 * opens them and as arrows otherwise.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>
/// The fences of the tutorial keep the player where the next step happens. A fence is one arm along the row and one
/// along the column of its first cell, both without their last cell; an arrow is a straight line.
/// </summary>
internal sealed class TutorialCheck(MapMaker map, TableSet tables, PackOutput output) : MapCheck(map, tables, output)
{
    private const int WalkTo = 1;
    private const int TouchScreen = 4;
    private const int Defeat = 5;

    /// <summary>A fenced player has at most this many cells.</summary>
    private const int LargestPen = 1200;

    public override void Run()
    {
        TableRow[] steps = [.. Tables.Rows(typeof(Novice))];
        HashSet<int> fences = [.. steps.SelectMany(step => ((Novice)step.Record).OpenWall)];
        // Done once before the steps, so a row on blocked ground is reported once, however many
        // steps use it. Two rows with the same id would throw here.
        Dictionary<int, Cell[]> cells = Tables.Rows(typeof(Noviceresource)).ToDictionary(row => ((Noviceresource)row.Record).Id, row => CellsOf(row, fences));
        HashSet<int> up = new();
        foreach (TableRow row in steps)
        {
            Novice step = (Novice)row.Record;
            up.UnionWith(step.OpenWall);
            // Closing comes after opening, so a fence that one step both opens and closes is down
            // for that step.
            up.ExceptWith(step.CloseWall);
            Cell[] shut = [.. up.Where(cells.ContainsKey).SelectMany(id => cells[id])];
            Walk.Set(shut, isShut: true);
            CheckStep(row, step, Walk.GroundFrom(Homes[0]), isFenced: up.Count > 0);
            // All cells are opened and the next step shuts its own anew, so a cell shared by two
            // fences stays shut while either is up.
            Walk.Set(shut, isShut: false);
        }
        if (up.Count > 0) Report(steps[^1], nameof(Novice.CloseWall), $"fence {up.First()} stays for ever");
    }

    private void CheckStep(TableRow row, Novice step, HashSet<Cell> room, bool isFenced)
    {
        // A gap shows as too much ground: with a fence up, 1200 cells pass and 1201 are a leak.
        bool leaks = isFenced && room.Count > LargestPen;
        if (leaks) Report(row, nameof(Novice.OpenWall), "the fence leaks");
        if (step.EventType == WalkTo && !room.Any(cell => IsNear(cell, step.TargetPos[0], step.TargetPos[2], 6000)))
            Report(row, nameof(Novice.TargetPos), "the way leads behind the fence");
        if (step.EventType == TouchScreen && step.ClickOnLocation.Count != 8)
            Report(row, nameof(Novice.ClickOnLocation), "eight numbers are needed");
        // One reachable target is enough. A unit that no element of the map has is reported too,
        // as there is nothing to find.
        if (step.EventType == Defeat && !Elements(step.TemplateId).Any(target => room.Any(cell => IsNear(cell, X(target), Z(target), ReachOf(target)))))
            Report(row, nameof(Novice.TemplateId), "its target stands behind the fence");
    }

    private Cell[] CellsOf(TableRow row, HashSet<int> fences)
    {
        Noviceresource resource = (Noviceresource)row.Record;
        (int column, int line) = (resource.Initial[0], resource.Initial[1]);
        (int lastColumn, int lastLine) = (resource.Destination[0], resource.Destination[1]);
        // The table gives the column first, a place the row first. A fence from 3, 5 to 6, 7
        // covers columns 3, 4 and 5 of row 5, then rows 5 and 6 of column 3.
        IEnumerable<(int, int)> places = fences.Contains(resource.Id)
            ? Range(column, lastColumn).Select(at => (line, at)).Concat(Range(line, lastLine).Select(at => (at, column)))
            : Arrow((line, column), (lastLine, lastColumn));
        Cell[] cells = [.. places.Select(place => Walk.At(place)).OfType<Cell>()];
        if (cells.Any(cell => !Ground.Contains(cell))) Report(row, nameof(Noviceresource.Initial), "it lies on blocked ground");
        return cells;
    }

    private IEnumerable<ElementItemData> Elements(int unit) => Of(Enum.GetValues<ETileType>()).Where(element => element.LogicID == unit);

    private static IEnumerable<int> Range(int from, int to)
    {
        // Counts up or down: 3 to 6 gives 3, 4, 5 and 6 to 3 gives 6, 5, 4. Equal ends give
        // nothing.
        for (int at = from; at != to; at += Math.Sign(to - from)) yield return at;
    }

    private static IEnumerable<(int, int)> Arrow((int Row, int Column) from, (int Row, int Column) to)
    {
        const int points = 100;
        for (int i = 0; i < points; i++)
        {
            // Dividing by 99 makes the last point fall on the far end. Cells may come more than
            // once; up to 99 cells along the longer axis none is skipped.
            double part = i / (points - 1.0);
            yield return ((int)Math.Round(from.Row + (to.Row - from.Row) * part), (int)Math.Round(from.Column + (to.Column - from.Column) * part));
        }
    }
}

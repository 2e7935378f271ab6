/*
 * Checks Map and PathFinding on small maps that Draw builds from rows of text. A map is centred on
 * the origin, its first row has the greatest z, its first column the lowest x, and a cell is 1000
 * units wide. The tests cover the conversion between cells and positions, the search for a path,
 * the look along a straight line, and the correction of positions that are blocked.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>Maps are drawn: '#' blocks, each letter is a cell of 1 m.</summary>
public class PathFindingTests
{
    private const byte All = ObstacleType.All;

    /// <summary>
    /// CalculatePath replaces the content: a test that searches twice finds only the second path
    /// here, and a failed search leaves the list empty.
    /// </summary>
    private readonly List<SVector3> _path = [];

    [Fact]
    public void CellsAndPositions()
    {
        Map map = Draw("...", ".#.");
        // Two rows of three cells reach from -1500 to 1500 on x and from -1000 to 1000 on z, so
        // the first centre is 500 inside the top left corner on both axes.
        Assert.Equal(new SVector3(-1000, 0, 500), map[0, 0]!.centerPos);
        Assert.Equal(new SVector3(1000, 0, -500), map[1, 2]!.centerPos);
        Assert.Same(map[0, 0], map.GetCellByWorldPos(new(-1499, 0, 999)));
        // x = -1700 lies 200 beyond the left edge and still yields the first column, while 1600,
        // 100 beyond the right edge, yields null.
        Assert.Same(map[1, 0], map.GetCellByWorldPos(new(-1700, 0, -1)));
        Assert.Null(map.GetCellByWorldPos(new(1600, 0, 0)));
        Assert.False(map.IsReachable(new(1600, 0, 0), All));
        // Map positions are measured from the top left corner: x is the way down, 1000 + 500 =
        // 1500, and y the way across, 1500 - 1000 = 500.
        Assert.Equal(new SVector3(1500, 500, 0), map.GetMapPos(map[1, 0]!.centerPos));

        // A cell blocks only for callers whose mask shares a bit with its flag, so the same cell
        // is free for one mask and closed for the other.
        map[1, 1]!.mFlagValue = ObstacleType.DynamicObstacleUnit;
        Assert.True(map.IsReachable(map[1, 1]!.centerPos, ObstacleType.StaticObstacle));
        Assert.False(map.IsReachable(map[1, 1]!.centerPos, All));
    }

    [Fact]
    public void AWayRoundAWallHasItsCornersOnly()
    {
        Map map = Draw(
            ".........",
            "..#####..",
            "......#..",
            "......#..");
        // The start is off its cell's centre to show that the path begins at the exact position
        // given.
        SVector3 start = map[3, 2]!.centerPos + new SVector3(100, 0, 200);
        SVector3 target = map[3, 8]!.centerPos;
        Assert.True(new PathFinding(map).CalculatePath(start, target, _path, 0, All));
        // Cells between two corners are left out, even where the remaining stretch, such as the
        // last one, runs at an odd slant.
        Assert.Equal([start, map[2, 1]!.centerPos, map[0, 1]!.centerPos, map[0, 7]!.centerPos, target], _path);
    }

    [Fact]
    public void NobodySqueezesBetweenTwoCorners()
    {
        Map map = Draw(
            ".#.",
            "#..",
            "...");
        // The only way out of the first cell is the diagonal between two blocked cells that touch
        // at their corners, and it is closed.
        Assert.False(new PathFinding(map).CalculatePath(map[0, 0]!.centerPos, map[2, 2]!.centerPos, _path, 0, All));
        Assert.Empty(_path);
        Assert.Same(map[1, 0], new PathFinding(map).GetBarrier(map[0, 0]!.centerPos, map[1, 1]!.centerPos, All));
    }

    /// <summary>The way crosses as many lines between rows as between columns.</summary>
    [Fact]
    public void NoWayLeadsThroughTheMiddleOfAStone()
    {
        Map map = Draw(
            "...",
            ".#.",
            "...");
        // The line crosses the column border x = -500 at z = 975 and the row border z = 500 at x =
        // -183, so it enters the middle cell from above and must report it.
        Assert.Same(map[1, 1], new PathFinding(map).GetBarrier(new(-750, 0, 1350), new(650, 0, -750), All));
    }

    [Fact]
    public void ABlockedTargetCanBeApproached()
    {
        Map map = Draw(
            ".........",
            "......#..",
            ".........");
        PathFinding paths = new(map);
        SVector3 start = map[1, 0]!.centerPos;
        SVector3 target = map[1, 6]!.centerPos;
        Assert.False(paths.CalculatePath(start, target, _path, 0, All));
        // The range of 1500 lets the path end in a free cell near the blocked target. The cell
        // before it is 1000 away and is the last stop, whereas a range of 0 found no path.
        Assert.True(paths.CalculatePath(start, target, _path, 1500, All));
        Assert.Equal([start, map[1, 5]!.centerPos], _path);
        // Start and target share a cell, so the path is just these two exact positions.
        Assert.True(paths.CalculatePath(start, start + new SVector3(1, 0, 1), _path, 0, All));
        Assert.Equal([start, start + new SVector3(1, 0, 1)], _path);
    }

    [Fact]
    public void WhoRunsIntoAWallStopsBeforeItOrSlides()
    {
        Map map = Draw(
            ".....",
            "...#.",
            "...#.");
        PathFinding paths = new(map);
        SVector3 start = map[1, 1]!.centerPos;
        SVector3 stop = start + new SVector3(2000, 0, 0);
        Assert.True(paths.GetReachablePosition(start, ref stop, false, All));
        // The wall begins 1500 from the start, and the stop is placed 20 before it. The return
        // value is true when the wish was altered by an obstacle.
        Assert.Equal(start + new SVector3(1480, 0, 0), stop);
        SVector3 slide = start + new SVector3(1600, 0, 400);
        Assert.True(paths.GetReachablePosition(start, ref slide, true, All));
        // When sliding, the part of the move along the wall is kept in full.
        Assert.Equal(start.z + 400, slide.z);
        // This point lies exactly on the border between the wall and the free cell. The 100 toward
        // the wall are dropped, and the 800 along it remain.
        SVector3 edge = map[1, 4]!.centerPos + new SVector3(-500, 0, 0);
        SVector3 along = edge + new SVector3(-100, 0, -800);
        Assert.True(paths.GetReachablePosition(edge, ref along, true, All));
        Assert.Equal(edge + new SVector3(0, 0, -800), along);
        SVector3 free = start + new SVector3(0, 500, 900);
        Assert.False(paths.GetReachablePosition(start, ref free, true, All));
        // An unhindered move returns false, yet its height is still set to 0.
        Assert.Equal(start + new SVector3(0, 0, 900), free);
        SVector3 outside = new(90000, 0, 0);
        Assert.False(paths.GetReachablePosition(start, ref outside, true, All));
        // A goal outside the map is replaced by the start, and the return value is false here as
        // well.
        Assert.Equal(start, outside);
    }

    [Fact]
    public void TheNearestFreePlaceLiesJustInsideItsCell()
    {
        Map map = Draw(
            ".....",
            ".###.",
            ".###.",
            ".###.",
            ".....");
        PathFinding paths = new(map);
        SVector3 free = map[0, 0]!.centerPos;
        Assert.True(paths.SamplePosition(ref free, 10000, All));
        // A position that is already free is not moved, not even to its cell's border.
        Assert.Equal(map[0, 0]!.centerPos, free);
        SVector3 near = map[2, 2]!.centerPos;
        // From the middle of the block the nearest free cell begins 1500 away. A radius of 1000
        // fails and must leave the position as it was, while 3000 is enough.
        Assert.False(paths.SamplePosition(ref near, 1000, All));
        Assert.Equal(map[2, 2]!.centerPos, near);
        Assert.True(paths.SamplePosition(ref near, 3000, All));
        Assert.True(map.IsReachable(near, All));
    }

    private static Map Draw(params string[] rows)
    {
        // The first row sets the column count, so all rows have to be equally long.
        MapData data = new() { CellSize = 1, RowCount = rows.Length, ColumnCount = rows[0].Length, CellList = [] };
        for (int row = 0; row < rows.Length; row++)
        {
            for (int column = 0; column < rows[row].Length; column++)
            {
                if (rows[row][column] == '#')
                {
                    // In the map data x holds the row and z the column, unlike in world positions.
                    data.CellList.Add(new CellData { x = row, z = column, Obstacle = All });
                }
            }
        }
        // This entry lies one row below the map, so every drawn map also checks that LoadMapFile
        // copes with cells outside its range.
        data.CellList.Add(new CellData { x = rows.Length, z = 0, Obstacle = All });
        Map map = new();
        map.LoadMapFile(data);
        return map;
    }
}

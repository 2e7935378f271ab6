/*
 * Checks that InitTerrainData cuts an uneven footprint into one strip for each unbroken run of
 * cells in a row.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.BattleView;

public sealed class TerrainTests : EngineTest
{
    [Fact]
    public void Footprint_with_holes_falls_into_runs()
    {
        ElementItemData element = new()
        {
            MapInfo = [[1, 1, 0, 1], [0, 1, 1, 1]],
            CellList = [At(0, 0), At(1, 0), At(3, 0), At(1, 1), At(2, 1), At(3, 1)],
        };
        List<TerrainSpositionInfo> found = new Node("terrain").Add<TerrainControl>().InitTerrainData(element, new Vector3(2, 0, 2));
        // The expected x is the middle cell of the run, rounded down, less 2, times 1000: cells 0
        // and 1 give -2000, cell 3 gives 1000, cells 1 to 3 give 0.
        Assert.Equal([(-2000, 2000, 2000), (1000, 2000, 1000), (0, 1000, 3000)], found.Select(it => (it.ScenterPosX, it.ScenterPosZ, it.Swidth)));
    }

    private static CellData At(int x, int z) => new() { x = x, z = z };
}

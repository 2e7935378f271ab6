using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// Finds the rectangles that a map element covers from its footprint, for tools that lay maps out in a scene. The battle
/// itself reads them from the map's file.
/// </summary>
public sealed class TerrainControl : Behaviour
{
    private const int MillimetresInMetre = 1000;

    private float _worldCenterX, _worldCenterZ;

    public int UID { get; set; }

    /// <summary>All that has been found so far.</summary>
    public List<TerrainSpositionInfo> SpositionInfoInitList { get; } = [];

    /// <summary>One rectangle for a full footprint, else one for each run of cells.</summary>
    /// <param name="WorldCenter">Counted in cells of a metre.</param>
    public List<TerrainSpositionInfo> InitTerrainData(ElementItemData TerrainData, Vector3 WorldCenter)
    {
        (_worldCenterX, _worldCenterZ) = (WorldCenter.X, WorldCenter.Z);
        int[][] mask = TerrainData.MapInfo ?? [];
        List<CellData> covered = TerrainData.CellList ?? [];
        if (covered.Count == 0) return SpositionInfoInitList;
        if (mask.All(line => !line.Contains(0))) Add(covered, mask.Length, mask[0].Length);
        else foreach (int[] line in mask) covered = AddRuns(line, covered);
        return SpositionInfoInitList;
    }

    /// <returns>The covered cells of the lines that follow.</returns>
    private List<CellData> AddRuns(int[] line, List<CellData> covered)
    {
        for (int start = 0; start < line.Length; start++)
        {
            int length = line.Skip(start).TakeWhile(cell => cell != 0).Count();
            if (length == 0) continue;
            Add(covered[..length], 1, length);
            covered = covered[length..];
            start += length;
        }
        return covered;
    }

    private void Add(List<CellData> cells, int height, int width) => SpositionInfoInitList.Add(new TerrainSpositionInfo
    {
        ScenterPosX = (int)(((cells[0].x + cells[^1].x) / 2 - _worldCenterX) * MillimetresInMetre),
        ScenterPosZ = (int)((_worldCenterZ - (cells[0].z + cells[^1].z) / 2) * MillimetresInMetre),
        Sheight = height * MillimetresInMetre,
        Swidth = width * MillimetresInMetre,
    });
}

namespace Valley.Battle;

/// <summary>A battle map as its file tells it: the grid, the blocked cells and what stands on it.</summary>
public sealed class MapData
{
    public int Id;

    /// <summary>Edge of a cell in whole metres.</summary>
    public int CellSize;

    public int RowCount;

    public int ColumnCount;

    public List<CellData>? CellList;

    /// <summary>In the order in which the world is built and unit ids are drawn.</summary>
    public List<ElementItemData> ElementsDataList = [];
}

namespace Valley.Battle;

/// <summary>
/// The battle's grid of square cells, centred on the world's origin. Row 0 lies at the largest z, column 0 at the
/// smallest x.
/// </summary>
public sealed partial class Map
{
    private const int MillimetresInMetre = 1000;

    private Cell[] _cells = [];
    private int _halfHeight;
    private int _halfWidth;

    public int width { get; private set; }

    public int height { get; private set; }

    public int cellSize { get; private set; }

    public int rowCount { get; private set; }

    public int columnCount { get; private set; }

    public SVector3 centerPos { get; private set; }

    public Cell? this[int row, int column] => IsValidateCell(row, column) ? _cells[column + row * columnCount] : null;

    public void LoadMapFile(MapData data)
    {
        cellSize = data.CellSize * MillimetresInMetre;
        rowCount = data.RowCount;
        columnCount = data.ColumnCount;
        height = rowCount * cellSize;
        width = columnCount * cellSize;
        _halfHeight = height / 2;
        _halfWidth = width / 2;
        centerPos = SVector3.zero;
        CreateCells();
        foreach (CellData record in data.CellList ?? [])
        {
            if (this[record.x, record.z] is { } cell)
            {
                cell.mFlagValue = (byte)record.Obstacle;
            }
        }
    }

    /// <summary>
    /// None outside the grid. Divisions truncate, so a point less than one cell beyond the top or left edge still
    /// belongs to the first row or column.
    /// </summary>
    public Cell? GetCellByWorldPos(SVector3 pos) =>
        this[CMath.Div(_halfHeight - pos.z, cellSize), CMath.Div(pos.x + _halfWidth, cellSize)];

    /// <summary>The place itself, or the nearest to it where somebody can stand: nobody gets onto the outermost cells.</summary>
    public SVector3 Inside(SVector3 place)
    {
        int x = _halfWidth - cellSize - cellSize / 2, z = _halfHeight - cellSize - cellSize / 2;
        return new SVector3(CMath.Clamp(place.x, -x, x), place.y, CMath.Clamp(place.z, -z, z));
    }

    public bool IsReachable(SVector3 pos, byte mask) => GetCellByWorldPos(pos)?.Walkable(mask) ?? false;

    public bool IsValidateCell(int row, int column) =>
        (uint)row < (uint)rowCount && (uint)column < (uint)columnCount;

    /// <summary>Thousandths of a cell from the top edge (x, along the rows) and from the left edge (y).</summary>
    public SVector3 GetMapPos(SVector3 pos) => new(
        (int)CMath.Div((_halfHeight - pos.z) * 1000L, cellSize),
        (int)CMath.Div((pos.x + _halfWidth) * 1000L, cellSize),
        0);

    private void CreateCells()
    {
        _cells = new Cell[rowCount * columnCount];
        for (int row = 0; row < rowCount; row++)
        {
            for (int column = 0; column < columnCount; column++)
            {
                SVector3 center = new(
                    cellSize / 2 + column * cellSize - _halfWidth, 0, _halfHeight - cellSize / 2 - row * cellSize);
                _cells[column + row * columnCount] = new Cell(center, 0)
                {
                    rowIndex = (short)row,
                    columnIndex = (short)column,
                };
            }
        }
    }
}

using Valley.Art;
using Valley.Battle;

namespace Valley.ContentBuild;

/// <summary>Which cells of a map are blocked. Whatever is blocked on one side is blocked on the other.</summary>
public sealed class MapGround
{
    /// <summary>Rocks reach a little beyond the trees of a grove.</summary>
    private const double GroveRim = 0.25;

    // Near heroes reach 4 m to the middle of a base and 3.5 m to that of a tower.
    private const double BaseRadius = 3;
    private const double TowerRadius = 1.6;

    private readonly int _rows;
    private readonly int _columns;
    private readonly bool[,] _blocked;

    public MapGround(MapFile file)
    {
        _rows = (int)file.Map.Height;
        _columns = (int)file.Map.Width;
        _blocked = new bool[_rows, _columns];
        Block((x, z) => Math.Abs(x) > _columns / 2 - 1 || Math.Abs(z) > _rows / 2 - 1);
        foreach (TableRow line in file.Lines) BlockUnder((MapLine)line.Record);
    }

    /// <summary>All cells from the upper left, row by row.</summary>
    public IEnumerable<(int Row, int Column)> Cells =>
        from row in Enumerable.Range(0, _rows) from column in Enumerable.Range(0, _columns) select (row, column);

    public bool IsBlocked((int Row, int Column) cell) => _blocked[cell.Row, cell.Column];

    /// <summary>The middle of a cell in metres; the map's own middle is 0, 0.</summary>
    public (double X, double Z) Centre((int Row, int Column) cell) =>
        (cell.Column + 0.5 - _columns / 2.0, _rows / 2.0 - 0.5 - cell.Row);

    private void BlockUnder(MapLine line)
    {
        switch (line.What)
        {
            case nameof(GroundCover.Octagon): Block((x, z) => Math.Abs(x) + Math.Abs(z) > line.Radius); break;
            case nameof(GroundCover.Woods): Block((x, z) => Math.Abs(x - line.X) < line.Width / 2 && Math.Abs(z - line.Z) < line.Height / 2); break;
            case nameof(GroundCover.Grove): BlockDisc(line, line.Radius + GroveRim); break;
            case nameof(GroundCover.Fountain): BlockDisc(line, line.Radius); break;
            case nameof(GroundCover.Lantern) or nameof(GroundCover.Kerb) or nameof(GroundCover.Post) or nameof(GroundCover.Column): BlockCell(line); break;
            case nameof(ETileType.EBase): BlockDisc(line, BaseRadius); break;
            case nameof(ETileType.EDefTower) or nameof(ETileType.EAtkTower): BlockDisc(line, TowerRadius); break;
        }
    }

    private void BlockDisc(MapLine line, double radius) =>
        Block((x, z) => (x - line.X) * (x - line.X) + (z - line.Z) * (z - line.Z) <= radius * radius);

    private void BlockCell(MapLine line) =>
        Block((x, z) => Math.Floor(x) == Math.Floor(line.X) && Math.Ceiling(z) == Math.Ceiling(line.Z));

    /// <summary>Blocks each cell whose middle passes, and the one opposite.</summary>
    private void Block(Func<double, double, bool> isBlocked)
    {
        foreach ((int Row, int Column) cell in Cells)
        {
            (double x, double z) = Centre(cell);
            if (!isBlocked(x, z)) continue;
            _blocked[cell.Row, cell.Column] = true;
            _blocked[_rows - 1 - cell.Row, _columns - 1 - cell.Column] = true;
        }
    }
}

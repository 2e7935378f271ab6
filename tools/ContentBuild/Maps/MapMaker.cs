using Valley.Battle;

namespace Valley.ContentBuild;

/// <summary>Turns the lines of a map into what the battle reads: grid, blocked cells and elements.</summary>
public sealed class MapMaker
{
    private const int MillimetresInMetre = 1000;
    private const int HalfTurn = 180;
    private const int BlockedForAll = 255;

    private readonly MapFile _file;
    private readonly bool _isGuide;
    private readonly MapGround _ground;

    public MapMaker(MapFile file, bool isGuide)
    {
        _file = file;
        _isGuide = isGuide;
        _ground = new MapGround(file);
        Data = new MapData
        {
            Id = isGuide ? file.Map.GuideLogic : file.Map.Logic,
            CellSize = 1,
            RowCount = (int)file.Map.Height,
            ColumnCount = (int)file.Map.Width,
            CellList = [.. _ground.Cells.Where(_ground.IsBlocked).Select(cell => Cell(cell, BlockedForAll))],
        };
        AddElements();
    }

    public MapData Data { get; }

    /// <summary>The line from which each element was made, by its UId.</summary>
    public Dictionary<int, TableRow> Sources { get; } = [];

    /// <summary>
    /// All of one kind on the blue side, then all of it on the red side in the same order. Unit ids follow this order,
    /// so both sides must have it alike.
    /// </summary>
    private void AddElements()
    {
        IEnumerable<TableRow> elements = _file.Lines.Where(row => Enum.TryParse(((MapLine)row.Record).What, out ETileType _));
        foreach (IGrouping<string, TableRow> kind in elements.GroupBy(row => ((MapLine)row.Record).What))
        {
            foreach (TableRow row in kind) Add(row, isRed: false);
            foreach (TableRow row in kind.Where(row => row.Record is not MapLine { X: 0, Z: 0 })) Add(row, isRed: true);
        }
    }

    private void Add(TableRow row, bool isRed)
    {
        MapLine line = (MapLine)row.Record;
        ETileType tile = Enum.Parse<ETileType>(line.What);
        EnumElementType look = Enum.Parse<EnumElementType>(isRed && line.RedLook.Length > 0 ? line.RedLook : line.Look);
        ElementItemData element = new()
        {
            UId = Data.ElementsDataList.Count + 1,
            Id = (int)look,
            LogicID = LogicOf(line, isRed),
            Angle = (line.Angle + (isRed ? HalfTurn : 0)) % 360,
            Camp = CampOf(tile, isRed),
            ElementType = look,
            ElementTileType = tile,
            MapInfo = [],
            CellList = CellsOf(tile, line, isRed),
            SpositionInfo = PlacesOf(line, isRed),
        };
        Data.ElementsDataList.Add(element);
        Sources.Add(element.UId, row);
    }

    private int LogicOf(MapLine line, bool isRed)
    {
        if (_isGuide && isRed && line.GuideRedLogic > 0) return line.GuideRedLogic;
        return _isGuide && line.GuideLogic > 0 ? line.GuideLogic : line.Logic;
    }

    private static ECamp CampOf(ETileType tile, bool isRed)
    {
        bool belongsToSide = tile is ETileType.EBase or ETileType.EBorn or ETileType.EDefTower or ETileType.EAtkTower;
        if (!belongsToSide) return ECamp.ENeutral;
        return isRed ? ECamp.ERed : ECamp.EBlue;
    }

    /// <summary>A capture point blocks its solid core, a wall of light all free ground below it while it stands.</summary>
    private List<CellData> CellsOf(ETileType tile, MapLine line, bool isRed)
    {
        (float width, float height) = tile switch
        {
            ETileType.EMachine => (2f, 2f),
            ETileType.EAirWall => (line.Width, line.Height),
            _ => (0f, 0f),
        };
        float side = isRed ? -1 : 1;
        return [.. _ground.Cells.Where(cell => !_ground.IsBlocked(cell) && Covers(cell)).Select(cell => Cell(cell, 1))];

        bool Covers((int, int) cell)
        {
            (double x, double z) = _ground.Centre(cell);
            return Math.Abs(x - side * line.X) < width / 2 && Math.Abs(z - side * line.Z) < height / 2;
        }
    }

    /// <summary>The anchor first; an area needs its rectangle once more after it.</summary>
    private static List<TerrainSpositionInfo> PlacesOf(MapLine line, bool isRed)
    {
        int side = isRed ? -1 : 1;
        bool isArea = line.Width > 0;
        return [.. Enumerable.Range(0, isArea ? 2 : 1).Select(_ => new TerrainSpositionInfo
        {
            ScenterPosX = side * Millimetres(line.X),
            ScenterPosZ = side * Millimetres(line.Z),
            Swidth = isArea ? Millimetres(line.Width) : MillimetresInMetre,
            Sheight = isArea ? Millimetres(line.Height) : MillimetresInMetre,
        })];
    }

    private static CellData Cell((int Row, int Column) cell, int obstacle) =>
        new() { x = cell.Row, z = cell.Column, Obstacle = obstacle };

    private static int Millimetres(float metres) => (int)MathF.Round(metres * MillimetresInMetre);
}

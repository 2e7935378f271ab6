using Valley.Foundation;

namespace Valley.Battle;

public sealed partial class Cell
{
    public bool IsObstacle(byte cType) => (cType & mFlagValue) != 0;
}

public sealed partial class Map
{
    /// <summary>The top left corner of a cell.</summary>
    public SVector3 GetWorldPosByIdx(int row, int column) =>
        new(column * cellSize - _halfWidth, 0, _halfHeight - row * cellSize);

    /// <summary>
    /// The height of the ground between the centres of the cell, the next one down to the right, and the neighbour
    /// of both on the point's side; the point's own height where one of them is missing.
    /// </summary>
    public int GetWorldPosHeight(SVector3 pos)
    {
        Cell? cell = GetCellByWorldPos(pos);
        if (cell is null || this[cell.rowIndex + 1, cell.columnIndex + 1] is not { } across)
        {
            return pos.y;
        }
        int right = pos.x - cell.centerPos.x;
        int down = cell.centerPos.z - pos.z;
        bool isRightOfDiagonal = right > down;
        Cell? side = isRightOfDiagonal
            ? this[cell.rowIndex, cell.columnIndex + 1]
            : this[cell.rowIndex + 1, cell.columnIndex];
        if (side is null)
        {
            return pos.y;
        }
        int toSide = side.centerPos.y - cell.centerPos.y;
        int toAcross = across.centerPos.y - side.centerPos.y;
        int rise = isRightOfDiagonal ? toSide * right + toAcross * down : toSide * down + toAcross * right;
        return cell.centerPos.y + CMath.Div(rise, cellSize);
    }
}

public static partial class TableBattleTool
{
    public static List<Noviceresource> GetNoviceSourceTable() => _noviceSources.GetAll("NovicereSource 表没有数据");

    public static Buffstateinfo? GetBuffStateInfo(int buffType) => _buffStates.Find(buffType);

    public static Skillinitiative? GetSkillInitiativeById(int initiativeId) =>
        _initiatives.Find(initiativeId, "SkillInitiative 表里查无此 id= ");

    public static Skillreinforce? GetSkillReinforceById(int reinforceId) =>
        _reinforces.Find(reinforceId, "SkillReinforce 表里查无此 id= ");
}

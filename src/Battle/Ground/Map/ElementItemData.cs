namespace Valley.Battle;

/// <summary>One thing that stands or lies on the map.</summary>
public sealed class ElementItemData
{
    /// <summary>Unique in the map: the id of the area it makes and the folder of its model.</summary>
    public int UId;

    public int Id;

    /// <summary>Row of the monster table for units, data id for areas.</summary>
    public int LogicID;

    public int Angle;
    public ECamp Camp;
    public EnumElementType ElementType;
    public ETileType ElementTileType;
    public int[][]? MapInfo;
    public List<CellData>? CellList;

    /// <summary>First the anchor, then the rectangles that make up the area.</summary>
    public List<TerrainSpositionInfo> SpositionInfo = [];

    internal SVector3 Anchor => SpositionInfo.Count == 0
        ? SVector3.zero
        : new SVector3(SpositionInfo[0].ScenterPosX, SpositionInfo[0].ScenterPosY, SpositionInfo[0].ScenterPosZ);

    internal SVector3 Forward => SQuaternion.AngleAxis(Angle, SVector3.up) * SVector3.forward;

    /// <summary>The element's object in the loaded map; not every element has one.</summary>
    internal UnitModel Model => UnitModel.OfMap($"{BattleScene.BATTLE_SCENE_NAME}/{UId}/{ElementType}");
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Puts one neutral unit on the map while the map is built, and has nothing more to do.</summary>
public abstract class MonsterSpawn : BaseArea
{
    protected abstract EUnitType UnitType { get; }

    protected abstract int MoveSpeed { get; }

    public override void InitData(int dataId)
    {
        Monsterattribute? row = TableBattleTool.GetMonsterAttributeById(dataId);
        if (row is null) return;

        AttrData data = AttrData.Of(row);
        data.MoveSpeed = MoveSpeed;
        data.RebornTime = row.RebornTime;
        EntityFactory.CreateEntity(PvpTool.GenerateUnitId(), new UnitModel(row.LowPolygonModel), UnitType,
            ECamp.ENeutral, LogicPos, LogicForward, data);
    }
}

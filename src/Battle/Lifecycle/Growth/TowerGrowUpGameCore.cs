using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Towers, bases and scarecrows reach their levels at fixed times; one that is dead then stays as it was.</summary>
public sealed class TowerGrowUpGameCore : IGameCore
{
    private static readonly EUnitType[] _growing = [EUnitType.ETower, EUnitType.EBase, EUnitType.EScarecrow];

    public void EnterFinish()
    {
        List<Monsterupgrade>? table = TableBattleTool.GetMonsterUpgradeTable();
        List<BaseEntity> units = [.. BattleScene.instance.GetEntitiesByUnitType(_growing)];
        foreach (Monsterupgrade row in table ?? [])
        {
            TimerFrameSys.instance.AddTimerAction(row.Time, () => Grow(units, row.Level), null);
        }
    }

    private static void Grow(List<BaseEntity> units, int level)
    {
        foreach (BaseEntity unit in units)
        {
            if (!unit.IsDie) unit.UnitAttr.SetValue(EAttrType.Level, level);
        }
    }
}

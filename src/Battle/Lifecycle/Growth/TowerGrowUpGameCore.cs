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

    /// <summary>Who grows weaker keeps his share of life: else whatever a siege has broken would seem mended at once.</summary>
    private static void Grow(List<BaseEntity> units, int level)
    {
        foreach (BaseEntity unit in units)
        {
            if (unit.IsDie) continue;
            int life = unit.UnitAttr.GetValue(EAttrType.Hp), limit = unit.UnitAttr.GetValue(EAttrType.HpLimit);
            unit.UnitAttr.SetValue(EAttrType.Level, level);
            int newLimit = unit.UnitAttr.GetValue(EAttrType.HpLimit);
            if (newLimit >= limit) continue;
            // With less than one whole point it would stand for ever: nobody strikes the dead.
            int left = (int)CMath.Div((long)life * newLimit, limit);
            unit.UnitAttr.SetValue(EAttrType.Hp, CMath.Max(left, UnitAttrMediator.LeastHp));
        }
    }
}

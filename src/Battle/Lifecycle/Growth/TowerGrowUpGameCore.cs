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
            if (!unit.IsDie) Grow(unit.UnitAttr, level);
        }
    }

    /// <summary>A building that grows weaker keeps its wounds: else it would seem healed, and the siege was in vain.</summary>
    private static void Grow(UnitAttr attributes, int level)
    {
        long hp = attributes.GetValue(EAttrType.Hp);
        int limit = attributes.GetValue(EAttrType.HpLimit);
        attributes.SetValue(EAttrType.Level, level);
        int newLimit = attributes.GetValue(EAttrType.HpLimit);
        if (newLimit < limit) attributes.SetValue(EAttrType.Hp, CMath.Max((int)CMath.Div(hp * newLimit, limit), UnitAttrMediator.LeastHp));
    }
}

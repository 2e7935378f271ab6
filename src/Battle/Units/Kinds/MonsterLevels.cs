using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Guards, attack towers and monsters return stronger the longer a battle lasts.</summary>
internal sealed class MonsterLevels
{
    private readonly List<Monsterupgrade> _upgrades = TableBattleTool.GetMonsterUpgradeTable();

    /// <summary>Lifts the unit to the level that the battle has reached; never lowers it.</summary>
    public static void Raise(BaseEntity unit) => MobaGameSys.instance.Part<MonsterLevels>().RaiseUnit(unit);

    private void RaiseUnit(BaseEntity unit)
    {
        int level = _upgrades.FindLast(row => row.Time <= FrameSyncSys.time)?.Level ?? 0;
        if (unit.UnitAttr.GetValue(EAttrType.Level) < level) unit.UnitAttr.SetValue(EAttrType.Level, level);
    }
}

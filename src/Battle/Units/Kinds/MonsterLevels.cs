using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Guards, attack towers and monsters return stronger the longer a battle lasts.</summary>
internal static class MonsterLevels
{
    private static List<Monsterupgrade>? _lstMonsterupgrades;

    /// <summary>Lifts the unit to the level that the battle has reached; never lowers it.</summary>
    public static void Raise(BaseEntity unit)
    {
        _lstMonsterupgrades ??= TableBattleTool.GetMonsterUpgradeTable();
        int level = _lstMonsterupgrades.FindLast(row => row.Time <= FrameSyncSys.time)?.Level ?? 0;
        if (unit.UnitAttr.GetValue(EAttrType.Level) < level) unit.UnitAttr.SetValue(EAttrType.Level, level);
    }

    public static void Clear() => _lstMonsterupgrades = null;
}

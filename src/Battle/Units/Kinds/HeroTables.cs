using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The tables that all heroes of a battle share: levels, experience for kills and the time until they return.</summary>
internal static class HeroTables
{
    private static List<Experienceallocation>? _allocations;
    private static List<Experiencelevel>? _levelDifferences;
    private static List<Expkillpeople>? _heroKills;
    private static List<Resurrectiontime>? _reviveTimes;

    public static List<Heroupgrade>? Upgrades { get; private set; }

    /// <summary>Radius in which heroes share the experience for a kill, mm.</summary>
    public static int ExpGainRange { get; private set; } = 3000;

    public static void Load()
    {
        Upgrades ??= TableBattleTool.GetHeroUpgradeExTable();
        _allocations ??= TableBattleTool.GetExperienceAllocationTable();
        _levelDifferences ??= TableBattleTool.GetExperienceLevelTable();
        if (_heroKills is null)
        {
            _heroKills = TableBattleTool.GetExpKillPeopleTable();
            ExpGainRange = MobaGameSys.instance.BattleData.EXP_GAIN_RANGE;
        }

        _reviveTimes ??= TableBattleTool.GetResurrectionTimeTable();
    }

    public static void Clear()
    {
        Upgrades = null;
        _allocations = null;
        _levelDifferences = null;
        _heroKills = null;
        _reviveTimes = null;
    }

    public static Experienceallocation? GetMonsterShare(int allies, int enemies)
    {
        foreach (Experienceallocation row in _allocations ?? [])
        {
            if (row.ExperienceAny == "Monster" && row.CostarQuantity == allies && row.EnemyQuantity == enemies) return row;
        }

        return null;
    }

    public static Experienceallocation? GetEnemyShare(int allies)
    {
        foreach (Experienceallocation row in _allocations ?? [])
        {
            if (row.ExperienceAny == "Enemy" && row.CostarQuantity == allies) return row;
        }

        return null;
    }

    /// <summary>What the victim's level is worth.</summary>
    public static int GetHeroKillExp(int level) =>
        _heroKills is not null && level >= 1 && level <= _heroKills.Count ? _heroKills[level - 1].ExpKillPeople : 0;

    /// <summary>Thousandths of it, by how far the victim stood above the killer.</summary>
    public static int GetLevelPercent(int difference)
    {
        foreach (Experiencelevel row in _levelDifferences ?? [])
        {
            if (row.LevelDifference == difference) return row.ExpPercent;
        }

        return 1000;
    }

    /// <summary>What the time of the battle adds to a hero's absence, ms.</summary>
    public static int GetReviveTime(int battleTime)
    {
        int time = 0;
        foreach (Resurrectiontime row in _reviveTimes ?? [])
        {
            if (row.TimeOfDeath <= battleTime) time = row.ResurrectionTime;
        }

        return time;
    }
}

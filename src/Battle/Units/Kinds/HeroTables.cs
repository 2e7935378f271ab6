using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The tables that all heroes of a battle share: levels, experience for kills and the time until they return.</summary>
internal sealed class HeroTables
{
    private readonly List<Experienceallocation> _allocations = TableBattleTool.GetExperienceAllocationTable();
    private readonly List<Experiencelevel> _levelDifferences = TableBattleTool.GetExperienceLevelTable();
    private readonly List<Expkillpeople> _heroKills = TableBattleTool.GetExpKillPeopleTable();
    private readonly List<Resurrectiontime> _reviveTimes = TableBattleTool.GetResurrectionTimeTable();

    public List<Heroupgrade> Upgrades { get; } = TableBattleTool.GetHeroUpgradeExTable();

    /// <summary>Radius in which heroes share the experience for a kill, mm.</summary>
    public int ExpGainRange { get; } = MobaGameSys.instance.BattleData.EXP_GAIN_RANGE;

    public Experienceallocation? GetMonsterShare(int allies, int enemies) =>
        _allocations.Find(row => row.ExperienceAny == "Monster" && row.CostarQuantity == allies && row.EnemyQuantity == enemies);

    public Experienceallocation? GetEnemyShare(int allies) =>
        _allocations.Find(row => row.ExperienceAny == "Enemy" && row.CostarQuantity == allies);

    /// <summary>What the victim's level is worth.</summary>
    public int GetHeroKillExp(int level) =>
        level >= 1 && level <= _heroKills.Count ? _heroKills[level - 1].ExpKillPeople : 0;

    /// <summary>Thousandths of it, by how far the victim stood above the killer.</summary>
    public int GetLevelPercent(int difference) => _levelDifferences.Find(row => row.LevelDifference == difference)?.ExpPercent ?? 1000;

    /// <summary>What the time of the battle adds to a hero's absence, ms.</summary>
    public int GetReviveTime(int battleTime) => _reviveTimes.FindLast(row => row.TimeOfDeath <= battleTime)?.ResurrectionTime ?? 0;
}

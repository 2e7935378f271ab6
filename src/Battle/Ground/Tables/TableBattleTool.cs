using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The battle's door to the configuration tables. They are read before the battle begins, so no logic frame waits for
/// the database. A missing row is a fault of the tables: it is named in the log, and the caller goes on without it.
/// </summary>
public static partial class TableBattleTool
{
    /// <summary>Battles of several threads ask for the tables, but the database answers one at a time.</summary>
    internal static readonly Lock Reading = new();

    private static IBattleTable[] Tables =>
    [
        _skills, _buffs, _buffStates, _battleGrounds, _initiatives, _reinforces, _handbooks, _skillPagodas,
        _heroes, _heroSkins, _heroUpgrades, _heroAttributes, _pagodas, _personPagodaSkins, _publicPagodaSkins, _pets, _petSkins,
        _monsterUpgrades, _monsters,
        _landforms, _props, _commons, _experienceAllocations, _experienceLevels, _expKillPeople, _expAutomatics,
        _resurrectionLevels, _resurrectionTimes, _noviceSources, _novices,
        _musicHeroes, _musicMonsters, _musicPagodas, _musicPets,
    ];

    /// <summary>Reads every table that has not been read yet.</summary>
    public static void Load()
    {
        foreach (IBattleTable table in Tables) table.Load();
    }

    /// <summary>Forgets the tables, for a database that was exchanged.</summary>
    public static void Clear()
    {
        foreach (IBattleTable table in Tables) table.Clear();
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The battle's door to the configuration tables. They are read before the battle begins, so no logic frame waits for
/// the database. A missing row is a fault of the tables: it is named in the log, and the caller goes on without it.
/// </summary>
public static partial class TableBattleTool
{
    private static IBattleTable[] Tables =>
    [
        Skills, Buffs, BuffStates, BattleGrounds, Initiatives, Reinforces, Handbooks, SkillPagodas,
        Heroes, HeroSkins, HeroUpgrades, HeroAttributes, Pagodas, PersonPagodaSkins, PublicPagodaSkins, Pets, PetSkins,
        MonsterUpgrades, Monsters,
        Landforms, Props, Commons, ExperienceAllocations, ExperienceLevels, ExpKillPeople, ExpAutomatics,
        ResurrectionLevels, ResurrectionTimes, NoviceSources, Novices,
        MusicHeroes, MusicMonsters, MusicPagodas, MusicPets,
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

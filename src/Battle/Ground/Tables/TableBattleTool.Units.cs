/*
 * Looks up heroes, pagodas, pets and monsters with their skins, attributes and upgrades. Skins and
 * units are rows of separate tables, so the caller must know which kind of id it holds. The
 * getters of skins and monsters also begin the way to a sound in GetAudioPath, through the Music
 * column of the row. Upgrade tables are keyed by Level but handed out whole, in the order they
 * were read.
 */
using Valley.Foundation;

namespace Valley.Battle;

public static partial class TableBattleTool
{
    private static readonly BattleTable<Hero> _heroes = new(row => row.Id);

    private static readonly BattleTable<Heroskin> _heroSkins = new(row => row.Id);

    private static readonly BattleTable<Heroupgrade> _heroUpgrades = new(row => row.Level);

    /// <summary>
    /// Keyed by Id, while callers know only hero and level; GetHeroAttribute therefore scans the
    /// rows instead of using Find.
    /// </summary>
    private static readonly BattleTable<Heroattribute> _heroAttributes = new(row => row.Id);

    private static readonly BattleTable<Pagodaattribute> _pagodas = new(row => row.Id);

    private static readonly BattleTable<Personpagodaskin> _personPagodaSkins = new(row => row.Id);

    private static readonly BattleTable<Publicpagodaskin> _publicPagodaSkins = new(row => row.Id);

    private static readonly BattleTable<Pet> _pets = new(row => row.Id);

    private static readonly BattleTable<Petskin> _petSkins = new(row => row.Id);

    private static readonly BattleTable<Monsterupgrade> _monsterUpgrades = new(row => row.Level);

    private static readonly BattleTable<Monsterattribute> _monsters = new(row => row.Id);

    public static List<Hero> GetHeroTable() => _heroes.GetAll("Hero 表没有数据");

    public static Hero? GetHeroDataById(int id) => _heroes.Find(id, "Hero 表里查无此 id= ");

    /// <summary>
    /// No text is passed, so an unknown skin gives null without a log line, unlike the other skins
    /// below.
    /// </summary>
    public static Heroskin? GetHeroSkinById(int id) => _heroSkins.Find(id);

    public static List<Heroupgrade> GetHeroUpgradeExTable() => _heroUpgrades.GetAll("HeroUpgrade 英雄局内经验表没有数据.");

    /// <summary>
    /// There is no fallback to a nearby level: if a hero's rows end at 15, asking for 16 logs the
    /// pair and returns null.
    /// </summary>
    public static Heroattribute? GetHeroAttribute(int id, int level)
    {
        // Both columns must match, since HeroId alone would give the first row of that hero,
        // whatever its level.
        Heroattribute? row = _heroAttributes.FindFirst(row => row.HeroId == id && row.Level == level);
        if (row is null) Log.Error($"[策划]: HeroAttribute 表里查无此 HeroId={id} and Level={level}");
        return row;
    }

    public static Pagodaattribute? GetPagodaAttributeById(int towerId) =>
        _pagodas.Find(towerId, "PagodaAttribute 表里查无此 id= ");

    public static Personpagodaskin? GetPersonPagodaSkinById(int skinId) =>
        _personPagodaSkins.Find(skinId, "PersonPagodaSkin 表里查无此 id= ");

    /// <summary>
    /// Personal and public pagoda skins are numbered in tables of their own, so an id of one must
    /// not be passed to the other's getter.
    /// </summary>
    public static Publicpagodaskin? GetPublicPagodaSkinById(int skinId) =>
        _publicPagodaSkins.Find(skinId, "PublicPagodaSkin 表里查无此 id= ");

    public static List<Pet> GetPetTable() => _pets.GetAll("Pet 表没有数据");

    public static Pet? GetPetDataById(int petId) => _pets.Find(petId, "Pet 表里查无此 id= ");

    public static Petskin? GetPetSkinDataById(int petSkinId) => _petSkins.Find(petSkinId, "Petskin 表里查无此 id= ");

    public static List<Monsterupgrade> GetMonsterUpgradeTable() => _monsterUpgrades.GetAll("MonsterUpgrade 表没有数据");

    public static Monsterattribute? GetMonsterAttributeById(int id) =>
        _monsters.Find(id, "MonsterAttribute 表里查无此 id= ");
}

/*
 * Answers the battle's lookups of hero, skin, tower, pet and monster rows. Each table is built on
 * the first use of its property and then kept, and its lambda names the column that serves as key.
 * The public methods find one row by key, hand out a whole table or, for hero attributes, search
 * by two columns. A lookup of a single row can give null, so callers must check.
 */
using Valley.Foundation;

namespace Valley.Battle;

public static partial class TableBattleTool
{
    private static BattleTable<Hero> Heroes => field ??= new(row => row.Id);

    private static BattleTable<Heroskin> HeroSkins => field ??= new(row => row.Id);

    /// <summary>
    /// Keyed by level and not by Id, as MonsterUpgrades is.
    /// </summary>
    private static BattleTable<Heroupgrade> HeroUpgrades => field ??= new(row => row.Level);

    private static BattleTable<Heroattribute> HeroAttributes => field ??= new(row => row.Id);

    private static BattleTable<Pagodaattribute> Pagodas => field ??= new(row => row.Id);

    private static BattleTable<Personpagodaskin> PersonPagodaSkins => field ??= new(row => row.Id);

    private static BattleTable<Publicpagodaskin> PublicPagodaSkins => field ??= new(row => row.Id);

    private static BattleTable<Pet> Pets => field ??= new(row => row.Id);

    private static BattleTable<Petskin> PetSkins => field ??= new(row => row.Id);

    private static BattleTable<Monsterupgrade> MonsterUpgrades => field ??= new(row => row.Level);

    private static BattleTable<Monsterattribute> Monsters => field ??= new(row => row.Id);

    public static Hero? GetHeroDataById(int id) => Heroes.Find(id, "Hero 表里查无此 id= ");

    /// <summary>
    /// The only Find here without an error text, so a caller has just the null to tell him that a
    /// skin is missing.
    /// </summary>
    public static Heroskin? GetHeroSkinById(int id) => HeroSkins.Find(id);

    public static List<Heroupgrade> GetHeroUpgradeExTable() => HeroUpgrades.GetAll("HeroUpgrade 英雄局内经验表没有数据.");

    public static Heroattribute? GetHeroAttribute(int id, int level)
    {
        // The table's key is the row's own Id, so hero and level, say 3 and 5, are matched by a
        // search instead. FindFirst gets no error text, which is why the miss is logged here.
        Heroattribute? row = HeroAttributes.FindFirst(row => row.HeroId == id && row.Level == level);
        if (row is null) Log.Error($"[策划]: HeroAttribute 表里查无此 HeroId={id} and Level={level}");
        return row;
    }

    public static Pagodaattribute? GetPagodaAttributeById(int towerId) =>
        Pagodas.Find(towerId, "PagodaAttribute 表里查无此 id= ");

    public static Personpagodaskin? GetPersonPagodaSkinById(int skinId) =>
        PersonPagodaSkins.Find(skinId, "PersonPagodaSkin 表里查无此 id= ");

    public static Publicpagodaskin? GetPublicPagodaSkinById(int skinId) =>
        PublicPagodaSkins.Find(skinId, "PublicPagodaSkin 表里查无此 id= ");

    public static Pet? GetPetDataById(int petId) => Pets.Find(petId, "Pet 表里查无此 id= ");

    public static Petskin? GetPetSkinDataById(int petSkinId) => PetSkins.Find(petSkinId, "Petskin 表里查无此 id= ");

    public static List<Monsterupgrade> GetMonsterUpgradeTable() => MonsterUpgrades.GetAll("MonsterUpgrade 表没有数据");

    public static Monsterattribute? GetMonsterAttributeById(int id) =>
        Monsters.Find(id, "MonsterAttribute 表里查无此 id= ");
}

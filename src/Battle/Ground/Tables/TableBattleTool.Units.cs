using Valley.Foundation;

namespace Valley.Battle;

public static partial class TableBattleTool
{
    private static readonly BattleTable<Hero> Heroes = new(row => row.Id);

    private static readonly BattleTable<Heroskin> HeroSkins = new(row => row.Id);

    private static readonly BattleTable<Heroupgrade> HeroUpgrades = new(row => row.Level);

    private static readonly BattleTable<Heroattribute> HeroAttributes = new(row => row.Id);

    private static readonly BattleTable<Pagodaattribute> Pagodas = new(row => row.Id);

    private static readonly BattleTable<Personpagodaskin> PersonPagodaSkins = new(row => row.Id);

    private static readonly BattleTable<Publicpagodaskin> PublicPagodaSkins = new(row => row.Id);

    private static readonly BattleTable<Pet> Pets = new(row => row.Id);

    private static readonly BattleTable<Petskin> PetSkins = new(row => row.Id);

    private static readonly BattleTable<Monsterupgrade> MonsterUpgrades = new(row => row.Level);

    private static readonly BattleTable<Monsterattribute> Monsters = new(row => row.Id);

    public static Hero? GetHeroDataById(int id) => Heroes.Find(id, "Hero 表里查无此 id= ");

    public static Heroskin? GetHeroSkinById(int id) => HeroSkins.Find(id);

    public static List<Heroupgrade> GetHeroUpgradeExTable() => HeroUpgrades.GetAll("HeroUpgrade 英雄局内经验表没有数据.");

    public static Heroattribute? GetHeroAttribute(int id, int level)
    {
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

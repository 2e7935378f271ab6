/*
 * Builds the units of one player by joining table rows with the player's skins, level and camp.
 * Each Create method looks up its row, and when that is missing it logs and returns null, so the
 * caller has to cope with an absent unit; a camp without a born area throws instead. Places come
 * from the scene's camps and the player's BattleChairId, so the tables, the scene and the chairs
 * must be ready before the first call.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Makes what a player brings: turret, pet and hero, in this order. Rows become attributes, attributes a unit; whether
/// there is a model for it is the picture's concern.
/// </summary>
public static class BattleUnits
{
    /// <summary>
    /// The bound belongs to the public side: skin 10000 is looked up in the public table, 10001 in
    /// the personal one.
    /// </summary>
    private const int LastPublicTowerSkin = 10000;
    private const int HeroRebornTime = 5000;

    /// <summary>The turret is there from the start, dead and out of sight, until its hero builds it.</summary>
    public static ArtificialGunEntity? CreateArtificialGun(PlayerInfo player)
    {
        // The hero's row names the turret through Fortress, so a HeroId without a row leaves the
        // player without a turret too. FindHero has logged that already.
        Hero? heroRow = FindHero(player);
        if (heroRow is null) return null;
        Pagodaattribute? row = TableBattleTool.GetPagodaAttributeById(heroRow.Fortress);
        if (row is null)
        {
            Log.Error($"查找PagodaAttribute表失败: 人造炮id= {heroRow.Fortress}");
            return null;
        }

        // The growth values are taken whole from the row. Unlike the hero's, they aren't
        // multiplied by a level.
        AttrData data = new()
        {
            Hp = row.Hp,
            Attack = row.Attack,
            DefensePhysical = row.PhysicalDefense,
            DefenseMagic = row.MagicDefense,
            AttackSpeed = row.AttackSpeed,
            SkillId1 = row.PagodaSkill,
            BattleHpUp = row.HpFight,
            BattleAttackUp = row.AttackFight,
            BattleDefPhysicalUp = row.PhysicalDefFight,
            BattleDefMagicUp = row.MagicDefFight,
            BattleAttackSpeedUp = row.AttackSpeedFight,
            SkinId = player.TowerSkinId,
        };
        AreaBorn born = BornArea(player);
        // The cast relies on the factory answering EArtificialGun with an ArtificialGunEntity;
        // another type would throw here. The unit id is drawn at this call, so moving it shifts
        // the ids that follow.
        ArtificialGunEntity gun = (ArtificialGunEntity)EntityFactory.CreateEntity(PvpTool.GenerateUnitId(), TowerModel(player.TowerSkinId),
            EUnitType.EArtificialGun, (ECamp)player.Camp, born.LogicPos, born.LogicForward, data);
        gun.HideModel();
        gun.SetDie(true);
        return gun;
    }

    public static PetAvatar? CreatePet(PlayerInfo player)
    {
        Pet? row = TableBattleTool.GetPetDataById(player.PetId);
        if (row is null)
        {
            Log.Error($"宠物加载数据失败: 宠物id= {player.PetId}");
            return null;
        }

        // A pet is constructed directly, not through EntityFactory, and no unit id is drawn for it
        // here. Its place has to be set afterwards.
        PetAvatar pet = new(row, Stage.Art.CreatePetView(player.PetSkinId), player.PetLevel) { PetSkinId = player.PetSkinId };
        AreaBorn born = BornArea(player);
        pet.SetPos(born.GetBornPos(player.BattleChairId), born.LogicForward);
        return pet;
    }

    public static HeroEntity? CreateHero(PlayerInfo player)
    {
        Hero? row = FindHero(player);
        if (row is null) return null;

        // Growth counts the levels above the first: level 1 gives 0, level 5 gives 4, so an
        // HpUpgrade of 100 becomes a BattleHpUp of 400. A level of 0 also gives 0 and can't turn
        // the growth negative.
        int grown = CMath.Max(0, player.HeroLevel - 1);
        AttrData data = new()
        {
            Hp = row.Hp,
            Attack = row.Attack,
            DefensePhysical = row.PhysicalDefense,
            DefenseMagic = row.MagicDefense,
            AttackSpeed = row.AttackSpeed,
            MoveSpeed = row.Speed,
            SkillId1 = row.AttackId,
            SkillId2 = row.SkillId,
            SkillId3 = -1,
            SkillId5 = row.Skill01,
            BattleHpUp = row.HpUpgrade * grown,
            BattleAttackUp = row.AttackUpgrade * grown,
            BattleDefPhysicalUp = row.PhysicalDefUpgrade * grown,
            BattleDefMagicUp = row.MagicUpgrade * grown,
            BattleAttackSpeedUp = row.AttackSpeedUpgrade * grown,
            RebornTime = HeroRebornTime,
            TemplateId = row.Id,
            ServerId = player.Uid,
            SkinId = player.HeroSkinId,
            NickName = player.Nickname,
        };
        AreaBorn born = BornArea(player);
        HeroEntity hero = (HeroEntity)EntityFactory.CreateEntity(PvpTool.GenerateUnitId(), HeroModel(player.HeroSkinId), EUnitType.EHero,
            (ECamp)player.Camp, born.GetBornPos(player.BattleChairId), born.LogicForward, data);
        // The pool is set before the hero is handed out, so no caller gets one without it.
        hero.UnitSkill.SetActiveSkillRandomPool(OfferedSkills(player));
        return hero;
    }

    /// <summary>The battle skills open to everybody, then the player's own, none twice.</summary>
    private static List<int> OfferedSkills(PlayerInfo player) =>
        [.. TableBattleTool.GetSkillInitiativeDefaultList().Union(player.UnLockedActiveSkills)];

    /// <summary>
    /// Logs a miss itself, so callers only test for null.
    /// </summary>
    private static Hero? FindHero(PlayerInfo player)
    {
        Hero? row = TableBattleTool.GetHeroDataById(player.HeroId);
        if (row is null) Log.Error($"查找角色数据失败: 角色id= {player.HeroId}");
        return row;
    }

    /// <summary>
    /// A skin without a row gives model 0 and doesn't stop the unit from being made.
    /// </summary>
    public static UnitModel HeroModel(int skinId) => new(TableBattleTool.GetHeroSkinById(skinId)?.LowPolygonModel ?? 0);

    /// <summary>Whether a look of turrets belongs to one hero; the others lie in a table of their own.</summary>
    public static bool IsPersonalTowerSkin(int skinId) => skinId > LastPublicTowerSkin;

    /// <summary>
    /// Each branch has its own fallback to 0, because ?? binds tighter than the conditional.
    /// </summary>
    public static UnitModel TowerModel(int skinId) => new(IsPersonalTowerSkin(skinId)
        ? TableBattleTool.GetPersonPagodaSkinById(skinId)?.LowPolygonModel ?? 0
        : TableBattleTool.GetPublicPagodaSkinById(skinId)?.LowPolygonModel ?? 0);

    /// <summary>
    /// Throws both when the camp is unknown and when it has no born area, as no unit could be
    /// placed then.
    /// </summary>
    private static AreaBorn BornArea(PlayerInfo player) =>
        BattleScene.instance.GetBattleCamp((ECamp)player.Camp)?.BornArea
        ?? throw new InvalidOperationException($"The map has no born area for camp {player.Camp}");
}

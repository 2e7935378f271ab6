using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The tutorial: a battle against buildings, with a friend who comes along.</summary>
public sealed class NoviceGuideSystem : PanelGameSystem
{
    private const int PartnerUid = 1006;
    private const int PlayerName = 510100101;
    private const int PartnerName = 510100102;

    private const int PartnerHero = 1002;

    /// <summary>He steps aside when he is too close, and follows when he is too far.</summary>
    private const int TooClose = 2000, BesideThePupil = 3000, TooFar = 4200, AtHisPlace = 300;

    private const int AtTheFight = 5000;

    /// <summary>The pupil is to win the fights himself.</summary>
    private const int HelpsLittle = 3;

    private NoviceGuideGameCore? _guide;

    protected override int[] OpenedPanels => PanelsOfThreeAgainstThree;

    public override MobaGameLoadData GetLoadData()
    {
        MobaGameSys.instance.SetUserId(LocalPlayers.MainUid);
        return new MobaGameLoadData
        {
            RandomSeed = LocalPlayers.Seed,
            ScenePfbPath = "MapConfig/map_json_1_D",
            MapConfigPath = "MapConfig/map_json_1_guide",
            PlayerInfos = [CreatePlayer(LocalPlayers.MainUid, PlayerName), CreatePartner()],
            NeedLoadPanelIds =
            [
                PanelId.LifeBars, PanelId.Controls, PanelId.Score, PanelId.Minimap, PanelId.Emotes,
                PanelId.Broadcasts, PanelId.Death, PanelId.Settings, PanelId.Begin, PanelId.End,
            ],
        };
    }

    public override void OnLocalInput(ELocalInput input, int arg1, int arg2)
    {
        if (input == ELocalInput.GuideClick) _guide?.OnClick();
    }

    protected override void OnInit()
    {
        _guide = new NoviceGuideGameCore();
        AddGameCore(EGameCore.ENormalRule, new NormalRuleGameCore());
        AddGameCore(EGameCore.EMachineGameCore, new MachineGameCore());
        AddGameCore(EGameCore.EPortalAreaGame, new PortalAreaGameCore());
        AddGameCore(EGameCore.EPaperGame, new PaperGameCore());
        AddGameCore(EGameCore.EBattleInfoGame, new BattleInfoGameCore());
        AddGameCore(EGameCore.EFieldView, new FieldViewGameCore());
        AddGameCore(EGameCore.ENoviceGuide, _guide);
        for (int slot = 0; slot < UnitSkill.BattleSkillSlot; slot++)
            if (BattleScene.instance.GetHeroEntityByServerId(PartnerUid)?.UnitSkill.GetSkill(slot) is { } skill) skill.SkillDamageRatio /= HelpsLittle;
    }

    protected override void OnStart()
    {
        base.OnStart();
        LocalNetSys.instance.AddScript(new ScriptedHero(PartnerUid, LocalPlayers.Seed, Accompany));
    }

    /// <summary>He strikes what the pupil strikes, but leaves him the scarecrow to practise on.</summary>
    private static ScriptedGoal? Accompany(HeroEntity partner)
    {
        if (BattleScene.instance.GetHeroEntityByServerId(LocalPlayers.MainUid) is not { } pupil) return null;
        if (pupil.UnitSkill.FindTargets().Find(static unit => unit.UnitType != EUnitType.EScarecrow) is { } target)
        {
            return new ScriptedGoal(target.LogicPos, AtTheFight, target, IsHurried: (partner.LogicPos - target.LogicPos).magnitudeXz > AtTheFight);
        }

        // Whoever stands in the scarecrow hides it, and what the pupil does to it.
        BaseEntity? scarecrow = BattleScene.instance.AllEntitys.Find(static unit => unit.UnitType == EUnitType.EScarecrow);
        bool isInTheWay = IsTooClose(partner.LogicPos, pupil) || IsTooClose(partner.LogicPos, scarecrow);
        return isInTheWay && FindPlaceBeside(pupil, partner, scarecrow) is { } place
            ? new ScriptedGoal(place, AtHisPlace, IsHurried: true)
            : new ScriptedGoal(pupil.LogicPos, TooFar);
    }

    private static bool IsTooClose(SVector3 place, BaseEntity? unit) => unit is not null && (place - unit.LogicPos).magnitudeXz < TooClose;

    /// <summary>At the left or right of the pupil on the screen: above or below him he would hide one of the two.</summary>
    private static SVector3? FindPlaceBeside(HeroEntity pupil, HeroEntity partner, BaseEntity? scarecrow)
    {
        SVector3 aside = SVector3.Cross(SVector3.up, pupil.BornForward.normalizedXz).ScaleXz(BesideThePupil);
        if (SVector3.Dot(partner.LogicPos - pupil.LogicPos, aside) < 0) aside = -aside;
        foreach (SVector3 place in new[] { pupil.LogicPos + aside, pupil.LogicPos - aside })
        {
            if (!IsTooClose(place, scarecrow) && BattleScene.instance.PathFinding.GetBarrier(pupil.LogicPos, place, ObstacleType.All) is null) return place;
        }

        return null;
    }

    /// <summary>He looks unlike the pupil, who has to find himself first of all.</summary>
    private static PlayerInfo CreatePartner()
    {
        PlayerInfo partner = CreatePlayer(PartnerUid, PartnerName);
        (partner.HeroId, partner.HeroSkinId, partner.ChairId) = (PartnerHero, LocalPlayers.FirstSkinOf(PartnerHero), 1);
        return partner;
    }

    private static PlayerInfo CreatePlayer(int uid, int name)
    {
        PlayerInfo player = LocalPlayers.Create(uid, AnalysisInTranslate.GetTableInTranslate(name), (int)ECamp.EBlue, chairId: 0);
        player.HeroLevel = 1;
        player.PetId = 1003;
        player.PetSkinId = 301;
        player.PetLevel = 1;
        LocalPlayers.UnlockAllSkills(player);
        return player;
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The tutorial: a battle against buildings, with a partner who strikes the air.</summary>
public sealed class NoviceGuideSystem : PanelGameSystem
{
    private const int PartnerUid = 1006;
    private const int PlayerName = 510100101;
    private const int PartnerName = 510100102;

    private static readonly SVector3 _partnerPlace = new(4750, 0, -2010);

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
            PlayerInfos = [CreatePlayer(LocalPlayers.MainUid, PlayerName), CreatePlayer(PartnerUid, PartnerName)],
            NeedLoadPanelIds = [0, 1, 4, 2, 6, 8, 9, 12, 13],
        };
    }

    public override void OnFrameUpdate() => LocalPlayers.Operate(PartnerUid, InputType.Attack);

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

        HeroEntity? partner = BattleScene.instance.GetHeroEntityByServerId(PartnerUid);
        partner?.Transmit(_partnerPlace);
        if (partner?.UnitSkill.GetSkill(0) is not { } attack) return;
        attack.SkillDamageRatio = 0;
        attack.SkillDamageAdd = 0;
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

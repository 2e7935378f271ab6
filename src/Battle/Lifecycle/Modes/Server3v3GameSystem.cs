namespace Valley.Battle;

/// <summary>Three against three: the side whose main base falls has lost.</summary>
public sealed class Server3v3GameSystem(BattleStart start) : PanelGameSystem
{
    protected override int[] OpenedPanels => PanelsOfThreeAgainstThree;

    public override MobaGameLoadData GetLoadData()
    {
        MobaGameSys.instance.SetUserId(start.UserId);
        return new MobaGameLoadData
        {
            RandomSeed = start.RandomSeed,
            ScenePfbPath = "MapConfig/map_json_1_D",
            MapConfigPath = "MapConfig/map_json_1",
            PlayerInfos = start.PlayerInfos,
            NeedLoadPanelIds = [0, 1, 2, 4, 6, 7, 8, 9, 11, 12, 13, 14],
        };
    }

    protected override void OnInit()
    {
        AddGameCore(EGameCore.ENormalRule, new NormalRuleGameCore());
        AddGameCore(EGameCore.EMachineGameCore, new MachineGameCore());
        AddGameCore(EGameCore.EPortalAreaGame, new PortalAreaGameCore());
        AddGameCore(EGameCore.EPaperGame, new PaperGameCore());
        AddGameCore(EGameCore.EBattleInfoGame, new BattleInfoGameCore());
        AddGameCore(EGameCore.ETowerGrowUpGame, new TowerGrowUpGameCore());
        AddGameCore(EGameCore.EFieldView, new FieldViewGameCore());
        AddGameCore(EGameCore.EAutoExp, new AutoExpGameCore());
    }
}

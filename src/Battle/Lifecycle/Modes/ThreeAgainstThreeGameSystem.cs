namespace Valley.Battle;

/// <summary>The large map with all that it offers.</summary>
public abstract class ThreeAgainstThreeGameSystem : PanelGameSystem
{
    protected override int[] OpenedPanels => PanelsOfThreeAgainstThree;

    protected static MobaGameLoadData LoadData(int seed, List<PlayerInfo> players) => new()
    {
        RandomSeed = seed,
        ScenePfbPath = "MapConfig/map_json_1_D",
        MapConfigPath = "MapConfig/map_json_1",
        PlayerInfos = players,
        NeedLoadPanelIds = [0, 1, 2, 4, 6, 7, 8, 9, 11, 12, 13, 14],
    };

    protected override void OnInit()
    {
        AddGameCore(EGameCore.EMachineGameCore, new MachineGameCore());
        AddGameCore(EGameCore.EPortalAreaGame, new PortalAreaGameCore());
        AddGameCore(EGameCore.EPaperGame, new PaperGameCore());
        AddGameCore(EGameCore.EBattleInfoGame, new BattleInfoGameCore());
        AddGameCore(EGameCore.ETowerGrowUpGame, new TowerGrowUpGameCore());
        AddGameCore(EGameCore.EFieldView, new FieldViewGameCore());
        AddGameCore(EGameCore.EAutoExp, new AutoExpGameCore());
    }
}

/*
 * Base for modes on one large map: it names the scene and map config to load, the panels to open
 * and preload, and the game cores that run. A subclass hands its seed and players to LoadData and
 * returns the result as its load data, as the sandbox does; OnInit registers the cores.
 */
namespace Valley.Battle;

/// <summary>The large map with all that it offers.</summary>
public abstract class ThreeAgainstThreeGameSystem : PanelGameSystem
{
    protected override int[] OpenedPanels => PanelsOfThreeAgainstThree;

    /// <summary>
    /// Every call builds a new object with a new panel list, so two battles don't share their load
    /// data.
    /// </summary>
    protected static MobaGameLoadData LoadData(int seed, List<PlayerInfo> players) => new()
    {
        RandomSeed = seed,
        ScenePfbPath = "MapConfig/map_json_1_D",
        MapConfigPath = "MapConfig/map_json_1",
        PlayerInfos = players,
        NeedLoadPanelIds =
        [
            PanelId.LifeBars, PanelId.Controls, PanelId.Minimap, PanelId.Score, PanelId.Emotes, PanelId.Surrender,
            PanelId.Broadcasts, PanelId.Death, PanelId.Settings, PanelId.Begin, PanelId.End, PanelId.CatchingUp,
        ],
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

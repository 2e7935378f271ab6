/*
 * Holds what duels have in common, while a subclass supplies the start line and the load data, for
 * which LoadData needs only a seed and the players. OnInit adds the game cores, of which
 * Mode1v1GameCore runs the rounds, and then switches off features for the battle.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>One against one, best of three rounds.</summary>
public abstract class OneAgainstOneGameSystem : PanelGameSystem
{
    protected override int[] OpenedPanels => PanelsOfOneAgainstOne;

    protected abstract string StartLine { get; }

    protected static MobaGameLoadData LoadData(int seed, List<PlayerInfo> players) => new()
    {
        RandomSeed = seed,
        ScenePfbPath = "MapConfig/map_json_2_D",
        MapConfigPath = "MapConfig/map_json_2",
        PlayerInfos = players,
        NeedLoadPanelIds =
        [
            PanelId.LifeBars, PanelId.Controls, PanelId.Duel, PanelId.Emotes, PanelId.Surrender,
            PanelId.Settings, PanelId.Begin, PanelId.CatchingUp, PanelId.End,
        ],
    };

    protected override void OnInit()
    {
        AddGameCore(EGameCore.EBattleInfoGame, new BattleInfoGameCore());
        AddGameCore(EGameCore.EFieldView, new FieldViewGameCore());
        AddGameCore(EGameCore.E1v1, new Mode1v1GameCore());
        BDebug.Log(StartLine, LogType.Battle);

        // This is the battle's own configuration, reached through MobaGameSys, so the flags hold
        // beyond this object.
        BattleModelConfig config = MobaGameSys.instance.BattleData.Config;
        config.IsForbidSkill4 = true;
        // Mode1v1GameCore also takes the prop ability from each hero.
        config.IsForbidProp = true;
        config.IsForbidSmallMap = true;
        config.IsForbidMachine = true;
        config.IsForbidKillBroadcast = true;
        config.IsForbidDieMask = true;
    }
}

using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Starts a battle scene on its own, without a lobby before it.</summary>
public static class MobaGameLauncherBridge
{
    public static HotfixCodeRunMode CodeRunMode { get; private set; } = HotfixCodeRunMode.ByReflection;

    public static EBattleMode ConvertBattleModeEnum(MobaGameMode mode) => mode switch
    {
        MobaGameMode.NoviceGuide => EBattleMode.ENoviceGuide,
        MobaGameMode.P1V1 => EBattleMode.EServer1v1,
        _ => EBattleMode.EDefault,
    };

    /// <summary>Called by name, from the program or from code that was loaded later.</summary>
    public static void Start(bool isILRMode, bool isRefMode)
    {
        BDebug.Log($"解释执行:{isILRMode}", LogType.UI);
        CodeRunMode = isILRMode ? HotfixCodeRunMode.ByInterpreter : HotfixCodeRunMode.ByReflection;
        StartManagers();

        MobaGameSys battle = MobaGameSys.Open();
        battle.Init(Scenes.Active.Roots, new BattleHost());
        AnalysisInTranslate.ChangeLanguage(
            battle.BattleGameConfig.DefaultLanguage == EDefaultLanguage.English ? ELanguage.English : ELanguage.Chinese);
        battle.SignalSet.OnLoadCompleteSignal.AddListener(() => battle.Start());
        battle.Load(bLocal: true, ConvertBattleModeEnum(battle.MobaLauncher.GameMode), sandbox: battle.MobaLauncher.Sandbox);
    }

    /// <summary>Only what a battle needs: the others would open the lobby.</summary>
    public static void StartManagers()
    {
        foreach (IMgr manager in Managers.Fill())
            if (manager is PanelManager or BuffManager or SkillManager or AreaManager) manager.Init();
        BDebug.Log("管理器开始工作!", LogType.UI);
    }
}

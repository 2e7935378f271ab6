/*
 * Starts a battle or the practice field on the bare layers of BareStart. Open checks the kind,
 * waits for the layers, reads the game data and then takes one of two ways: OfflineBattles, or a
 * scene that is set up here by hand.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Opens a battle at once, without a lobby before it.</summary>
public static class BattleAlone
{
    private const string Sandbox = "sandbox";

    private static readonly int[] _widgets =
    [
        (int)WidgetEnum.SingleSelect, (int)WidgetEnum.Tips, (int)WidgetEnum.SkillDes, (int)WidgetEnum.BattleLoad, (int)WidgetEnum.BattleOver,
        (int)WidgetEnum.BattleDetail,
    ];

    /// <summary>What the practice field is told.</summary>
    public static SandboxSettings Settings { get; set; } = new();

    /// <param name="kind">One of <see cref="OfflineBattles"/>, or "sandbox" with its <see cref="Settings"/>.</param>
    public static void Open(string kind)
    {
        // An unknown kind is refused before any layer is opened.
        if (kind != Sandbox && !OfflineBattles.Has(kind)) throw new FormatException($"There is no battle \"{kind}\".");
        BareStart.Open(() =>
        {
            // Runs once art and layers are ready; both ways come after the game data.
            GameDataManager.Inst.Init();
            if (kind == Sandbox) OpenSandbox();
            else OpenBattles(kind);
        });
    }

    private static void OpenBattles(string kind)
    {
        MobaGameLauncherBridge.StartManagers();
        UIWidgetManager.Inst.LoadWidget(_widgets);
        OfflineBattles.Begin(kind);
    }

    private static void OpenSandbox()
    {
        BattleDoor.HideLobby();
        BattleDoor.OpenScene();
        BattleDoor.ShowField();
        // The launcher is looked up after the scene has been opened, and gets its mode and
        // settings before Start.
        MobaGameLauncher launcher = Scenes.Need<MobaGameLauncher>("MobaLauncher");
        (launcher.GameMode, launcher.Sandbox) = (MobaGameMode.Default, Settings);
        MobaGameLauncherBridge.Start(isILRMode: false, isRefMode: false);
    }
}

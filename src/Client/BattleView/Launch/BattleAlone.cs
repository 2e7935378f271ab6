using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Opens a battle at once, without a lobby before it.</summary>
public static class BattleAlone
{
    private const string SceneName = "MobaBattleScene";
    private const int Seed = 1;

    private static readonly Dictionary<string, Action> Kinds = new()
    {
        ["3v3"] = () => StartScripted(isWatched: true),
        ["play"] = () => StartScripted(isWatched: false),
        ["1v1"] = () => StartSandbox(MobaGameMode.P1V1),
        ["guide"] = () => StartSandbox(MobaGameMode.NoviceGuide),
        ["sandbox"] = () => StartSandbox(MobaGameMode.Default),
    };

    /// <param name="kind">"3v3" is played by scripts on both sides, in "play" one leads the first hero oneself; there are also "1v1", "guide" and "sandbox".</param>
    public static void Open(string kind)
    {
        if (!Kinds.TryGetValue(kind, out Action? start)) throw new FormatException($"There is no battle \"{kind}\".");
        new Node("QNFrame").Add<RoutineRunner>();
        SqliteLoder.Load(Folders.Packaged);
        BResources.Init(Folders.Packaged, () =>
        {
            Scenes.MakeActive(Scenes.Load(SceneName, beside: true)!);
            start();
        }, reason => Log.Error($"{reason} can't be read."));
    }

    private static void StartSandbox(MobaGameMode mode)
    {
        Scenes.Find<MobaGameLauncher>("MobaLauncher")!.GameMode = mode;
        MobaGameLauncherBridge.Start(isILRMode: false, isRefMode: false);
    }

    private static void StartScripted(bool isWatched)
    {
        MobaGameLauncherBridge.StartManagers();
        MobaGameSys battle = MobaGameSys.instance;
        battle.Init(Scenes.Active.Roots);
        BattleStart players = ScriptedBattle.ThreeAgainstThree(Seed);
        battle.SignalSet.OnLoadCompleteSignal.AddListener(() =>
        {
            battle.Start();
            ScriptedBattle.TakeSeats(players, isWatched ? 0 : players.UserId);
        });
        battle.Load(bLocal: true, EBattleMode.ESever3v3, players);
    }
}

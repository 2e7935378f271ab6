using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Opens a battle at once, without a lobby before it.</summary>
public static class BattleAlone
{
    private const string SceneName = "MobaBattleScene";
    private const int Seed = 1;
    private const int You = 510100101;

    private static readonly Dictionary<string, Action> Kinds = new()
    {
        ["3v3"] = () => StartScripted(isWatched: true),
        ["play"] = () => StartScripted(isWatched: false),
        ["1v1"] = () => StartSandbox(MobaGameMode.P1V1),
        ["guide"] = () => StartSandbox(MobaGameMode.NoviceGuide),
        ["sandbox"] = () => StartSandbox(MobaGameMode.Default),
    };

    /// <summary>What the sandbox is told.</summary>
    public static SandboxSettings Sandbox { get; set; } = new();

    /// <param name="kind">"3v3" is played by scripts on both sides, in "play" one leads the first hero oneself; there are also "1v1", "guide" and "sandbox".</param>
    public static void Open(string kind)
    {
        if (!Kinds.ContainsKey(kind)) throw new FormatException($"There is no battle \"{kind}\".");
        new Node("QNFrame").Add<RoutineRunner>();
        SqliteLoder.Load(Folders.Packaged);
        BResources.Init(Folders.Packaged, () => Enter(kind), reason => Log.Error($"{reason} can't be read."));
    }

    /// <summary>Loads the scene and the battle beside whatever is shown.</summary>
    public static void Enter(string kind)
    {
        Scenes.MakeActive(Scenes.Load(SceneName, beside: true)!);
        Kinds[kind]();
    }

    /// <summary>Takes the scene away; the battle has ended.</summary>
    public static void Leave() => Scenes.Unload(Scenes.Get(SceneName)!);

    private static void StartSandbox(MobaGameMode mode)
    {
        MobaGameLauncher launcher = Scenes.Find<MobaGameLauncher>("MobaLauncher")!;
        (launcher.GameMode, launcher.Sandbox) = (mode, Sandbox);
        MobaGameLauncherBridge.Start(isILRMode: false, isRefMode: false);
    }

    private static void StartScripted(bool isWatched)
    {
        MobaGameLauncherBridge.StartManagers();
        MobaGameSys battle = MobaGameSys.instance;
        battle.Init(Scenes.Active.Roots);
        BattleStart players = ScriptedBattle.ThreeAgainstThree(Seed);
        foreach (PlayerInfo player in players.PlayerInfos) player.Nickname = NameOf(player, isPerson: !isWatched && player.Uid == players.UserId);
        battle.SignalSet.OnLoadCompleteSignal.AddListener(() =>
        {
            battle.Start();
            ScriptedBattle.TakeSeats(players, isWatched ? 0 : players.UserId);
        });
        battle.Load(bLocal: true, EBattleMode.ESever3v3, players);
    }

    /// <summary>Whoever is played by a script has the name of his hero.</summary>
    private static string NameOf(PlayerInfo player, bool isPerson) =>
        AnalysisInTranslate.GetTableInTranslate(isPerson ? You : SqliteHelper.DB.FindRow<Heroskin>(player.HeroSkinId)?.Name ?? You);
}

using CsMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The game without a server: one battle after another, each with its loading screen and its result.</summary>
public static class OfflineBattles
{
    private const string Tutorial = "guide", Battle = "play";
    private const int You = 510100101;

    private static readonly Dictionary<string, Func<int, BattleLoadData>> Kinds = new()
    {
        [Tutorial] = _ => new BattleLoadData(EBattleMode.ENoviceGuide),
        [Battle] = seed => Match(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed), isWatched: false),
        ["3v3"] = seed => Match(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed), isWatched: true),
        ["1v1"] = seed => Match(EBattleMode.EServer1v1, ScriptedBattle.OneAgainstOne(seed), isWatched: false),
    };

    private static BattleLoadData? current;
    private static int fought;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public static bool Has(string kind) => Kinds.ContainsKey(kind);

    /// <param name="kind">In "play" and "1v1" one leads the first hero oneself, "3v3" is played by scripts on both sides, "guide" teaches.</param>
    public static void Begin(string kind = Tutorial)
    {
        BattleHost.Decided = TakeResult;
        BattleHost.Left = _ => Leave(kind == Tutorial ? Battle : kind);
        current = Kinds[kind](++fought);
        if (current.Offline is { } match) Hub.mUserInfo.Uid = match.Start.UserId;
        UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.BattleLoad)?.Show(current);
        UIManager.Inst.GetWindow((int)Windows.Logo)?.Close();
    }

    private static void Leave(string next)
    {
        BattleDoor.BackToLobby();
        WidgetWindow? result = UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.BattleOver);
        if (current?.Offline is null || result is null) Begin(next);
        else result.Show(null, () => Begin(next));
    }

    /// <summary>The server would add who the players are.</summary>
    private static void TakeResult(c2s_info_game_gameOver result)
    {
        if (current?.Offline?.Start is not { } start) return;
        foreach (var user in result.UserArr) user.PlayerInfo = start.PlayerInfos.Find(player => player.Uid == user.Uid)?.ToMessage();
        Hub.battleOverMgr.SetGameOverData(result);
    }

    private static BattleLoadData Match(EBattleMode mode, BattleStart start, bool isWatched)
    {
        foreach (PlayerInfo player in start.PlayerInfos) player.Nickname = NameOf(player, isPerson: !isWatched && player.Uid == start.UserId);
        return new BattleLoadData(mode, Offline: new OfflineMatch(start, isWatched));
    }

    /// <summary>Whoever is played by a script has the name of his hero.</summary>
    private static string NameOf(PlayerInfo player, bool isPerson) =>
        AnalysisInTranslate.GetTableInTranslate(isPerson ? You : SqliteHelper.DB.FindRow<Heroskin>(player.HeroSkinId)?.Name ?? You);
}

using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The game without a server: one battle after another, each with its loading screen and its result.</summary>
public static class OfflineBattles
{
    private const string Tutorial = "guide", Battle = "play";
    private const int You = 510100101;

    /// <summary>Nobody counts trophies here, but with none his enemies are patient, and so they are in his first battles.</summary>
    private const int TrophiesOfABattle = 35;

    private static readonly Dictionary<string, Func<int, BattleLoadData>> _kinds = new()
    {
        [Tutorial] = _ => new BattleLoadData(EBattleMode.ENoviceGuide),
        [Battle] = seed => Match(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed), isWatched: false),
        ["3v3"] = seed => Match(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed), isWatched: true),
        ["1v1"] = seed => Match(EBattleMode.EServer1v1, ScriptedBattle.OneAgainstOne(seed), isWatched: false),
    };

    private static int _fought;

    public static bool Has(string kind) => _kinds.ContainsKey(kind);

    /// <summary>One battle after another.</summary>
    /// <param name="kind">In "play" and "1v1" one leads the first hero oneself, "3v3" is played by scripts on both sides, "guide" teaches.</param>
    public static void Begin(string kind = Tutorial)
    {
        Fight(kind, () => Begin(kind == Tutorial ? Battle : kind));
        UIManager.Inst.GetWindow(Windows.Logo)?.Close();
    }

    /// <summary>One battle for a player whom no server lets in; then he is back where he was.</summary>
    public static void Practise()
    {
        bool isNew = GameDataManager.Inst.LocalSetting.AcountManagerData.AccountList.Count == 0;
        Fight(isNew ? Tutorial : Battle, LobbyMusic.Play);
    }

    private static void Fight(string kind, Action then)
    {
        BattleLoadData battle = _kinds[kind](++_fought);
        if (battle.Offline is { } match) Hub.mUserInfo.Uid = match.Start.UserId;
        bool hasResult = battle.Offline is not null;
        Hub.battleWay.Begin(battle with
        {
            Left = (isAbnormal, reason) =>
            {
                if (reason is not null) Popups.Say(reason, then);
                else if (hasResult && !isAbnormal) UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleOver)?.Show(null, then);
                else then();
            },
        });
    }

    private static BattleLoadData Match(EBattleMode mode, BattleStart start, bool isWatched)
    {
        foreach (PlayerInfo player in start.PlayerInfos)
        {
            bool isPerson = !isWatched && player.Uid == start.UserId;
            player.Nickname = NameOf(player, isPerson);
            if (isPerson) player.Score = TrophiesOfABattle * (_fought - 1);
        }

        return new BattleLoadData(mode, Offline: new OfflineMatch(start, isWatched));
    }

    /// <summary>Whoever is played by a script has the name of his hero.</summary>
    private static string NameOf(PlayerInfo player, bool isPerson) =>
        AnalysisInTranslate.GetTableInTranslate(isPerson ? You : SqliteHelper.DB.FindRow<Heroskin>(player.HeroSkinId)?.Name ?? You);
}

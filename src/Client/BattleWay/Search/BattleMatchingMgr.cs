using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The search for a battle. The server begins it when everybody is ready, and ends it.</summary>
public sealed class BattleMatchingMgr : LobbyManager
{
    public BattleMatchingMgr()
    {
        Hub.netManager.MatchResumed.AddListener(match => Begin(match.UserNum, match.NeedNum));
        if (LoadingImgsIntro.Count == 0) BDebug.Log("db没有这个数据", "red", LogType.UI);
    }

    public LobbySignal<StartMatch> SearchBegun { get; } = new();

    /// <summary>Tells how many players have come.</summary>
    public LobbySignal<int> PlayersFound { get; } = new();

    /// <summary>Tells who has ended it; 0 when it was nobody.</summary>
    public LobbySignal<int> SearchEnded { get; } = new();

    public StartMatch startMatch { get; private set; } = new(0, 0);

    /// <summary>What the player sees while he waits.</summary>
    public List<Loadinganimation> LoadingImgsIntro { get; } = SqliteHelper.DB.GetTable<Loadinganimation>();

    /// <summary>The server takes everybody out of the search and tells them.</summary>
    public void SendMsg_CancelMatch()
    {
        BDebug.Log("发送取消匹配", LogType.UI);
        Gateway.Send(new c2s_info_game_cancelMatch());
        Hub.battleWay.AskToStopSeeking();
    }

    /// <summary>Nobody is looked for any more.</summary>
    /// <param name="uid">Who has ended it, when it was somebody.</param>
    public void End(int uid = 0)
    {
        Hub.battleWay.StopSeeking();
        SearchEnded.Dispatch(uid);
    }

    private void Begin(int userNum, int needNum)
    {
        BDebug.Log($"{userNum}/{needNum}", LogType.UI);
        startMatch = new StartMatch(userNum, needNum);
        Hub.battleWay.Seek();
        SearchBegun.Dispatch(startMatch);
    }

    [Push("Tcp匹配通知")]
    private void OnStartMatch(s2c_onStartMatch push) => Begin(push.UserNum, push.NeedNum);

    [Push("网络消息:匹配数变更:")]
    private void OnUpdateMatchUserNum(s2c_onUpdateMatchUserNum push) => PlayersFound.Dispatch(push.UserNum);

    [Push("网络消息:匹配被取消:")]
    private void OnCancelMatch(s2c_onCancelMatch push) => End(push.Uid);

    /// <param name="userNum">Players found when it began.</param>
    public sealed record StartMatch(int userNum, int needNum);
}

public sealed partial class UserNetData
{
    public BattleMatchingMgr battleMatchingMgr => Get<BattleMatchingMgr>();
}

using CsMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class BattleOverMgr : LobbyManager
{
    public BattleOverMgr()
    {
        Hub.BattleStarted.AddListener(OnBattleGameStartTCP);
        Hub.battleMatchingMgr.SearchBegun.AddListener(HideUI);
        Hub.battleMatchingMgr.SearchEnded.AddListener(HideUI);
    }

    /// <summary>Somebody wants another battle with the same players, or doesn't.</summary>
    public LobbySignal PlayAgainAnswered { get; } = new();

    /// <summary>From now on the players have a little time to answer.</summary>
    public LobbySignal PlayAgainAsked { get; } = new();

    /// <summary>The battle that was started last.</summary>
    public BattleData? BattleDataInfo { get; private set; }

    /// <summary>How the last battle on the server went.</summary>
    public BattleGameEndData? BattleGameEndInfo { get; private set; }

    /// <summary>Who wants another battle with the same players.</summary>
    public List<int> playAgainUIDList { get; } = [];

    public List<int> playLeaveUIDList { get; } = [];

    /// <summary>The server's clock at the last end of a battle.</summary>
    public int endStamp { get; private set; }

    public void SetGameOverData(c2s_info_game_gameOver end)
    {
        BDebug.Log("//?SetGameOverData", LogType.UI);
        playAgainUIDList.Clear();
        playLeaveUIDList.Clear();
        endStamp = Hub.mUserInfo.GetStampServerTime();
        BattleGameEndInfo = new BattleGameEndData(end);
    }

    public void ReqPlayAgain() => Gateway.Send(new c2s_info_game_playAgainReady());

    public void ReqPlayLeave() => Gateway.Send(new c2s_info_game_playAgainLeave());

    private void OnBattleGameStartTCP(s2c_onGameStart start)
    {
        if (!ErrCodeMgr.CodeIsTrue(start.Code)) return;
        BattleDataInfo = new BattleData(start);
        Hub.battleWay.Begin(new BattleLoadData((EBattleMode)BattleDataInfo.GameT) { Room = BattleDataInfo });
    }

    private static void HideUI() => UIWidgetManager.Inst.FindWidget(WidgetEnum.BattleOver)?.Hide();

    [Push("//?OnPlayAgainReadyOrNot ")]
    private void OnPlayAgainReadyOrNot(s2c_onPlayAgainReadyOrNot answer)
    {
        (List<int> joined, List<int> other) = answer.IsReady ? (playAgainUIDList, playLeaveUIDList) : (playLeaveUIDList, playAgainUIDList);
        other.Remove(answer.Uid);
        if (!joined.Contains(answer.Uid)) joined.Add(answer.Uid);
        PlayAgainAnswered.Dispatch();
    }

    [Push("//?OnPlayAgainTimeStart")]
    private void OnPlayAgainTimeStart(s2c_onPlayAgainTimeStart _) => PlayAgainAsked.Dispatch();
}

public sealed partial class UserNetData
{
    public BattleOverMgr battleOverMgr => Get<BattleOverMgr>();
}

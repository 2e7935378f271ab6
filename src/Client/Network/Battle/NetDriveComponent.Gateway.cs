/*
 * Handles what the gateway pushes during a battle: the state of a surrender vote, its success and
 * the end of the game. ListenToGateway and ForgetGateway frame the life of the battle, and
 * OnGameOver ends it by storing the record and unloading.
 */
using CsMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class NetDriveComponent
{
    private const int VoteFailed = 2;
    private const int WholeTeam = 3;

    private bool _bAllOver;

    private void ListenToGateway()
    {
        // A push without a body is parsed as an empty message, so the handler gets default values
        // and not null.
        Gateway.Link.Listen("onGiveUpMsg", body => OnGiveUpMsg(s2c_onGiveUpMsg.Parser.ParseFrom(body ?? [])));
        Gateway.Link.Listen("onGiveUpSuccess", body => OnGiveUpSuccess(s2c_onGiveUpSuccess.Parser.ParseFrom(body ?? [])));
        Gateway.Link.Listen("onGameOver", body => OnGameOver(c2s_info_game_gameOver.Parser.ParseFrom(body ?? [])));
    }

    private static void ForgetGateway()
    {
        // Has to name the same routes as ListenToGateway, or a handler would outlive the battle.
        foreach (string route in (string[])["onGiveUpMsg", "onGiveUpSuccess", "onGameOver"]) Gateway.Link.Forget(route);
    }

    /// <summary>
    /// Picks one of three panels. With voters 7 and 9, player 7 sees the panel for waiting with
    /// count 2, while player 5, who has not voted, gets the surrender panel with count 2.
    /// </summary>
    private static void OnGiveUpMsg(s2c_onGiveUpMsg vote)
    {
        BDebug.Log(vote.ToString(), LogType.Msg);
        MobaGameSignalSet signals = Battle.SignalSet;
        int count = vote.Uids.Count;
        if (vote.Type == VoteFailed) signals.OnShowResultPanelSignal.Dispatch(count, false);
        else if (vote.Uids.Contains(Hub.mUserInfo.Uid)) signals.OnShowWaitOtherPlayerPanelSignal.Dispatch(count);
        else signals.OnShowWaitSurrenderPanelSignal.Dispatch(count);
    }

    private static void OnGiveUpSuccess(s2c_onGiveUpSuccess vote)
    {
        Battle.SignalSet.OnShowResultPanelSignal.Dispatch(WholeTeam, true);
        Battle.ReqGameEnd((ECamp)vote.Camp, EGameEnd.EGiveUp);
    }

    private void OnGameOver(c2s_info_game_gameOver record)
    {
        if (_bAllOver) return;
        // Set before unloading, so that a second push for the same battle is ignored.
        _bAllOver = true;
        _bIsHeartBeat = false;
        Hub.battleOverMgr.SetGameOverData(record);
        BDebug.Log("收到服务器通知游戏结束...>>>", LogType.UI);
        Battle.UnLoadGame();
    }
}

/*
 * Turns the gateway's surrender pushes into signals for the battle's panels, and ends the battle
 * when the vote succeeds. Init registers both routes and Clear forgets them, so the two lists of
 * names must stay alike.
 */
using CsMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class NetDriveComponent
{
    private const int VoteFailed = 2;
    private const int WholeTeam = 3;

    private static void ListenToGateway()
    {
        Gateway.Link.Listen("onGiveUpMsg", body => OnGiveUpMsg(s2c_onGiveUpMsg.Parser.ParseFrom(body ?? [])));
        Gateway.Link.Listen("onGiveUpSuccess", body => OnGiveUpSuccess(s2c_onGiveUpSuccess.Parser.ParseFrom(body ?? [])));
    }

    private static void ForgetGateway()
    {
        foreach (string route in (string[])["onGiveUpMsg", "onGiveUpSuccess"]) Gateway.Link.Forget(route);
    }

    private static void OnGiveUpMsg(s2c_onGiveUpMsg vote)
    {
        BDebug.Log(vote.ToString(), LogType.Msg);
        MobaGameSignalSet signals = Battle.SignalSet;
        int count = vote.Uids.Count;
        // Failure is tested first, so it shows the result even to someone whose Uid is in the
        // list. Otherwise two Uids without his own dispatch 2 to the surrender panel, and with his
        // own to the waiting panel.
        if (vote.Type == VoteFailed) signals.OnShowResultPanelSignal.Dispatch(count, false);
        else if (vote.Uids.Contains(Hub.mUserInfo.Uid)) signals.OnShowWaitOtherPlayerPanelSignal.Dispatch(count);
        else signals.OnShowWaitSurrenderPanelSignal.Dispatch(count);
    }

    private static void OnGiveUpSuccess(s2c_onGiveUpSuccess vote)
    {
        // The end closes all panels. This one says why it has come.
        Battle.ReqGameEnd((ECamp)vote.Camp, EGameEnd.EGiveUp);
        Battle.SignalSet.OnShowResultPanelSignal.Dispatch(WholeTeam, true);
    }
}

using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class NetManager
{
    /// <summary>The match has become a battle while the player was away.</summary>
    private const int BattleHasBegun = 1606;

    public LobbySignal<s2c_info_game_reconnectMatch> MatchResumed { get; } = new();

    /// <summary>After a new login.</summary>
    public LobbySignal<s2c_info_game_reconnectGame> BattleResumed { get; } = new();

    /// <summary>After a match that has become a battle meanwhile.</summary>
    public LobbySignal<s2c_info_game_reconnectGame> MatchedBattleResumed { get; } = new();

    /// <summary>Who has come in may have left a match or a battle.</summary>
    private void LeadBack(s2c_connector_main_enter entry)
    {
        GameState before = _state;
        if (before == GameState.None) GameNowState = GameState.InHall;
        if (string.IsNullOrEmpty(entry.Role.Svr))
        {
            BDebug.Log("游戏正常登录,没有断线重连", LogType.UI);
            // What he waits for, or fights in, has ended while nobody could tell this player.
            if (before == GameState.InMatch || Hub.battleWay.Step == BattleStep.Sought) Hub.battleMatchingMgr.End();
            else Hub.battleWay.AskHowItEnded();
            return;
        }
        if (before == GameState.InBattle) return;
        if (Hub.battleWay.HasLeft && !entry.Role.IsMatch)
        {
            // He said so as the line broke: until the server hears it, it lets him into no other battle. Said twice over the same
            // line it would take him out of his next one.
            if (_hadLeft) Hub.battleOverMgr.ReqPlayLeave();
            return;
        }
        BDebug.Log("有大断线重连!!!", "red", LogType.UI);
        if (entry.Role.IsMatch)
        {
            BDebug.Log("大断线重连匹配重连!!!", "red", LogType.UI);
            GameNowState = GameState.InMatch;
            BigReconnectStartMatch();
            return;
        }
        BDebug.Log("战斗大断线", "red", LogType.UI);
        ReconnectBattle(isFromHall: true);
    }

    private void BigReconnectStartMatch() => Gateway.Request<s2c_info_game_reconnectMatch>(new c2s_info_game_reconnectMatch(), reply =>
    {
        if (reply.Code == BattleHasBegun)
        {
            ErrCodeMgr.CodeIsTrue(reply.Code, () => ReconnectBattle(isFromHall: false), StayAway);
            return;
        }
        if (ErrCodeMgr.CodeIsTrue(reply.Code)) MatchResumed.Dispatch(reply);
        else Hub.battleMatchingMgr.End();
    }, () => M_Network.Inst?.TcpGiveUp());

    /// <summary>The others go on without him.</summary>
    private static void StayAway()
    {
        Hub.battleOverMgr.ReqPlayLeave();
        Hub.battleMatchingMgr.End();
    }

    /// <summary>The battle itself begins by the server's push.</summary>
    private void ReconnectBattle(bool isFromHall)
    {
        Hub.battleWay.Expect();
        Gateway.Request<s2c_info_game_reconnectGame>(new c2s_info_game_reconnectGame { IsFromHall = isFromHall }, reply =>
        {
            if (reply.Code != 0) Hub.battleWay.Leave(isAbnormal: true);
            if (ErrCodeMgr.CodeIsTrue(reply.Code)) (isFromHall ? BattleResumed : MatchedBattleResumed).Dispatch(reply);
        });
    }
}

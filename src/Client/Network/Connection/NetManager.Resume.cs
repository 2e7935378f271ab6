/*
 * Decides at login whether the player returns to a match or a battle that was left behind. Enter
 * goes on only if the role still has a server and the game was in neither hall nor battle; IsMatch
 * then chooses between the two requests. A match that has meanwhile begun leads from the first
 * request to the second. Successful replies are published through Data.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class NetManager
{
    /// <summary>The match has become a battle while the player was away.</summary>
    private const int BattleHasBegun = 1606;

    public override void Enter(s2c_connector_main_enter entry)
    {
        // Kept from before GoToHall, so that the test further down judges where the player was and
        // not where he has just been put.
        GameState before = _state;
        if (before == GameState.None) GoToHall();
        if (string.IsNullOrEmpty(entry.Role.Svr))
        {
            BDebug.Log("游戏正常登录,没有断线重连", LogType.UI);
            return;
        }
        // A player who was already in the hall or in a battle has not started the game afresh, so
        // nothing is resumed here.
        if (before is GameState.InHall or GameState.InBattle) return;
        BDebug.Log("有大断线重连!!!", "red", LogType.UI);
        if (entry.Role.IsMatch)
        {
            BDebug.Log("大断线重连匹配重连!!!", "red", LogType.UI);
            GameNowState = GameState.InMatch;
            BigReconnectStartMatch();
            return;
        }
        BDebug.Log("战斗大断线", "red", LogType.UI);
        GameNowState = GameState.InBattle;
        ReconnectBattle(isFromHall: true, "OutHallReconnectBattleStart");
    }

    private void BigReconnectStartMatch() => Gateway.Request<s2c_info_game_reconnectMatch>("info.game.reconnectMatch", new c2s_info_game_reconnectMatch(), reply =>
    {
        // Only code 1606 brings a follow-up, which asks for the battle with isFromHall false; for
        // other codes none is passed.
        Action? enterBattle = reply.Code == BattleHasBegun ? () => ReconnectBattle(isFromHall: false, "InHallReconnectBattleStart") : null;
        if (ErrCodeMgr.CodeIsTrue(reply.Code, enterBattle)) Data.SetData("OutHallReconnectStartMatch", reply, true);
    });

    /// <summary>The battle itself begins by the server's push.</summary>
    private void ReconnectBattle(bool isFromHall, string told) =>
        Gateway.Request<s2c_info_game_reconnectGame>("info.game.reconnectGame", new c2s_info_game_reconnectGame { IsFromHall = isFromHall }, reply =>
        {
            if (ErrCodeMgr.CodeIsTrue(reply.Code)) Data.SetData(told, reply, true);
        });
}

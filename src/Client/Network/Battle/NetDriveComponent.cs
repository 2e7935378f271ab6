/*
 * Connects a running battle with the battle server. Init installs the sender of operations,
 * registers the listeners and enters the room; OnFrameUpdate then keeps the link alive with
 * heartbeats, and Clear takes all of it down again. Entering and heartbeats go out as datagrams,
 * while the report of the game's end goes through the gateway. After a reconnect OnReconnected
 * enters the room anew or asks the player what to do.
 */
using CsMsg;
using Google.Protobuf;
using UdpMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Drives a battle by the frames of the battle server. Datagrams come in on the network's thread; only the store of the
/// frames is touched there, all else waits for the main thread.
/// </summary>
public sealed partial class NetDriveComponent : DriveComponent
{
    /// <summary>
    /// In microseconds, like the argument of OnFrameUpdate: one heartbeat every three seconds.
    /// </summary>
    private const int MAX_HEART_BEAT = 3_000_000;
    private const int NotInTheRoom = 1204;
    private const int FirstRefusal = 1201, LastRefusal = 1203;

    private readonly List<int> _lostFrameIds = [];
    private readonly c2s_game_main_getLostFrame _getLost = new();
    /// <summary>
    /// The message has no fields set, so it is serialized once and sent again each time.
    /// </summary>
    private readonly byte[] _heartbeat = new c2s_game_main_heartbeat().ToByteArray();
    private int _timer;
    private volatile bool _bIsHeartBeat;

    private static MobaGameSys Battle => MobaGameSys.instance;

    public override void Init()
    {
        InputSys.instance.SetMsgExecute(new NetMsgExecute());
        // Both sets of listeners stand before the room is entered, so that no early answer arrives
        // without a handler.
        ListenToDatagrams();
        ListenToGateway();
        Hub.netManager.InBattleOnEveryReConnect = count => Battle.WidgetTips?.Show(AnalysisInTranslate.GetTableInTranslate2(NetManager.Trying, [count.ToString()]));
        Hub.netManager.InBattleOnCompleteReConnect = OnReconnected;
        BDebug.Log("注册了战斗中断线重连消息", LogType.Msg);
        SendGameMainEnter();
        _bIsHeartBeat = true;
    }

    public override void OnFrameUpdate(int microseconds)
    {
        if (!_bIsHeartBeat) return;
        _timer += microseconds;
        // At 16,667 microseconds a frame, 179 frames make 2,983,393 and the 180th reaches
        // 3,000,060, which sends a heartbeat. The surplus of 60 is dropped.
        if (_timer < MAX_HEART_BEAT) return;
        _timer = 0;
        BDebug.Log("发送udp心跳包", LogType.Msg);
        M_Network.Inst?.SendUdpCommand("game.main.heartbeat", _heartbeat);
    }

    public override void ReqGameEnd()
    {
        // Only reports the result. The battle is unloaded in OnGameOver, when the server's push
        // arrives.
        c2s_info_game_gameOver report = new();
        GameOverReport.Fill(report);
        Gateway.Send("info.game.gameOver", report);
    }

    public override void Clear()
    {
        BDebug.Log("真正的游戏结束~~~", LogType.UI);
        _bIsHeartBeat = false;
        ForgetDatagrams();
        ForgetGateway();
        // NetManager outlives the battle, so its callbacks are cleared; a later reconnect would
        // otherwise reach into a battle that is over.
        Hub.netManager.InBattleOnEveryReConnect = null;
        Hub.netManager.InBattleOnCompleteReConnect = null;
        M_Network.Inst?.DisconnectUDP();
    }

    public override void QuitBattleScene() => Hub.netManager.BackToHall();

    private static void SendGameMainEnter()
    {
        // Without battle data there is neither room nor token to enter with, so nothing is sent.
        if (Hub.battleOverMgr.BattleDataInfo is not { } room) return;
        c2s_game_main_enter enter = new() { RoomId = room.RoomId, Uid = Hub.mUserInfo.Uid, Token = room.Token };
        M_Network.Inst?.SendUdpCommand("game.main.enter", enter.ToByteArray());
    }

    /// <summary>
    /// Entered hides the question and enters the room again by datagram. GivenUp offers two ways
    /// on: another try to reconnect, or leaving the battle. Other results change nothing.
    /// </summary>
    private static void OnReconnected(BattleReentry result)
    {
        switch (result)
        {
            case BattleReentry.Entered:
                Battle.WidgetDoubleSelect?.Hide();
                SendGameMainEnter();
                break;
            case BattleReentry.GivenUp:
                Battle.WidgetDoubleSelect?.Show(NetManager.ReconnectQuestion, Hub.netManager.ReConnectInBattle, Battle.AbnormalUnLoadGame);
                break;
        }
    }
}

using System.Diagnostics;
using CsMsg;
using Google.Protobuf;
using UdpMsg;
using Valley.Battle;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Client;

/// <summary>
/// Drives a battle by the frames of the battle server. Datagrams come in on the network's thread; only the store of the
/// frames is touched there, all else waits for the main thread.
/// </summary>
public sealed partial class NetDriveComponent : DriveComponent
{
    private const int BetweenHeartbeats = 3_000_000, BetweenEntries = 1_000_000, LongestSilence = 15_000_000;
    private const int NotInTheRoom = 1204, WishLost = 2527;
    private const int FirstRefusal = 1201, LastRefusal = 1203;

    private readonly byte[] _heartbeat = new c2s_game_main_heartbeat().ToByteArray();
    private readonly NetMsgExecute _operations = new(
        FrameSyncSys.instance, static wish => M_Network.Inst?.SendUdpCommand("game.main.frameMsg", wish.ToByteArray()), TellLoss);
    private readonly FramePace _pace = new();
    private readonly RoundTrip _roundTrip = new();
    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private c2s_info_game_gameOver? _report;
    private int _timer, _sinceEntry, _silence;
    private volatile bool _isHeartBeating;

    public override int Delay => (int)(_roundTrip.Milliseconds + _pace.FindLateness(Now));

    private static MobaGameSys Battle => MobaGameSys.instance;

    private double Now => _clock.Elapsed.TotalMilliseconds;

    public override void Init()
    {
        InputSys.instance.SetMsgExecute(_operations);
        ListenToDatagrams();
        ListenToGateway();
        Hub.netManager.InBattleOnEveryReConnect = count => Battle.WidgetTips?.Show(AnalysisInTranslate.GetTableInTranslate2(NetManager.Trying, [count.ToString()]));
        Hub.netManager.InBattleOnCompleteReConnect = OnReconnected;
        BDebug.Log("注册了战斗中断线重连消息", LogType.Msg);
        SendGameMainEnter();
        _isHeartBeating = true;
    }

    public override void OnFrameUpdate(int microseconds)
    {
        FrameSyncSys.instance.LastDueFrame = _pace.FindLastDue(Now);
        if (!_isHeartBeating) return;
        _operations.Watch(microseconds);
        WatchSilence(microseconds);
        if (HasPassed(ref _sinceEntry, microseconds, BetweenEntries) && !_isIn) SendGameMainEnter();
        if (!HasPassed(ref _timer, microseconds, BetweenHeartbeats)) return;
        BDebug.Log("发送udp心跳包", LogType.Msg);
        _roundTrip.Begin(Now);
        M_Network.Inst?.SendUdpCommand("game.main.heartbeat", _heartbeat);
    }

    /// <summary>Kept until the result has come: the link may be lost together with it.</summary>
    public override void ReqGameEnd()
    {
        _report = new c2s_info_game_gameOver();
        GameOverReport.Fill(_report);
        Gateway.Send(_report);
    }

    public override void Clear()
    {
        BDebug.Log("真正的游戏结束~~~", LogType.UI);
        _isHeartBeating = false;
        ForgetDatagrams();
        ForgetGateway();
        Hub.netManager.InBattleOnEveryReConnect = null;
        Hub.netManager.InBattleOnCompleteReConnect = null;
        M_Network.Inst?.DisconnectUDP();
    }

    public override void QuitBattleScene() => Stage.Host.BackToHall(abnormal: false);

    /// <summary>
    /// Some networks let no datagrams through, and then nothing at all comes. While the gateway is lost too it is the whole
    /// line: whoever still loads can't be asked whether he wants to wait, and finds his battle when it is back.
    /// </summary>
    private void WatchSilence(int microseconds)
    {
        if (_isHeard)
        {
            _silence = 0;
            Hub.battleWay.OnHeard();
        }
        _isHeard = false;
        bool isLineLost = M_Network.Inst?.GetTcpNetState() != SocketOpenOrClose.open;
        if (isLineLost && Hub.battleWay.Step == BattleStep.Loading) _silence = 0;
        else if (HasPassed(ref _silence, microseconds, LongestSilence)) Hub.battleWay.OnSilence();
    }

    /// <summary>Nothing is answered any more once the battle is decided, and the line isn't to blame.</summary>
    private static void TellLoss()
    {
        if (!Battle.IsDecided) Battle.WidgetTips?.Show(WishLost);
    }

    private static bool HasPassed(ref int timer, int microseconds, int time)
    {
        timer += microseconds;
        if (timer < time) return false;
        timer = 0;
        return true;
    }

    private static void SendGameMainEnter()
    {
        if (Hub.battleOverMgr.BattleDataInfo is not { } room) return;
        c2s_game_main_enter enter = new() { RoomId = room.RoomId, Uid = Hub.mUserInfo.Uid, Token = room.Token };
        M_Network.Inst?.SendUdpCommand("game.main.enter", enter.ToByteArray());
    }

    private void OnReconnected(BattleReentry result)
    {
        switch (result)
        {
            case BattleReentry.Entered:
                Hub.battleWay.ForgetQuestions();
                SendGameMainEnter();
                if (_report is not null) Gateway.Send(_report);
                break;
            // The loading screen covers every question; it has its own end.
            case BattleReentry.GivenUp when Hub.battleWay.Step == BattleStep.Loading:
                Hub.netManager.ReConnectInBattle();
                break;
            case BattleReentry.GivenUp:
                Battle.WidgetDoubleSelect?.Show(new UnaskedQuestion(NetManager.ReconnectQuestion), Hub.netManager.ReConnectInBattle, () => Hub.battleWay.Leave(isAbnormal: true));
                break;
        }
    }
}

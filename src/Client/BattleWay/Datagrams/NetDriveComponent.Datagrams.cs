/*
 * Takes in the battle server's datagrams and keeps the frame store filled. A frame updates the
 * pace, enters FrameSyncSys and may lead to a request for lost ones. Each handler marks the line
 * as heard, which WatchSilence reads and clears, while _isIn ends the repeated entry in
 * OnFrameUpdate. Init registers the handlers, Clear drops them.
 */
using Google.Protobuf;
using UdpMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class NetDriveComponent
{
    private static readonly string[] _udpRoutes =
        ["onFrame", "game.main.getLostFrame", "game.main.frameMsg", "game.main.enter", "game.main.heartbeat"];

    private readonly LostFrames _lost = new(FrameSyncSys.instance);
    private readonly List<int> _lostFrameIds = [];
    private readonly c2s_game_main_getLostFrame _getLost = new();

    /// <summary>Since the main thread has looked last.</summary>
    private volatile bool _isHeard;

    /// <summary>The server has answered at all.</summary>
    private volatile bool _isIn;

    private void ListenToDatagrams()
    {
        M_Network? network = M_Network.Inst;
        network?.AddUdpHandle("onFrame", body => OnFrame(s2c_onFrame.Parser.ParseFrom(body ?? [])));
        network?.AddUdpHandle("game.main.enter", body => OnEntered(s2c_game_main_enter.Parser.ParseFrom(body ?? []).Code));
        network?.AddUdpHandle("game.main.heartbeat", body => OnHeartbeat(s2c_game_main_heartbeat.Parser.ParseFrom(body ?? []).Code));
        network?.AddUdpHandle("game.main.frameMsg", body => OnAnswer("上发帧消息返回Code: ", s2c_game_main_frameMsg.Parser.ParseFrom(body ?? []).Code));
        network?.AddUdpHandle("game.main.getLostFrame", body => OnAnswer("game_main_getLostFrame: ", s2c_game_main_getLostFrame.Parser.ParseFrom(body ?? []).Code));
    }

    /// <summary>
    /// Goes by _udpRoutes, so a route added in ListenToDatagrams must be listed there too, or its
    /// handler outlives the battle.
    /// </summary>
    private static void ForgetDatagrams()
    {
        foreach (string route in _udpRoutes) M_Network.Inst?.AddUdpHandle(route, null);
    }

    private void OnFrame(s2c_onFrame frame)
    {
        _isIn = _isHeard = true;
        // Has to come before AddLogicFrame: once the frame is stored, its first copy would look
        // like a repeat and the pace would learn nothing.
        if (!FrameSyncSys.instance.HasLogicFrame(frame.FrameId)) _pace.Take(frame.FrameId, Now);
        FrameSyncSys.instance.AddLogicFrame(frame);
        // Two datagrams may arrive at once.
        lock (_lost)
        {
            // The lock also covers the id list and the request, which are reused for each frame.
            _lost.Find(frame.FrameId, _lostFrameIds, Environment.TickCount64);
            if (_lostFrameIds.Count == 0) return;
            BDebug.Log("请求丢失的帧id" + string.Join(' ', _lostFrameIds), LogType.Msg);
            _getLost.Ids.Clear();
            _getLost.Ids.AddRange(_lostFrameIds);
            M_Network.Inst?.SendUdpCommand("game.main.getLostFrame", _getLost.ToByteArray());
        }
    }

    private void OnHeartbeat(int code)
    {
        _roundTrip.Return(Now);
        OnAnswer("收到udp心跳回应消息", code);
    }

    private void OnEntered(int code)
    {
        BDebug.Log($"收到udp消息{code}", LogType.Msg);
        _isIn = _isHeard = true;
        // Codes 1201 to 1203 end the battle. Any other, such as 1204, only counts as an answer
        // here.
        if (code is < FirstRefusal or > LastRefusal) return;
        IEnumeratorTool.ExecActionImmediately(() =>
        {
            // A battle that has ended meanwhile needs no other end.
            if (!_isHeartBeating) return;
            // Cleared first, so that a second refusal already queued returns above and
            // OnFrameUpdate sends no more heartbeats.
            _isHeartBeating = false;
            Hub.battleWay.EndWith(AnalysisInTranslate.GetTableInTranslate(code));
        });
    }

    /// <summary>Whatever the answer belongs to: a server that has forgotten this player is told again who he is.</summary>
    private void OnAnswer(string what, int code)
    {
        _isHeard = true;
        if (BDebug.IsOn(LogType.Msg)) BDebug.Log($"{what}{code}", LogType.Msg);
        if (code == NotInTheRoom) SendGameMainEnter();
    }
}

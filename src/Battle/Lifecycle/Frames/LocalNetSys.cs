using UdpMsg;
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The frame server of a battle without one: it closes a frame every 50 ms of game time and delivers it, as late as
/// the delays say. The scripts of empty seats send their operations here.
/// </summary>
public sealed class LocalNetSys
{
    /// <summary>An operation that is older than so many frames is dropped.</summary>
    public const int DELAY_FRAME_COUNT = 40;

    private const int FrameLength = FrameSyncSys.LOGIC_FRAME_DELTA * 1000;

    private readonly SeededRandom _delays = new(1);
    private readonly List<(long Due, int Uid, c2s_game_main_frameMsg Message)> _uplink = [];
    private readonly List<(long Due, s2c_onFrame Frame)> _downlink = [];
    private readonly List<ScriptedHero> _scripts = [];
    private s2c_onFrame _curNetFrame = new();
    private long _now;
    private int _accumulated;

    public static LocalNetSys instance => MobaGameSys.instance.LocalNet;

    public int CurNetFrameId { get; private set; }

    public BattleDelays Delays { get; set; } = new();

    /// <summary>From now on the script plays its seat.</summary>
    public void AddScript(ScriptedHero script) => _scripts.Add(script);

    public void OnFrameUpdate(int microseconds)
    {
        _now += microseconds;
        _accumulated += microseconds;
        DeliverLate();
        while (_accumulated >= FrameLength)
        {
            SendCurNetFrameData();
            _accumulated -= FrameLength;
        }
    }

    /// <summary>Whether the frame that it fills has an operation of this player already.</summary>
    public bool HasHeard(int uid)
    {
        for (int i = 0; i < _curNetFrame.Msg.Count; i++)
        {
            if (_curNetFrame.Msg[i].Uid == uid) return true;
        }

        return false;
    }

    public void SendUplink(int uid, c2s_game_main_frameMsg message)
    {
        int delay = GetUplinkDelay();
        if (delay <= 0) ReceiveOperation(uid, message);
        else _uplink.Add((_now + delay * 1000L, uid, message));
    }

    /// <summary>One operation a player and frame: the first counts.</summary>
    public void ReceiveOperation(int uid, c2s_game_main_frameMsg message)
    {
        if (message.FrameId < CurNetFrameId - DELAY_FRAME_COUNT || HasHeard(uid)) return;
        _curNetFrame.Msg.Add(new frameMsg
        {
            Uid = uid,
            Optype = message.Optype,
            Angle = message.Angle,
            Arg2 = message.Arg2,
        });
    }

    /// <summary>Milliseconds.</summary>
    public int GetUplinkDelay() => Draw(Delays.UplinkDelayMin, Delays.UplinkDelayMax);

    /// <summary>Milliseconds.</summary>
    public int GetDownlinkDelay() => Draw(Delays.DownlinkDelayMin, Delays.DownlinkDelayMax);

    private int Draw(int min, int max) => min < max ? _delays.Next(min, max) : min;

    private void SendCurNetFrameData()
    {
        for (int i = 0; i < _scripts.Count; i++) _scripts[i].Play();

        s2c_onFrame frame = _curNetFrame;
        CurNetFrameId++;
        _curNetFrame = new s2c_onFrame { FrameId = CurNetFrameId };

        int delay = GetDownlinkDelay();
        if (delay <= 0) FrameSyncSys.instance.AddLogicFrame(frame);
        else _downlink.Add((_now + delay * 1000L, frame));
    }

    private void DeliverLate()
    {
        for (int i = 0; i < _uplink.Count; i++)
        {
            if (_uplink[i].Due > _now) continue;
            ReceiveOperation(_uplink[i].Uid, _uplink[i].Message);
            _uplink.RemoveAt(i--);
        }

        for (int i = 0; i < _downlink.Count; i++)
        {
            if (_downlink[i].Due > _now) continue;
            FrameSyncSys.instance.AddLogicFrame(_downlink[i].Frame);
            _downlink.RemoveAt(i--);
        }
    }
}

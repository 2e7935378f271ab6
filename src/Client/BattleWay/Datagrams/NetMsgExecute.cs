using Google.Protobuf;
using UdpMsg;
using Valley.Battle;

namespace Valley.Client;

/// <summary>Takes this player's operations to the battle server, which knows whose they are.</summary>
public sealed class NetMsgExecute : IOperation
{
    private const int BetweenStops = 5 * FrameSyncSys.LOGIC_FRAME_DELTA * 1000;

    private readonly c2s_game_main_frameMsg _message = new();
    private bool _shallStand;
    private int _sinceStop;

    public void ReqOperate(int frameId, OperateData operateData)
    {
        if (operateData.Act == InputType.MoveEnd) (_shallStand, _sinceStop) = (true, 0);
        else if (operateData.Act <= InputType.Skill04) _shallStand = false;
        _message.FrameId = frameId;
        _message.Optype = (int)operateData.Act;
        _message.Angle = operateData.Arg1;
        _message.Arg2 = operateData.Arg2;
        M_Network.Inst?.SendUdpCommand("game.main.frameMsg", _message.ToByteArray());
    }

    /// <summary>
    /// Any datagram may get lost. A walk is asked for again and again, but its end only once: a hero who still walks is
    /// stopped again.
    /// </summary>
    public void WatchStop(int microseconds)
    {
        if (!_shallStand || (_sinceStop += microseconds) < BetweenStops) return;
        _sinceStop = 0;
        if (InputSys.instance.MainHeroEntity is { IsDie: false } hero && hero.GetCurrentState() == EFsmStateType.Move)
            ReqOperate(FrameSyncSys.instance.CurFrame, new OperateData { EntityId = hero.ServerId, Act = InputType.MoveEnd });
    }
}

/*
 * Checks into which frame LocalNetSys, the server's part played locally, puts an operation, given
 * that it closes one frame for every 50,000 units of picture time and hands it to FrameSyncSys.
 */
using UdpMsg;
using Valley.Battle;

namespace Valley.Tests.Battle;

public class LocalNetSysTests
{
    private static LocalNetSys Server => LocalNetSys.instance;

    /// <summary>
    /// The operations leave at 50 ms, when frame 0 has just closed. Without delay they land in
    /// frame 1; with 120 ms they arrive at 170, within frame 3, which lasts from 150 to 200.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(120, 3)]
    public void AnOperationLandsInTheFrameUnderWayWhenItArrives(int delay, int frame)
    {
        using SmallBattle battle = new();
        Server.Delays = new BattleDelays { UplinkDelayMin = delay, UplinkDelayMax = delay };
        Server.OnFrameUpdate(50_000);
        Send(uid: 1, angle: 10);
        Send(uid: 2, angle: 20);
        Send(uid: 1, angle: 30);
        for (int i = 0; i < 20; i++) Server.OnFrameUpdate(10_000);

        Assert.Equal(4, FrameSyncSys.instance.NetFrame);
        // Both operations of uid 1 reach the same frame, and the first one, 10, counts.
        Assert.Equal([10, 20], FrameSyncSys.instance.GetLogicFrame(frame)!.Msg.Select(message => message.Angle));
    }

    [Fact]
    public void ALongPictureClosesSeveralFramesAndOldOperationsAreDropped()
    {
        using SmallBattle battle = new();
        Server.OnFrameUpdate(50 * 50_000);
        Assert.Equal(49, FrameSyncSys.instance.NetFrame);
        // Frame 50 is under way: an operation from frame 10 is still taken, one from frame 9 is
        // too old.
        Server.ReceiveOperation(1, new c2s_game_main_frameMsg { FrameId = 9, Optype = 3 });
        Server.ReceiveOperation(2, new c2s_game_main_frameMsg { FrameId = 10, Optype = 3 });
        Server.OnFrameUpdate(50_000);
        Assert.Equal([2], FrameSyncSys.instance.GetLogicFrame(50)!.Msg.Select(message => message.Uid));
    }

    private static void Send(int uid, int angle) =>
        new LocalMsgExecute().ReqOperate(1, new OperateData { EntityId = uid, Act = InputType.Move, Arg1 = angle });
}

using UdpMsg;

namespace Valley.Battle;

/// <summary>Brings operations to the local frame server, as late as a network would.</summary>
public sealed class LocalMsgExecute : IOperation
{
    public bool HasRoomFor(int player) => !LocalNetSys.instance.HasHeard(player);

    public void ReqOperate(int frameId, OperateData operateData)
    {
        c2s_game_main_frameMsg message = new()
        {
            FrameId = frameId,
            Optype = (int)operateData.Act,
            Angle = operateData.Arg1,
            Arg2 = operateData.Arg2,
        };
        LocalNetSys.instance.SendUplink(operateData.EntityId, message);
    }
}

using Google.Protobuf;
using UdpMsg;
using Valley.Battle;

namespace Valley.Client;

/// <summary>Takes this player's operations to the battle server, which knows whose they are.</summary>
public sealed class NetMsgExecute : IOperation
{
    private readonly c2s_game_main_frameMsg _message = new();

    public void ReqOperate(int frameId, OperateData operateData)
    {
        _message.FrameId = frameId;
        _message.Optype = (int)operateData.Act;
        _message.Angle = operateData.Arg1;
        _message.Arg2 = operateData.Arg2;
        M_Network.Inst?.SendUdpCommand("game.main.frameMsg", _message.ToByteArray());
    }
}

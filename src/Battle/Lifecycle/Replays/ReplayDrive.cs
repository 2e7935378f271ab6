namespace Valley.Battle;

/// <summary>All operations of a replay are in its frames; what the modes send on the way is dropped.</summary>
internal sealed class ReplayDrive : DriveComponent, IOperation
{
    public override void Init() => InputSys.instance.SetMsgExecute(this);

    public void ReqOperate(int frameId, OperateData operateData)
    {
    }
}

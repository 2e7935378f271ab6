namespace Valley.Battle;

/// <summary>Takes operations to whoever makes the frames.</summary>
public interface IOperation
{
    void ReqOperate(int frameId, OperateData operateData);
}

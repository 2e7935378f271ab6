namespace Valley.Battle;

/// <summary>Takes operations to whoever makes the frames.</summary>
public interface IOperation
{
    /// <summary>Whoever makes the frames keeps all that is asked of him. Else only the strongest wish of a frame is told.</summary>
    bool TakesAll => false;

    void ReqOperate(int frameId, OperateData operateData);
}

namespace Valley.Battle;

/// <summary>Takes operations to whoever makes the frames.</summary>
public interface IOperation
{
    /// <summary>Whoever makes the frames keeps all that is asked of him. Else only the strongest wish of a frame is told.</summary>
    bool TakesAll => false;

    /// <summary>Else the wish has to wait: a slow picture runs several frames, while the same next one is still being made.</summary>
    bool HasRoomFor(int player) => true;

    void ReqOperate(int frameId, OperateData operateData);
}

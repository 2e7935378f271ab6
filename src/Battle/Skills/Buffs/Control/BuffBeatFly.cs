/*
 * Raises the owner for the first half of the buff's time, lowers it for the second and sets it to
 * height 0 at the end. OnExecute works out the speed that the logic frames use.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Throws its owner into the air.</summary>
[Buff((int)EBuffType.EBeatFly, Args = 1)]
public sealed class BuffBeatFly : BaseBuff
{
    private const int Height = 3000;

    private int _speed;
    private int _halfTime;
    private int _timer;

    public override void OnExecute()
    {
        _timer = 0;
        _halfTime = BuffInfo.BuffTime / 2;
        // Height per ms: a BuffTime of 1000 gives 3000 / 500 = 6.
        _speed = CMath.Div(Height, _halfTime);
        base.OnExecute();
    }

    public override void OnBuffLogicFrame()
    {
        _timer += FrameSyncSys.LOGIC_FRAME_DELTA;
        int step = _speed * FrameSyncSys.LOGIC_FRAME_DELTA;
        SetHeight(Owner.LogicPos.y + (_timer < _halfTime ? step : -step));
    }

    public override void OnEnd()
    {
        SetHeight(0);
        base.OnEnd();
    }

    private void SetHeight(int height) => Owner.SetLogicPos(new SVector3(Owner.LogicPos.x, height, Owner.LogicPos.z));
}

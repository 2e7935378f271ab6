using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Throws its owner into the air.</summary>
[Buff((int)EBuffType.EBeatFly)]
public sealed class BuffBeatFly : BaseBuff
{
    private const int Height = 3000;

    private int speed;
    private int halfTime;
    private int timer;

    public override void OnExecute()
    {
        timer = 0;
        halfTime = BuffInfo.BuffTime / 2;
        speed = CMath.Div(Height, halfTime);
        base.OnExecute();
    }

    public override void OnBuffLogicFrame()
    {
        timer += FrameSyncSys.LOGIC_FRAME_DELTA;
        var step = speed * FrameSyncSys.LOGIC_FRAME_DELTA;
        SetHeight(Owner.LogicPos.y + (timer < halfTime ? step : -step));
    }

    public override void OnEnd()
    {
        SetHeight(0);
        base.OnEnd();
    }

    private void SetHeight(int height) => Owner.SetLogicPos(new SVector3(Owner.LogicPos.x, height, Owner.LogicPos.z));
}

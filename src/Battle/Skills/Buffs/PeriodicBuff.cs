namespace Valley.Battle;

/// <summary>A buff that acts again and again. With a time of 3000 ms and a period of 1000 it acts twice: it ends before the third time.</summary>
public abstract class PeriodicBuff : BaseBuff
{
    protected int timer { get; set; }

    protected virtual int Period => BuffInterval;

    public override void OnExecute()
    {
        timer = 0;
        base.OnExecute();
    }

    public override void OnBuffLogicFrame()
    {
        timer += FrameSyncSys.LOGIC_FRAME_DELTA;
        if (timer < Period) return;
        timer = 0;
        OnPeriod();
    }

    protected abstract void OnPeriod();
}

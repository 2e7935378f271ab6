using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Heals its owner once nobody has hurt it for a while.</summary>
[Buff((int)EBuffType.E118, Args = 3)]
public sealed class Buff118 : PeriodicBuff
{
    private int _lastBeHurtTimer;

    public override bool MaxEffect(Buffinfo buffInfo) =>
        IsWeaker(Args[0] * 1000L + Args[1], buffInfo.BuffArgs[0] * 1000L + buffInfo.BuffArgs[1]);

    public override void OnExecute()
    {
        _lastBeHurtTimer = 0;
        Listen(Owner.SignalSet.OnBeHurtSignal, Wait);
        base.OnExecute();
    }

    public override void OnBuffLogicFrame()
    {
        if (!Owner.IsDie && FrameSyncSys.time - _lastBeHurtTimer > Args[2]) base.OnBuffLogicFrame();
    }

    protected override void OnPeriod() =>
        Change(Creater, Owner, Args[0] + Ratio.Of(Owner.UnitAttr.GetValue(EAttrType.HpLimit), Args[1]));

    private void Wait(DamageInfo info)
    {
        timer = 0;
        _lastBeHurtTimer = FrameSyncSys.time;
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Damage again and again, by an attribute of its creator.</summary>
[Buff((int)EBuffType.E90, Args = 4)]
public sealed class Buff90 : PeriodicBuff
{
    public override bool MaxEffect(Buffinfo buffInfo) =>
        IsWeaker(Args[1] * 1000L + Args[0], buffInfo.BuffArgs[1] * 1000L + buffInfo.BuffArgs[0]);

    /// <summary>A row without time strikes once.</summary>
    public override void OnExecute()
    {
        bool once = BuffTime <= 0;
        if (once) OnPeriod();
        base.OnExecute();
        if (once) RemoveSelf();
    }

    protected override void OnPeriod()
    {
        int damage = Args[0] + Ratio.Of(Creater.UnitAttr.GetValue((EAttrType)Args[2]), Args[1]);
        Change(Creater, Owner, -damage, (EDamageType)Args[3]);
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Burns a share of the hit points that are left, between a least and a most.</summary>
[Buff((int)EBuffType.E47, Args = 4)]
public sealed class Buff47 : PeriodicBuff
{
    private int _finalValue;

    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(_finalValue, buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        _finalValue = Args[0] + Args[1] * (BuffStack - 1);
        base.OnExecute();
    }

    protected override void OnPeriod()
    {
        int damage = Ratio.Of(Owner.UnitAttr.GetValue(EAttrType.Hp), _finalValue);
        Change(Creater, Owner, -CMath.Min(Args[3], CMath.Max(Args[2], damage)));
    }
}

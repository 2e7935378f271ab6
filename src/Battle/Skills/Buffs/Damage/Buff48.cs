using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Every hit hurts a weakened owner more. It takes hold only on one who has few hit points when it comes.
/// </summary>
[Buff((int)EBuffType.E48, Args = 1)]
public sealed class Buff48 : BaseBuff
{
    private int _rate;

    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(_rate, buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        _rate = Args.Count > 1 ? Args[1] : 0;
        if (BDebug.IsOn(LogType.UI)) BDebug.Log(BuffInfo.sss1 + ", 触发效果重伤效果", LogType.UI);
        Listen(Owner.SignalSet.OnBeHurtStage2Signal, Worsen);
        base.OnExecute();
        if ((long)Args[0] * Owner.UnitAttr.GetValue(EAttrType.HpLimit) < Owner.UnitAttr.GetValue(EAttrType.Hp) * 1000L) RemoveSelf();
    }

    private void Worsen(DamageInfo info) => info.DamageRealValue = Ratio.Of(info.DamageRealValue, _rate + 1000);
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Takes damage in place of the hit points until it is used up.</summary>
[Buff((int)EBuffType.EHpShield)]
public sealed class BuffHpShield : PeriodicBuff
{
    private int ShieldValue;
    private int sub;

    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(ShieldValue, buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        ShieldValue = 0;
        ChangeShield(Args[0] + Ratio.Of(Creater.UnitAttr.GetValue((EAttrType)Args[2]), Args[1]));
        sub = Ratio.Of(ShieldValue, Args[3]);
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"添加了一个护盾, 护盾值为[{ShieldValue}], 衰减值为[{sub}]", "cyan", LogType.UI);
        Listen(Owner.SignalSet.OnBeHurtStage1Signal, Absorb);
        base.OnExecute();
    }

    public override void OnEnd()
    {
        ChangeShield(-ShieldValue);
        base.OnEnd();
    }

    protected override void OnPeriod()
    {
        ChangeShield(sub);
        if (ShieldValue <= 0) RemoveSelf();
    }

    private void Absorb(DamageInfo info)
    {
        if (info.DamageValue >= 0) return;
        var left = ShieldValue + info.DamageValue;
        var absorbed = left > 0 ? -info.DamageValue : ShieldValue;
        ChangeShield(-absorbed);
        info.DamageReductionValue += absorbed;
        info.DamageValue += absorbed;
        if (left <= 0) RemoveSelf();
    }

    /// <summary>The attribute holds the sum of all shields of the unit.</summary>
    private void ChangeShield(int value)
    {
        ShieldValue += value;
        if (value != 0) Owner.UnitAttr.SetValue(EAttrType.Shield, Owner.UnitAttr.GetValue(EAttrType.Shield) + value);
    }
}

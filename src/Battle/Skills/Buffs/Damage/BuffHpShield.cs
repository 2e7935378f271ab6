/*
 * Keeps what is left of this shield in _shieldValue and passes each change on to the owner's
 * Shield attribute. Hits at stage 1 drain it, and it removes itself at zero or below.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Takes damage in place of the hit points until it is used up.</summary>
[Buff((int)EBuffType.EHpShield, Args = 4)]
public sealed class BuffHpShield : PeriodicBuff
{
    private int _shieldValue;
    private int _sub;

    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(_shieldValue, buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        _shieldValue = 0;
        ChangeShield(Args[0] + Ratio.Of(Creater.UnitAttr.GetValue((EAttrType)Args[2]), Args[1]));
        // Added each period, so only a negative Args[3] wears the shield down: 500 with -100 gives
        // -50.
        _sub = Ratio.Of(_shieldValue, Args[3]);
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"添加了一个护盾, 护盾值为[{_shieldValue}], 衰减值为[{_sub}]", "cyan", LogType.UI);
        Listen(Owner.SignalSet.OnBeHurtStage1Signal, Absorb);
        base.OnExecute();
    }

    public override void OnEnd()
    {
        // Also evens out a last period that went below zero: at -20 the attribute gets 20 back.
        ChangeShield(-_shieldValue);
        base.OnEnd();
    }

    protected override void OnPeriod()
    {
        ChangeShield(_sub);
        if (_shieldValue <= 0) RemoveSelf();
    }

    private void Absorb(DamageInfo info)
    {
        if (info.DamageValue >= 0) return;
        int left = _shieldValue + info.DamageValue;
        // A shield of 300 takes all of a -200 hit; of a -500 hit it takes 300 and lets -200
        // through.
        int absorbed = left > 0 ? -info.DamageValue : _shieldValue;
        ChangeShield(-absorbed);
        info.DamageReductionValue += absorbed;
        info.DamageValue += absorbed;
        if (left <= 0) RemoveSelf();
    }

    /// <summary>The attribute holds the sum of all shields of the unit.</summary>
    private void ChangeShield(int value)
    {
        _shieldValue += value;
        if (value != 0) Owner.UnitAttr.SetValue(EAttrType.Shield, Owner.UnitAttr.GetValue(EAttrType.Shield) + value);
    }
}

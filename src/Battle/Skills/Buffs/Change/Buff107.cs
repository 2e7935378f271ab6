/*
 * Adds an amount to two attributes in OnExecute and subtracts it again in OnEnd. The fields keep
 * types and amount from the start, so both steps match.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Adds the same amount to two attributes for its time.</summary>
[Buff((int)EBuffType.E107, Args = 3)]
public sealed class Buff107 : BaseBuff
{
    private EAttrType _firstType;
    private EAttrType _secondType;
    private int _rate;

    /// <summary>
    /// Goes by size without sign: a held -200 gives way to 300, but not to 200.
    /// </summary>
    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(_rate, buffInfo.BuffArgs[2]);

    public override void OnExecute()
    {
        _firstType = (EAttrType)Args[0];
        _secondType = (EAttrType)Args[1];
        _rate = Args[2];
        AddToBoth(_rate);
        base.OnExecute();
    }

    public override void OnEnd()
    {
        AddToBoth(-_rate);
        base.OnEnd();
    }

    private void AddToBoth(int value)
    {
        // Both values are read before either is written, so if both types are the same the amount
        // counts once, not twice.
        int first = Owner.UnitAttr.GetValue(_firstType);
        int second = Owner.UnitAttr.GetValue(_secondType);
        Owner.UnitAttr.SetValue(_firstType, first + value);
        Owner.UnitAttr.SetValue(_secondType, second + value);
    }
}

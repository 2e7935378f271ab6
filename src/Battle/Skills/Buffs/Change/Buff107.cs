using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Adds the same amount to two attributes for its time.</summary>
[Buff((int)EBuffType.E107)]
public sealed class Buff107 : BaseBuff
{
    private EAttrType setType1;
    private EAttrType setType2;
    private int rate;

    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(rate, buffInfo.BuffArgs[2]);

    public override void OnExecute()
    {
        setType1 = (EAttrType)Args[0];
        setType2 = (EAttrType)Args[1];
        rate = Args[2];
        AddToBoth(rate);
        base.OnExecute();
    }

    public override void OnEnd()
    {
        AddToBoth(-rate);
        base.OnEnd();
    }

    private void AddToBoth(int value)
    {
        var first = Owner.UnitAttr.GetValue(setType1);
        var second = Owner.UnitAttr.GetValue(setType2);
        Owner.UnitAttr.SetValue(setType1, first + value);
        Owner.UnitAttr.SetValue(setType2, second + value);
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Adds the same amount to two attributes for its time.</summary>
[Buff((int)EBuffType.E107, Args = 3)]
public sealed class Buff107 : BaseBuff
{
    private EAttrType _setType1;
    private EAttrType _setType2;
    private int _rate;

    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(_rate, buffInfo.BuffArgs[2]);

    public override void OnExecute()
    {
        _setType1 = (EAttrType)Args[0];
        _setType2 = (EAttrType)Args[1];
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
        int first = Owner.UnitAttr.GetValue(_setType1);
        int second = Owner.UnitAttr.GetValue(_setType2);
        Owner.UnitAttr.SetValue(_setType1, first + value);
        Owner.UnitAttr.SetValue(_setType2, second + value);
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Changes an attribute for its time, or for good when its row has no time.</summary>
[Buff((int)EBuffType.EChangeAttr)]
public sealed class BuffChangeAttr : BaseBuff
{
    private int add;
    private int ratio;
    private EAttrType setType;
    private int d_value;
    private bool bForever;
    private bool bNormalExecute;

    public override bool MaxEffect(Buffinfo buffInfo) =>
        IsWeaker(ratio * 1000L + add, buffInfo.BuffArgs[1] * 1000L + buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        bForever = BuffInfo.BuffTime < 0;
        bNormalExecute = true;
        add = Args[0];
        ratio = Args[1];
        setType = (EAttrType)Args[3];
        var source = Args[4] <= 0 ? Owner : Creater;
        d_value = Apply(add + Ratio.Of(source.UnitAttr.GetValue((EAttrType)Args[2]), ratio));
        base.OnExecute();
        if (bForever) RemoveSelf();
    }

    public override void OnEnd()
    {
        if (bNormalExecute && !bForever) TakeBack();
        bNormalExecute = false;
        base.OnEnd();
    }

    /// <summary>Answers what really changed: an attribute may take less than it is given.</summary>
    private int Apply(int value)
    {
        if (setType == EAttrType.Hp)
        {
            Change(Creater, Owner, value);
            return value;
        }
        var old = Owner.UnitAttr.GetValue(setType);
        Owner.UnitAttr.SetValue(setType, old + value);
        return Owner.UnitAttr.GetValue(setType) - old;
    }

    /// <summary>Hit points taken back leave a living unit its last point: with less it could neither fight nor be killed.</summary>
    private void TakeBack()
    {
        var value = Owner.UnitAttr.GetValue(setType) - d_value;
        if (setType == EAttrType.Hp)
        {
            if (Owner.IsDie) return;
            if (value < UnitAttrMediator.LeastHp) value = UnitAttrMediator.LeastHp;
        }
        Owner.UnitAttr.SetValue(setType, value);
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Changes an attribute for its time, or for good when its row has no time. Its arguments: how much is added; how many
/// thousandths of which attribute are added; the attribute that changes; and whose the other one is, 0 the owner's,
/// 1 the giver's.
/// </summary>
[Buff((int)EBuffType.EChangeAttr, Args = 5)]
public sealed class BuffChangeAttr : BaseBuff
{
    private int _add;
    private int _ratio;
    private EAttrType _setType;
    private int _change;
    private bool _isForever;
    private bool _hasExecuted;

    public override bool MaxEffect(Buffinfo buffInfo) =>
        IsWeaker(_ratio * 1000L + _add, buffInfo.BuffArgs[1] * 1000L + buffInfo.BuffArgs[0]);

    public override void OnExecute()
    {
        _isForever = BuffInfo.BuffTime < 0;
        _hasExecuted = true;
        _add = Args[0];
        _ratio = Args[1];
        _setType = (EAttrType)Args[3];
        BaseEntity source = Args[4] <= 0 ? Owner : Creater;
        _change = Apply(_add + Ratio.Of(source.UnitAttr.GetValue((EAttrType)Args[2]), _ratio));
        base.OnExecute();
        if (_isForever) RemoveSelf();
    }

    public override void OnEnd()
    {
        if (_hasExecuted && !_isForever) TakeBack();
        _hasExecuted = false;
        base.OnEnd();
    }

    /// <summary>Answers what really changed: an attribute may take less than it is given.</summary>
    private int Apply(int value)
    {
        if (_setType == EAttrType.Hp)
        {
            Change(Creater, Owner, value);
            return value;
        }
        int old = Owner.UnitAttr.GetValue(_setType);
        Owner.UnitAttr.SetValue(_setType, old + value);
        return Owner.UnitAttr.GetValue(_setType) - old;
    }

    /// <summary>Hit points taken back leave a living unit its last point: with less it could neither fight nor be killed.</summary>
    private void TakeBack()
    {
        int value = Owner.UnitAttr.GetValue(_setType) - _change;
        if (_setType == EAttrType.Hp)
        {
            if (Owner.IsDie) return;
            if (value < UnitAttrMediator.LeastHp) value = UnitAttrMediator.LeastHp;
        }
        Owner.UnitAttr.SetValue(_setType, value);
    }
}

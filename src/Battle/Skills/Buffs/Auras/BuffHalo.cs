using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// An aura: whoever of the owner's camp stands near it carries a buff. Should that buff end by itself, it comes
/// back only with the next visit.
/// </summary>
[Buff((int)EBuffType.EHalo, Args = 1)]
public sealed class BuffHalo : BaseBuff
{
    private readonly List<BaseEntity> _targets = [];

    private readonly List<BaseEntity> _haloTargetList = [];

    /// <summary>The buff given to each of them.</summary>
    private readonly List<BaseBuff?> _buffTargetList = [];

    private int _haloRange;
    private Buffinfo? _buffInfo;

    public override void OnExecute()
    {
        _haloRange = BuffInfo.HaloRadius;
        _buffInfo = GetChildRow(Args[0]);
        Listen(Owner.SignalSet.OnDeathSignal, OnOwnerDeath);
        base.OnExecute();
    }

    public override void OnBuffLogicFrame()
    {
        if (Owner.IsDie) return;
        FindOwnUnits(_targets, _haloRange);
        for (int i = 0; i < _targets.Count; i++)
            if (!_targets[i].IsDie && !_haloTargetList.Contains(_targets[i]))
                Enter(_targets[i]);
        for (int i = _haloTargetList.Count - 1; i >= 0; i--)
            if (!_targets.Contains(_haloTargetList[i]))
                Leave(i);
    }

    public override void OnEnd()
    {
        RemoveHaloEffect();
        base.OnEnd();
    }

    private void OnOwnerDeath(BaseEntity? killer) => RemoveHaloEffect();

    private void RemoveHaloEffect()
    {
        for (int i = _haloTargetList.Count - 1; i >= 0; i--) Leave(i);
    }

    private void Enter(BaseEntity unit)
    {
        BaseBuff? child = _buffInfo is null ? null : BuffManager.instance.AddBuff(Owner, unit, _buffInfo);
        _haloTargetList.Add(unit);
        _buffTargetList.Add(child);
    }

    private void Leave(int index)
    {
        BaseBuff? child = _buffTargetList[index];
        _haloTargetList.RemoveAt(index);
        _buffTargetList.RemoveAt(index);
        child?.RemoveSelf();
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// An aura: whoever of the owner's camp stands near it carries a buff. Should that buff end by itself, it comes
/// back only with the next visit.
/// </summary>
[Buff((int)EBuffType.EHalo)]
public sealed class BuffHalo : BaseBuff
{
    private static readonly List<BaseEntity> LstTarget = [];

    private readonly List<BaseEntity> haloTargetList = [];

    /// <summary>The buff given to each of them.</summary>
    private readonly List<GivenBuff> buffTargetList = [];

    private int haloRange;
    private Buffinfo? buffInfo;

    public override void OnExecute()
    {
        haloRange = BuffInfo.HaloRadius;
        buffInfo = GetChildRow(Args[0]);
        haloTargetList.Clear();
        buffTargetList.Clear();
        Listen(Owner.SignalSet.OnDeathSignal, OnOwnerDeath);
        base.OnExecute();
    }

    public override void OnBuffLogicFrame()
    {
        if (Owner.IsDie) return;
        FindOwnUnits(LstTarget, haloRange);
        for (var i = 0; i < LstTarget.Count; i++)
            if (!LstTarget[i].IsDie && !haloTargetList.Contains(LstTarget[i]))
                Enter(LstTarget[i]);
        for (var i = haloTargetList.Count - 1; i >= 0; i--)
            if (!LstTarget.Contains(haloTargetList[i]))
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
        for (var i = haloTargetList.Count - 1; i >= 0; i--) Leave(i);
    }

    private void Enter(BaseEntity unit)
    {
        var child = buffInfo == null ? null : BuffManager.instance.AddBuff(Owner, unit, buffInfo);
        haloTargetList.Add(unit);
        buffTargetList.Add(GivenBuff.Of(child));
    }

    private void Leave(int index)
    {
        var child = buffTargetList[index];
        haloTargetList.RemoveAt(index);
        buffTargetList.RemoveAt(index);
        child.Remove();
    }
}

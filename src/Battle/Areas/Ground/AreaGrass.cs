namespace Valley.Battle;

/// <summary>A bush. It only tells its visitors so; the field of view makes hiding out of that.</summary>
[Area((int)EAreaType.EGrass)]
public sealed class AreaGrass : BaseArea
{
    protected override void OnUnitEnter(BaseEntity unit) => unit.SignalSet.OnEnterGrassAreaSignal.Dispatch(Id);

    protected override void OnUnitLeave(BaseEntity unit) => unit.SignalSet.OnLeaveGrassAreaSignal.Dispatch(Id);
}

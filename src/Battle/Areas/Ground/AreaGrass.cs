using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A bush. It only tells its visitors so; the field of view makes hiding out of that.</summary>
[Area((int)EAreaType.EGrass)]
public sealed class AreaGrass : BaseArea
{
    protected override void OnUnitEnter(BaseEntity unit)
    {
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"有角色{unit.EntityId}进入 草丛区域 ==<<<<<<<<", LogType.UI);
        unit.SignalSet.OnEnterGrassAreaSignal.Dispatch(Id);
    }

    protected override void OnUnitLeave(BaseEntity unit)
    {
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"有角色{unit.EntityId}离开 草丛区域 ==>>>>>>>>", LogType.UI);
        unit.SignalSet.OnLeaveGrassAreaSignal.Dispatch(Id);
    }
}

/*
 * An immovable building that starts idle and refreshes its attack range each logic frame, ahead of
 * the base frame logic.
 */
namespace Valley.Battle;

/// <summary>A defence tower.</summary>
public sealed class TowerEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
    : BaseEntity(entityId, unitType, camp, pos, forward, new TowerIdleFsmState(), new SkillFsmState(), new DieFsmState())
{
    public override void InitAttr(AttrData data)
    {
        base.InitAttr(data);
        // Set after the base call, so this radius wins over any set there.
        Radius = 1500;
        ChangeState(EFsmStateType.Idle, true);
    }

    public override void OnLogicFrame()
    {
        UpdateAtkRange();
        base.OnLogicFrame();
    }

    public override bool CanBeMove() => false;
}

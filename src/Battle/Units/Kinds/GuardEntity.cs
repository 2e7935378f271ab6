namespace Valley.Battle;

/// <summary>A neutral guard of the capture point. It returns only when the point wakes it.</summary>
public sealed class GuardEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
    : BaseEntity(entityId, unitType, camp, pos, forward, new GuardIdleFsmState(), new SkillFsmState(), new DieFsmState())
{
    public override void InitAttr(AttrData data)
    {
        base.InitAttr(data);
        ChangeState(EFsmStateType.Die, true);
    }

    public override void OnDie(DamageInfo? info)
    {
    }

    public override void Revive()
    {
        MonsterLevels.Raise(this);
        base.Revive();
    }

    public override bool CanBeMove() => false;
}

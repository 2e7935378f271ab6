namespace Valley.Battle;

/// <summary>A neutral guard of the capture point. It returns only when the point wakes it.</summary>
public sealed class GuardEntity : BaseEntity
{
    public GuardEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
        : base(entityId, unitType, camp, pos, forward)
    {
        AddState(new GuardIdleFsmState());
        AddState(new SkillFsmState());
        AddState(new DieFsmState());
    }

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

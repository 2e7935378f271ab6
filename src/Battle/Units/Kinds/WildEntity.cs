namespace Valley.Battle;

/// <summary>A neutral monster: it waits at home, answers an attack, and never strays far.</summary>
public sealed class WildEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
    : BaseEntity(entityId, unitType, camp, pos, forward,
        new WildIdleFsmState(), new SkillFsmState(), new WildPursueFsmState(), new WildBackHomeFsmState(),
        new WildWaitAttackFsmState(), new WildInControlFsmState(), new DieFsmState())
{
    /// <summary>How far from its birth point the monster pursues, mm.</summary>
    public int PursueRadius { get; } = 10000;

    public override void InitAttr(AttrData data)
    {
        base.InitAttr(data);
        ChangeState(EFsmStateType.Idle, true);
    }

    public override void Reborn()
    {
        MonsterLevels.Raise(this);
        base.Reborn();
    }

    /// <summary>Whether the place is no farther from home than the monster goes.</summary>
    internal bool IsInReachOfHome(SVector3 pos) =>
        (pos - BornPos).sqrMagnitudeXz <= (long)PursueRadius * PursueRadius;
}

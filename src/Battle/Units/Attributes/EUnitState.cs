namespace Valley.Battle;

/// <summary>What a unit may do.</summary>
[Flags]
public enum EUnitState
{
    ENone = 0,
    EMoveAbility = 1,
    ENormalAttackAbility = 2,
    ESkillAbility = 4,
    EPagodaAbility = 8,
    EUsePropAbility = 16,
}

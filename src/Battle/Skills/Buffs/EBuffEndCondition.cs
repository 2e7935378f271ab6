namespace Valley.Battle;

/// <summary>What ends a buff before its time.</summary>
public enum EBuffEndCondition
{
    EBuffTime = 0,
    EMove = 1,
    EUseSkill = 2,
    EBeHurt = 3,
    EKillOne = 4,
    EBeKilled = 5,
    EUseNormalSkill = 6,
    EHitTarget = 7,
}

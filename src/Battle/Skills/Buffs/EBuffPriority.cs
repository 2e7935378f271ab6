namespace Valley.Battle;

/// <summary>The moment of a cast at which a skill brings its buff.</summary>
public enum EBuffPriority
{
    ENone = 0,
    ESkillPlay = 1,
    ESkillEnd = 2,
    ESkillPlayImmediately = 3,
    ESkillHitTarget = 4,
}

namespace Valley.Interface;

/// <summary>The table that a skill tip reads.</summary>
public enum ESkillType
{
    Skill = 0,
    Buff = 1,
    Reinforece = 2,
}

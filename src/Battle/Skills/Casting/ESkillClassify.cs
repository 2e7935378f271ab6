namespace Valley.Battle;

/// <summary>What a skill is to its unit: decides its slot and the ability that a cast needs.</summary>
public enum ESkillClassify
{
    ENormalSkill = 0,
    ERoleSkill = 1,
    EPetSkill = 2,
    EBattleSkill = 3,
    EArtificialGun = 4,
}

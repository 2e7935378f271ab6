namespace Valley.Battle;

/// <summary>Kinds of sounds. The kind decides in which table an id is looked up.</summary>
public enum SoundType
{
    Hero_AtkLine = 0,
    Hero_Skill01Line = 1,
    Hero_DeadLine = 2,
    Hero_SKill03Line = 3,
    Monster_DieMusic = 4,
    Monster_DieLine = 5,
    Monster_AttackVoice = 6,
    Monster_Skill01Line = 7,
    Monster_Skill02Line = 8,
    Monster_Interaction01Line = 9,
    Monster_Interaction02Line = 10,
    Monster_Interaction03Line = 11,
    Pagoda_BuildSound = 12,
    Pagoda_AttackSound = 13,
    Pagoda_DestroySound = 14,
    Public_LineResource = 15,
    Pet_SkillLine = 16,

    /// <summary>A row of the interface's music; battles have none of them.</summary>
    bgm = 17,
}

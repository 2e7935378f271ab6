namespace Valley.Battle;

/// <summary>The family of a passive or battle skill: the `Variety` column of its row.</summary>
public enum EClassify
{
    EAtk = 1,
    EDef = 2,
    EHp = 3,
}

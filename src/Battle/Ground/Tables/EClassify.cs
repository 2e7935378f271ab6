namespace Valley.Battle;

/// <summary>What a battle skill serves.</summary>
public enum EClassify
{
    EAtk = 1,
    EDef = 2,
    EHp = 3,
}

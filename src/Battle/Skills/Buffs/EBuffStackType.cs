namespace Valley.Battle;

/// <summary>What happens when a unit already holds a buff of the same group.</summary>
public enum EBuffStackType
{
    ENone = 0,
    EReplace = 1,
    EReplaceAndTimeMax = 2,
    ESplitAB = 3,
    EEffectMaxAndTimeA = 4,
    EDiscardB = 5,
}

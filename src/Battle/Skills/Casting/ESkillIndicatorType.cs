namespace Valley.Battle;

/// <summary>How the player aims a skill, and the shape that its targets are searched in.</summary>
public enum ESkillIndicatorType
{
    ENone = 0,
    ELine = 1,
    EParaCurve = 2,
    ESector = 3,
    EInnerCircleRange = 4,
    ECircle = 5,
}

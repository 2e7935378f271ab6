namespace Valley.Interface;

/// <summary>How a skill tip lies at the thing that it explains.</summary>
public enum SkillDesPivot
{
    /// <summary>On the side that has room.</summary>
    Auto = 0,
    Mid = 1,

    /// <summary>To the right of it.</summary>
    LeftMid = 2,

    /// <summary>To the left of it.</summary>
    RightMid = 3,
    LowerMid = 4,
}

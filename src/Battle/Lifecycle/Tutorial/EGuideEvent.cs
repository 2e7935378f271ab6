namespace Valley.Battle;

/// <summary>What a step of the tutorial waits for.</summary>
public enum EGuideEvent
{
    None = 0,
    ReachPlace = 1,
    ReachLevel = 2,
    ClickAnywhere = 3,
    UseSkill = 4,
    Kill = 5,
    Capture = 6,
    Choose = 7,
}

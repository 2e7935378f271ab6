namespace Valley.Client;

/// <summary>What is drawn on the ground while a skill is aimed; the numbers are those of the skill's indicator.</summary>
public enum SkillAreaType
{
    ENone = 0,
    OuterCircle_InnerCube = 1,
    Para_Curve = 2,
    OuterCircle_InnerSector = 3,
    OuterCircle_InnerCircle = 4,
    OuterCircle = 5,
}

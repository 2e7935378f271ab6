/*
 * Names the ground marks; SkillArea also uses each name as node name.
 */
namespace Valley.Client;

public enum SkillAreaElement
{
    OuterCircle = 0,
    InnerCircle = 1,
    Cube = 2,
    Sector = 3,
    ParaCurve = 4,
}

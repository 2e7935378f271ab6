/*
 * Numbers the kinds of move one by one, not as bits to combine.
 */
namespace Valley.Battle;

public enum EMoveType
{
    ENone = 0,
    ENormal = 1,
    ESystem = 2,
    ESystemIgnoreUnit = 3,
    EHurtMove = 4,
    EHurtMoveIgnoreAll = 5,
    ESkillMove = 6,
    ESkillMoveIgnoreUnit = 7,
    EFear = 8,
}

/*
 * Gives five forward kinds fixed numbers, with ENone as default.
 */
namespace Valley.Battle;

public enum EForwardType
{
    ENone = 0,
    EPlayer = 1,
    EMove = 2,
    ESkill = 3,
    ELock = 4,
}

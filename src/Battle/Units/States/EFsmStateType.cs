/*
 * Keys by which UnitFsm finds its states; None means no current state.
 */
namespace Valley.Battle;

public enum EFsmStateType
{
    None = -1,
    Idle = 0,
    Move = 1,
    Die = 2,
    Skill = 12,
    BackHome = 13,
    WaitAttack = 14,
    HeroAutoAttack = 28,
    InControl = 30,
}

/*
 * Gives the states of a pet fixed numbers; an unset value reads as None.
 */
namespace Valley.Battle;

public enum EPetState
{
    None = 0,
    Idle = 1,
    Move = 2,
    Die = 3,
    Skill = 4,
}

/*
 * Tells ReqGameEnd how a battle ended, which it only logs.
 */
namespace Valley.Battle;

public enum EGameEnd
{
    ENormal = 0,
    EGiveUp = 1,
    EAbnormal = 2,
}

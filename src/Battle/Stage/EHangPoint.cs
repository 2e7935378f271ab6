/*
 * Numbers the places where an effect can hang on a unit; EffectPlace uses ENone unless told
 * otherwise.
 */
namespace Valley.Battle;

public enum EHangPoint
{
    ENone = 0,
    EHeadPoint = 1,
    EBeHitPoint = 2,
    EFootPoint = 3,
    EBone1Point = 4,
    EBone2Point = 5,
    ENoFollow = 6,
    EAtkPoint = 99,
}

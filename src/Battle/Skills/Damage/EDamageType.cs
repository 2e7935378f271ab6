/*
 * Chooses the defence that a hit meets; EReal and ENone meet none.
 */
namespace Valley.Battle;

public enum EDamageType
{
    ENone = 0,
    EPhysics = 1,
    EMagic = 2,
    EReal = 3,
}

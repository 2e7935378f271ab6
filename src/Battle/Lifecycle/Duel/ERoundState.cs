/*
 * Lists the stages that Mode1v1GameCore announces; ENone is never dispatched there.
 */
namespace Valley.Battle;

public enum ERoundState
{
    ENone = 0,
    EGameStart = 1,
    ERoundBeforePrepare = 2,
    ERoundPrepare = 3,
    ERoundStart = 4,
    ERoundEnd = 5,
    EGameEnd = 6,
}

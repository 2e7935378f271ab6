/*
 * Sends a monster that can move again to WaitAttack, not Idle.
 */
namespace Valley.Battle;

public sealed class WildInControlFsmState : InControlFsmState
{
    protected override EFsmStateType Next => EFsmStateType.WaitAttack;
}

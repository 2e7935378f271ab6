/*
 * Shows the idle animation and lets any state follow, except Move while UnitMove refuses a normal
 * move.
 */
namespace Valley.Battle;

public class IdleFsmState : BaseFsmState
{
    public override EFsmStateType StateType => EFsmStateType.Idle;

    public override void OnEnter() => Master.EntityView.SetAnimation(Motions.Idle);

    public override bool CanExit(BaseFsmState nextFsmState) =>
        nextFsmState.StateType != EFsmStateType.Move || Master.UnitMove.CanMove(EMoveType.ENormal);
}

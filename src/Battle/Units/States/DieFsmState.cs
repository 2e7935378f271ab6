/*
 * Plays the death animation and refuses every unforced change while its master is dead.
 */
namespace Valley.Battle;

public sealed class DieFsmState : BaseFsmState
{
    public override EFsmStateType StateType => EFsmStateType.Die;

    public override void OnEnter() => Master.EntityView.SetAnimation(Motions.Die);

    public override bool CanExit(BaseFsmState nextFsmState) => !Master.IsDie;
}

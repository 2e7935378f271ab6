namespace Valley.Battle;

/// <summary>An attack tower shoots whenever its skill allows.</summary>
public class AtkTowerIdleFsmState : BaseFsmState
{
    public override EFsmStateType StateType => EFsmStateType.Idle;

    public override void OnEnter() => Master.EntityView.SetAnimation(Motions.Idle);

    public override void OnFrame() => Master.UnitSkill.CastSkill(0, 0, 0);
}

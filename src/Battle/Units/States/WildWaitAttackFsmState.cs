namespace Valley.Battle;

/// <summary>A provoked monster decides each frame: attack the nearest enemy, go after him, or go home.</summary>
public sealed class WildWaitAttackFsmState : BaseFsmState
{
    private BaseSkillCtrl? _skill;

    public override EFsmStateType StateType => EFsmStateType.WaitAttack;

    public override void OnEnter() => Master.EntityView.SetAnimation(Motions.Idle);

    public override void OnFrame()
    {
        _skill = Master.UnitSkill.GetSkill(0);
        if (_skill is null || TargetChoice.FindNearest(Master) is not { } target)
            Master.ChangeState(EFsmStateType.BackHome, true);
        else if (!Walk.IsInAttackDistance(Master, _skill, target))
            Master.ChangeState(EFsmStateType.Move, true);
        else if (Master.UnitSkill.CanCastSkill(0, 0, 0))
            Master.UnitSkill.CastSkill(0, 0, 0);
    }
}

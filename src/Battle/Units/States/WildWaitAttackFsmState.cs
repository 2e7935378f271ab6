namespace Valley.Battle;

/// <summary>A provoked monster decides each frame: attack the nearest enemy, go after him, or go home.</summary>
public sealed class WildWaitAttackFsmState : BaseFsmState
{
    private BaseSkillCtrl? m_cSkillCtrl;

    public override EFsmStateType StateType => EFsmStateType.WaitAttack;

    public override void OnEnter() => Master.EntityView.SetAnimation("idle");

    public override void OnExit()
    {
    }

    public override void OnFrame()
    {
        m_cSkillCtrl = Master.UnitSkill.GetSkill(0);
        if (m_cSkillCtrl is null || TargetChoice.FindNearest(Master) is not { } target)
            Master.ChangeState(EFsmStateType.BackHome, true);
        else if (!Walk.IsInAttackDistance(Master, m_cSkillCtrl, target))
            Master.ChangeState(EFsmStateType.Move, true);
        else if (Master.UnitSkill.CanCastSkill(0, 0, 0))
            Master.UnitSkill.CastSkill(0, 0, 0);
    }

    public override bool CanExit(BaseFsmState nextFsmState) => true;
}

namespace Valley.Battle;

/// <summary>A monster goes after the nearest enemy, but neither follows nor strays beyond its radius around home.</summary>
public sealed class WildPursueFsmState : BaseFsmState
{
    private readonly List<SVector3> m_lstPath = [];
    private BaseSkillCtrl? m_cSkillCtrl;
    private BaseEntity? target;
    private bool m_bIsPursue;
    private bool m_bIsPathfinding;

    public override EFsmStateType StateType => EFsmStateType.Move;

    private WildEntity Monster => (WildEntity)Master;

    public override void OnEnter()
    {
        m_cSkillCtrl = Master.UnitSkill.GetSkill(0);
        m_bIsPursue = true;
        m_bIsPathfinding = false;
        target = TargetChoice.FindNearest(Master);
        if (target is not null && m_cSkillCtrl is not null)
        {
            if (Walk.IsInAttackDistance(Master, m_cSkillCtrl, target) && Master.UnitSkill.CanCastSkill(0, 0, 0))
            {
                Master.UnitSkill.CastSkill(0, 0, 0);
                return;
            }

            if (Monster.IsInReachOfHome(target.LogicPos) && TryFollow(target))
            {
                Master.SignalSet.OnMovingSignal.AddListener(OnMoving);
                Master.SignalSet.OnEndMoveSignal.AddListener(OnEndMove);
                return;
            }
        }

        Master.ChangeState(EFsmStateType.BackHome, true);
    }

    public override void OnFrame()
    {
    }

    public override void OnExit()
    {
        m_bIsPursue = false;
        if (!m_bIsPathfinding) return;

        Walk.Stop(Master);
        Master.SignalSet.OnMovingSignal.RemoveListener(OnMoving);
        Master.SignalSet.OnEndMoveSignal.RemoveListener(OnEndMove);
    }

    public override bool CanExit(BaseFsmState nextFsmState) => true;

    private bool TryFollow(BaseEntity enemy)
    {
        PathFinding ways = BattleScene.instance.PathFinding;
        if (!ways.CalculatePath(Master.LogicPos, enemy.LogicPos, m_lstPath, 0, (byte)ObstacleType.All)) return false;

        Walk.Along(Master, m_lstPath);
        m_bIsPathfinding = true;
        return true;
    }

    private void OnMoving(SVector3 sPos)
    {
        if (target is not { IsDie: false }) Master.ChangeState(EFsmStateType.BackHome, false);
        else if (!Monster.IsInReachOfHome(target.LogicPos)) Master.ChangeState(EFsmStateType.BackHome, true);
        else if (Walk.IsInAttackDistance(Master, m_cSkillCtrl!, target)) Master.UnitSkill.CastSkill(0, 0, 0);
        else if (!Monster.IsInReachOfHome(sPos)) Master.ChangeState(EFsmStateType.BackHome, false);
    }

    private void OnEndMove(SVector3 sPos)
    {
        if (target is not { IsDie: false }) Master.ChangeState(EFsmStateType.BackHome, false);
        else if (m_bIsPursue && !TryFollow(target)) Master.ChangeState(EFsmStateType.BackHome, true);
    }
}

namespace Valley.Battle;

/// <summary>
/// Attacks the best enemy near the hero, walking to him when the attack does not reach. The way is found once, when the
/// state is entered.
/// </summary>
public sealed class HeroAutoNormalAttackFsmState : BaseFsmState
{
    /// <summary>How long a chase that has begun holds the state, ms.</summary>
    private const int CAN_EXIT_MAX_TIME = 550;

    /// <summary>Units that are attacked in place and never chased.</summary>
    private const EUnitType EXCLUDE_MASK = EUnitType.EScarecrow;

    private const EUnitType Buildings = EUnitType.ETower | EUnitType.EBase | EUnitType.EAtkTower;

    private readonly List<SVector3> m_lstPath = [];
    private BaseSkillCtrl? m_cNormalAttack;
    private BaseEntity? targetEntity;
    private int m_nChase;
    private int timer;

    public override EFsmStateType StateType => EFsmStateType.HeroAutoAttack;

    public override void OnEnter()
    {
        timer = 0;
        m_cNormalAttack ??= Master.UnitSkill.GetSkill(0);
        targetEntity = m_cNormalAttack is null ? null : TargetChoice.GetBest(m_cNormalAttack, Master.UnitSkill.FindTargets());
        bool isStruckInPlace = targetEntity is not null && (targetEntity.UnitType & EXCLUDE_MASK) != 0;
        // Whoever walks up to his target faces it; here he has to turn by himself, or he strikes the air beside it.
        if (isStruckInPlace) Master.SetForward(targetEntity!.LogicPos - Master.LogicPos, true, EForwardType.EPlayer);
        if (targetEntity is null || isStruckInPlace || CanHitFromHere(targetEntity))
        {
            if (!TryAttack()) Master.UnitFsm.ChangeState(EFsmStateType.Idle, false);
            return;
        }

        Chase(targetEntity);
    }

    public override void OnFrame() => timer -= FrameSyncSys.LOGIC_FRAME_DELTA;

    public override void OnExit()
    {
        Master.UnitMove.Stop(m_nChase);
        Master.EntityView.EndMove(true, Master.LogicPos);
        StopListening();
        targetEntity = null;
    }

    public override bool CanExit(BaseFsmState nextFsmState) => nextFsmState.StateType == EFsmStateType.Skill || timer <= 0;

    private bool CanHitFromHere(BaseEntity target)
    {
        List<BaseEntity> reached = m_cNormalAttack!.FindTargets(0, 0);
        return reached.Contains(target) && IsLineFree(Master.LogicPos, reached[0]);
    }

    private void Chase(BaseEntity target)
    {
        if (!BattleScene.instance.PathFinding.CalculatePath(Master.LogicPos, target.LogicPos, m_lstPath, 0, GetMask(target)))
        {
            Master.ChangeState(EFsmStateType.Idle, true);
            return;
        }

        Walk.Along(Master, m_lstPath);
        m_nChase = Master.UnitMove.CurMove;
        Master.SignalSet.OnMovingSignal.AddListener(OnMoving);
        Master.SignalSet.OnEndMoveSignal.AddListener(OnEndMove);
        timer = CAN_EXIT_MAX_TIME;
    }

    private void OnMoving(SVector3 sPos)
    {
        if (CanHitFrom(sPos)) Master.UnitMove.Stop();
    }

    private void OnEndMove(SVector3 sPos)
    {
        StopListening();
        if (!CanHitFrom(sPos) || !TryAttack()) Master.ChangeState(EFsmStateType.Idle, true);
    }

    private void StopListening()
    {
        Master.SignalSet.OnEndMoveSignal.RemoveListener(OnEndMove);
        Master.SignalSet.OnMovingSignal.RemoveListener(OnMoving);
    }

    private bool TryAttack()
    {
        if (!Master.UnitSkill.CanCastSkill(0, 0, 0)) return false;

        Master.UnitSkill.CastSkill(0, 0, 0);
        return true;
    }

    private bool CanHitFrom(SVector3 pos) => targetEntity is not null
        && Walk.IsInAttackDistance(Master, m_cNormalAttack!, targetEntity) && IsLineFree(pos, targetEntity);

    private static bool IsLineFree(SVector3 from, BaseEntity target) =>
        BattleScene.instance.PathFinding.GetBarrier(from, target.LogicPos, GetMask(target)) is null;

    /// <summary>Buildings stand on blocked ground: for them nothing is in the way.</summary>
    private static byte GetMask(BaseEntity target) => (target.UnitType & ~Buildings) == 0 ? (byte)0 : (byte)ObstacleType.All;
}

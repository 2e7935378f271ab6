namespace Valley.Battle;

/// <summary>
/// Attacks the best enemy near the hero, walking to him when the attack does not reach. The way is found once, when the
/// state is entered.
/// </summary>
public sealed class HeroAutoNormalAttackFsmState : BaseFsmState
{
    /// <summary>How long a chase that has begun holds the state, ms.</summary>
    private const int LooksAgainAfter = 550;

    /// <summary>Units that are attacked in place and never chased.</summary>
    private const EUnitType StruckInPlace = EUnitType.EScarecrow;

    private readonly List<SVector3> _path = [];
    private BaseSkillCtrl? _normalAttack;
    private BaseEntity? _targetEntity;
    private int _chase;
    private int _timer;

    public override EFsmStateType StateType => EFsmStateType.HeroAutoAttack;

    public override void OnEnter()
    {
        _timer = 0;
        _normalAttack ??= Master.UnitSkill.GetSkill(0);
        _targetEntity = _normalAttack is null ? null : TargetChoice.GetBest(_normalAttack, Master.UnitSkill.FindTargets());
        // A pupil is asked to strike a scarecrow: he is led up to it.
        bool isStruckInPlace = _targetEntity is not null && (_targetEntity.UnitType & StruckInPlace) != 0 && !MobaGameSys.instance.IsLesson;
        // Whoever walks up to his target faces it; here he has to turn by himself, or he strikes the air beside it.
        if (isStruckInPlace) Face(_targetEntity!);
        if (_targetEntity is null || isStruckInPlace || CanHitFromHere(_targetEntity))
        {
            if (!TryAttack()) Master.UnitFsm.ChangeState(EFsmStateType.Idle, false);
            return;
        }

        Chase(_targetEntity);
    }

    public override void OnFrame() => _timer -= FrameSyncSys.LOGIC_FRAME_DELTA;

    public override void OnExit()
    {
        Master.SignalSet.OnMovingSignal.RemoveListener(OnMoving);
        Walk.Stop(Master, _chase);
        _targetEntity = null;
    }

    public override bool CanExit(BaseFsmState nextFsmState) => nextFsmState.StateType == EFsmStateType.Skill || _timer <= 0;

    private bool CanHitFromHere(BaseEntity target)
    {
        List<BaseEntity> reached = _normalAttack!.FindTargets(0, 0);
        return reached.Contains(target) && IsLineFree(Master.LogicPos, reached[0]);
    }

    private void Chase(BaseEntity target)
    {
        // The ground under a building is blocked.
        int near = target.IsBuilding ? target.Radius + _normalAttack!.SkillDistance : 0;
        if (!BattleScene.instance.PathFinding.CalculatePath(Master.LogicPos, target.LogicPos, _path, near, ObstacleType.All))
        {
            Master.ChangeState(EFsmStateType.Idle, true);
            return;
        }

        Master.SignalSet.OnMovingSignal.AddListener(OnMoving);
        _chase = Walk.Along(Master, _path, OnEndMove);
        _timer = LooksAgainAfter;
        // Whoever can't set out would wait for the end of his way for ever, and not hear of the next attack.
        if (_chase == 0) Master.ChangeState(EFsmStateType.Idle, true);
    }

    private void OnMoving(SVector3 sPos)
    {
        if (_targetEntity is not { IsDie: false } || CanHitFrom(sPos)) Master.UnitMove.Stop();
    }

    /// <summary>Around a corner the hero still looks along his way: he turns, or his first blow goes into the air.</summary>
    private void OnEndMove()
    {
        Master.SignalSet.OnMovingSignal.RemoveListener(OnMoving);
        bool canHit = CanHitFrom(Master.LogicPos);
        if (canHit) Face(_targetEntity!);
        if (!canHit || !TryAttack()) Master.ChangeState(EFsmStateType.Idle, true);
    }

    private void Face(BaseEntity target) => Master.SetForward(target.LogicPos - Master.LogicPos, true);

    private bool TryAttack()
    {
        if (!Master.UnitSkill.CanCastSkill(0, 0, 0)) return false;

        Master.UnitSkill.CastSkill(0, 0, 0);
        return true;
    }

    private bool CanHitFrom(SVector3 pos) => _targetEntity is { IsDie: false }
        && Walk.IsInAttackDistance(Master, _normalAttack!, _targetEntity) && IsLineFree(pos, _targetEntity);

    /// <summary>Buildings stand on blocked ground, and are high enough to be struck over whatever is in the way.</summary>
    private static bool IsLineFree(SVector3 from, BaseEntity target) =>
        target.IsBuilding || BattleScene.instance.PathFinding.GetBarrier(from, target.LogicPos, ObstacleType.All) is null;
}

/*
 * The nearest enemy is chosen once, on entry. He is struck on the spot if skill 0 reaches him and
 * can be cast, else followed if he is within reach of home and a path exists; failing both, the
 * monster goes home. During the walk OnMoving decides whether to strike or give up, and OnEndMove
 * sets out again after the same target.
 */
namespace Valley.Battle;

/// <summary>A monster goes after the nearest enemy, but neither follows nor strays beyond its radius around home.</summary>
public sealed class WildPursueFsmState : BaseFsmState
{
    private readonly List<SVector3> _path = [];
    private BaseSkillCtrl? _skill;
    private BaseEntity? _target;
    private int _pursuit;

    public override EFsmStateType StateType => EFsmStateType.Move;

    private WildEntity Monster => (WildEntity)Master;

    public override void OnEnter()
    {
        _skill = Master.UnitSkill.GetSkill(0);
        // Stays 0 when no walk begins, so that OnExit doesn't pass on the number of an earlier
        // pursuit.
        _pursuit = 0;
        _target = TargetChoice.FindNearest(Master);
        if (_target is not null && _skill is not null)
        {
            if (Walk.IsInAttackDistance(Master, _skill, _target) && Master.UnitSkill.CanCastSkill(0, 0, 0))
            {
                Master.UnitSkill.CastSkill(0, 0, 0);
                return;
            }

            if (Monster.IsInReachOfHome(_target.LogicPos) && TryFollow(_target))
            {
                Master.SignalSet.OnMovingSignal.AddListener(OnMoving);
                return;
            }
        }

        Master.ChangeState(EFsmStateType.BackHome, true);
    }

    public override void OnExit()
    {
        Master.SignalSet.OnMovingSignal.RemoveListener(OnMoving);
        Walk.Stop(Master, _pursuit);
    }

    private bool TryFollow(BaseEntity enemy)
    {
        PathFinding ways = BattleScene.instance.PathFinding;
        if (!ways.CalculatePath(Master.LogicPos, enemy.LogicPos, _path, 0, (byte)ObstacleType.All)) return false;

        _pursuit = Walk.Along(Master, _path, OnEndMove);
        return true;
    }

    private void OnMoving(SVector3 sPos)
    {
        // The order matters: an enemy out of reach of home is let go even if the skill would hit
        // him, while the monster's own position is tested last, so it may still strike from beyond
        // its radius. This state never refuses to be left, so forced and unforced changes do the
        // same here.
        if (_target is not { IsDie: false }) Master.ChangeState(EFsmStateType.BackHome, false);
        else if (!Monster.IsInReachOfHome(_target.LogicPos)) Master.ChangeState(EFsmStateType.BackHome, true);
        else if (Walk.IsInAttackDistance(Master, _skill!, _target)) Master.UnitSkill.CastSkill(0, 0, 0);
        else if (!Monster.IsInReachOfHome(sPos)) Master.ChangeState(EFsmStateType.BackHome, false);
    }

    private void OnEndMove()
    {
        // The path led to where the enemy stood when it was calculated; he may have moved on, so a
        // new one is sought.
        if (_target is not { IsDie: false }) Master.ChangeState(EFsmStateType.BackHome, false);
        else if (!TryFollow(_target)) Master.ChangeState(EFsmStateType.BackHome, true);
    }
}

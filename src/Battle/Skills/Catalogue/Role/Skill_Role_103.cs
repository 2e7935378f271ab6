/*
 * The cast starts a move along the aim, and each step of it searches around the new position and
 * hurts whoever was not struck before. The list _struck remembers them for one dash, and _hasEnded
 * blocks breaking until OnEndMove.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A dash that hurts each unit on its way once.</summary>
[Skill((int)ESkillType.E103)]
public sealed class Skill_Role_103(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> _struck = [];
    private readonly List<BaseEntity> _newlyStruck = [];
    private bool _hasEnded;

    public override void Init()
    {
        AddColumnBuff();
        base.Init();
    }

    public override void CastSpellSkill() => FaceAim(true);

    public override void CastOutSkill()
    {
        _struck.Clear();
        // If Move answers false, the dash counts as over at once, so the skill does not stay
        // unbreakable.
        _hasEnded = !Master.UnitMove.Move(FarPoint(AimDirection(Angle)), BulletSpeed, true, EMoveType.ESkillMove, OnEndMove);
        if (!_hasEnded) Master.SignalSet.OnMovingSignal.AddListener(OnMoving);
        base.CastOutSkill();
    }

    /// <summary>Not during the dash.</summary>
    public override bool CanBreakSkill() => base.CanBreakSkill() && _hasEnded;

    private void OnMoving(SVector3 position)
    {
        if (Master.IsDie)
        {
            Master.UnitMove.Stop();
            return;
        }

        FindAround(position, _newlyStruck);
        // Only newcomers remain, so a unit met in several steps is hurt in the first alone.
        _newlyStruck.RemoveAll(_struck.Contains);
        _struck.AddRange(_newlyStruck);
        OnHurtTarget(_newlyStruck);
    }

    private void OnEndMove()
    {
        _hasEnded = true;
        // A listener left here would outlive the dash, and the next cast would add another.
        Master.SignalSet.OnMovingSignal.RemoveListener(OnMoving);
        Master.EntityView.EndMove(true, Master.LogicPos);
    }
}

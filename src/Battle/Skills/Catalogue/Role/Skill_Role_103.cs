using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A dash that hurts each unit on its way once.</summary>
[Skill((int)ESkillType.E103)]
public sealed class Skill_Role_103(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> _lstTargets = [];
    private readonly List<BaseEntity> _lstTemps = [];
    private bool _bEnd;

    public override void Init()
    {
        AddColumnBuff();
        base.Init();
    }

    public override void CastSpellSkill() => FaceAim(true, EForwardType.EPlayer);

    public override void CastOutSkill()
    {
        _lstTargets.Clear();
        _bEnd = !Master.UnitMove.Move(FarPoint(AimDirection(Angle)), BulletSpeed, true, EMoveType.ESkillMove, OnEndMove);
        if (!_bEnd) Master.SignalSet.OnMovingSignal.AddListener(OnMoving);
        base.CastOutSkill();
    }

    /// <summary>Not during the dash.</summary>
    public override bool CanBreakSkill() => base.CanBreakSkill() && _bEnd;

    private void OnMoving(SVector3 position)
    {
        FindAround(position, _lstTemps);
        _lstTemps.RemoveAll(_lstTargets.Contains);
        _lstTargets.AddRange(_lstTemps);
        OnHurtTarget(_lstTemps);
    }

    private void OnEndMove()
    {
        _bEnd = true;
        Master.SignalSet.OnMovingSignal.RemoveListener(OnMoving);
        Master.EntityView.EndMove(true, Master.LogicPos);
    }
}

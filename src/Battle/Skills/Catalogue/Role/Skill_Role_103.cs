using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A dash that hurts each unit on its way once.</summary>
[Skill((int)ESkillType.E103)]
public sealed class Skill_Role_103(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> m_lstTargets = [];
    private readonly List<BaseEntity> m_lstTemps = [];
    private bool bEnd;

    public override void Init()
    {
        AddColumnBuff();
        base.Init();
    }

    public override void CastSpellSkill() => FaceAim(true, EForwardType.EPlayer);

    public override void CastOutSkill()
    {
        m_lstTargets.Clear();
        bEnd = !Master.UnitMove.Move(FarPoint(AimDirection(Angle)), BulletSpeed, true, EMoveType.ESkillMove);
        if (!bEnd)
        {
            Master.SignalSet.OnMovingSignal.AddListener(OnMoving);
            Master.SignalSet.OnEndMoveSignal.AddListener(OnEndMove);
        }
        base.CastOutSkill();
    }

    /// <summary>Not during the dash.</summary>
    public override bool CanBreakSkill() => base.CanBreakSkill() && bEnd;

    private void OnMoving(SVector3 position)
    {
        m_lstTemps.Clear();
        var mask = TargetType2;
        var units = BattleScene.instance.AllEntitys;
        for (var i = 0; i < units.Count; i++)
        {
            var unit = units[i];
            if (unit.IsDie || !BattleScene.HasTargetType((ETargetType)SkillInfoData.TargetType1, unit, Master)) continue;
            if (((int)unit.UnitType & ~mask) != 0 || m_lstTargets.Contains(unit)) continue;
            if (CPhysics.CheckCircleAndCircle(unit.LogicPos, unit.Radius, position, SkillRadius)) m_lstTemps.Add(unit);
        }
        m_lstTargets.AddRange(m_lstTemps);
        OnHurtTarget(m_lstTemps);
    }

    private void OnEndMove(SVector3 position)
    {
        bEnd = true;
        Master.SignalSet.OnMovingSignal.RemoveListener(OnMoving);
        Master.SignalSet.OnEndMoveSignal.RemoveListener(OnEndMove);
        Master.EntityView.EndMove(true, Master.LogicPos);
    }
}

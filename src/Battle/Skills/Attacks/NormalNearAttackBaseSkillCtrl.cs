using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A swing: whom it reached at its start is hurt at the moment of the hit, wherever he is then.</summary>
[Skill((int)ESkillType.ENormalNearAtk)]
public sealed class NormalNearAttackBaseSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : HeroAttackSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> _targetList = [];

    public override void CastSpellSkill()
    {
        _targetList.Clear();
        _targetList.AddRange(FindTargets(0, 0));
        if (_targetList.Count > 0) FaceUnit(_targetList[0], true);
        else Master.SetForward(Master.LogicForward, true);
    }

    public override void CastOutSkill()
    {
        OnHurtTarget(_targetList);
        _targetList.Clear();
        base.CastOutSkill();
    }
}

/*
 * Settles at the start of the cast what the shot goes for and fires it only later, so
 * CastSpellSkill must run before CastOutSkill: it leaves either a unit in _mainTarget or a point
 * in _targetPlace. CastEnd forgets the unit.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot that follows the best target, or flies straight ahead when there is none.</summary>
[Skill((int)ESkillType.ENormalFarAtk)]
public sealed class NormalFarAttackBaseSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : HeroAttackSkillCtrl(entity, skillInfoData)
{
    private BaseEntity? _mainTarget;
    private SVector3 _targetPlace;

    public override void CastSpellSkill()
    {
        List<BaseEntity> found = FindTargets(0, 0);
        _mainTarget = found.Count > 0 ? found[0] : null;
        if (_mainTarget is not null)
        {
            FaceUnit(_mainTarget, true);
            return;
        }
        // Multiplied before it is divided, so a distance of 1500 reaches one and a half times the
        // forward vector.
        _targetPlace = Master.LogicPos + Master.LogicForward * SkillDistance / 1000;
        Master.SetForward(Master.LogicForward, true);
    }

    public override void CastOutSkill()
    {
        if (_mainTarget is not null) FireAt(_mainTarget, HurtAndEnd);
        else FireAt(_targetPlace, Master.LogicForward, HurtAndEnd);
        base.CastOutSkill();
    }

    public override void CastEnd()
    {
        _mainTarget = null;
        base.CastEnd();
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot that follows the best target, or flies straight ahead when there is none.</summary>
[Skill((int)ESkillType.ENormalFarAtk)]
public sealed class NormalFarAttackBaseSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : HeroAttackSkillCtrl(entity, skillInfoData)
{
    private BaseEntity? mainTarget;
    private SVector3 sTargetPos;

    public override void CastSpellSkill()
    {
        var found = FindTargets(0, 0);
        mainTarget = found.Count > 0 ? found[0] : null;
        if (mainTarget != null)
        {
            FaceUnit(mainTarget, true, EForwardType.EPlayer);
            return;
        }
        sTargetPos = Master.LogicPos + Master.LogicForward * SkillDistance / 1000;
        Master.SetForward(Master.LogicForward, true, EForwardType.EPlayer);
    }

    public override void CastOutSkill()
    {
        if (mainTarget != null) FireAt(mainTarget, HurtAndEnd);
        else FireAt(sTargetPos, Master.LogicForward, HurtAndEnd);
        base.CastOutSkill();
    }

    public override void CastEnd()
    {
        mainTarget = null;
        base.CastEnd();
    }
}

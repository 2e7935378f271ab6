using Valley.Foundation;

namespace Valley.Battle;

[Skill((int)ESkillType.EWildNearAttackSkill)]
public sealed class WildNearAttackBaseSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : WildAttackSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> targetList = [];

    public override void CastOutSkill()
    {
        targetList.Clear();
        if (mainTarget != null) targetList.Add(mainTarget);
        OnHurtTarget(targetList);
        isCastOut = true;
    }
}

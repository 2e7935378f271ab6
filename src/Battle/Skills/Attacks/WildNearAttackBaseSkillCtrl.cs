/*
 * Hurts mainTarget alone at the moment of the hit; finding targets and waiting after the attack
 * are inherited.
 */
using Valley.Foundation;

namespace Valley.Battle;

[Skill((int)ESkillType.EWildNearAttackSkill)]
public sealed class WildNearAttackBaseSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : WildAttackSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> _targetList = [];

    public override void CastOutSkill()
    {
        _targetList.Clear();
        // Without a target the list stays empty, and the cast still counts as out.
        if (mainTarget is not null) _targetList.Add(mainTarget);
        OnHurtTarget(_targetList);
        isCastOut = true;
    }
}

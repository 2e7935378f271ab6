/*
 * Fires at mainTarget and marks the cast as out; finding targets and waiting after the attack are
 * inherited.
 */
using Valley.Foundation;

namespace Valley.Battle;

[Skill((int)ESkillType.EWildFarAttackSkill)]
public sealed class WildFarAttackBaseSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : WildAttackSkillCtrl(entity, skillInfoData)
{
    public override void CastOutSkill()
    {
        FireAt(mainTarget, HurtAndEnd);
        isCastOut = true;
    }
}

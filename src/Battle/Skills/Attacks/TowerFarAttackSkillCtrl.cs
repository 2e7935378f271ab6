/*
 * Fires just as its base class does, under a skill type of its own.
 */
using Valley.Foundation;

namespace Valley.Battle;

[Skill((int)ESkillType.ETowerFarAttackSkill)]
public sealed class TowerFarAttackSkillCtrl(BaseEntity entity, Skillinfo skillInfoData)
    : MainBaseEntityFarAttackSkillCtrl(entity, skillInfoData);

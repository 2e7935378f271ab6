using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Buffs for the hero; the cool-down changes with the pet.</summary>
[Skill((int)ESkillType.E1012)]
public sealed class Skill_Pet_1012(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    protected override void SkillGrow2() => SkillCoolBase = Grow(SkillCoolBase, PetData.buffMultiple1);
}

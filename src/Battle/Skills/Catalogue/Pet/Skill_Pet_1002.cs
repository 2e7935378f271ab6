using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Buffs for the hero; they grow with the pet.</summary>
[Skill((int)ESkillType.E1002)]
public sealed class Skill_Pet_1002(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    protected override void SkillGrow2() => GrowBuffs(bothColumns: true);
}

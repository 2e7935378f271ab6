using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A hug that pulls everybody around nearer.</summary>
[Skill((int)ESkillType.E1016)]
public sealed class Skill_Pet_1016(BaseEntity entity, Skillinfo skillInfoData) : BaseStrikePetSkillCtrl(entity, skillInfoData)
{
    protected override void SkillGrow2() => GrowBuffs(bothColumns: false);
}

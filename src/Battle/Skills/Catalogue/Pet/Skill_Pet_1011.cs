using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A jump that throws everybody around into the air.</summary>
[Skill((int)ESkillType.E1011)]
public sealed class Skill_Pet_1011(BaseEntity entity, Skillinfo skillInfoData) : BaseStrikePetSkillCtrl(entity, skillInfoData)
{
    protected override void SkillGrow2() => GrowBuffs(bothColumns: false);
}

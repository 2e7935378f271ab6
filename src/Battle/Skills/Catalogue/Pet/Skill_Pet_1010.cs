using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A splash on everybody in the aimed shape.</summary>
[Skill((int)ESkillType.E1010)]
public sealed class Skill_Pet_1010(BaseEntity entity, Skillinfo skillInfoData) : BaseStrikePetSkillCtrl(entity, skillInfoData)
{
    public override void CastSpellSkill() => FaceAim();

    protected override void SkillGrow2() => GrowBuffs(bothColumns: false);
}

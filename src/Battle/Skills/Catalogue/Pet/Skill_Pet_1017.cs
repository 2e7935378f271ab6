using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A cloud that makes everybody in the aimed shape lose the way.</summary>
[Skill((int)ESkillType.E1017)]
public sealed class Skill_Pet_1017(BaseEntity entity, Skillinfo skillInfoData) : BaseStrikePetSkillCtrl(entity, skillInfoData)
{
    public override void CastSpellSkill() => FaceAim();

    protected override void SkillGrow2() => GrowBuffs(bothColumns: false);
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A face at the best target in the aimed shape, which has to answer it.</summary>
[Skill((int)ESkillType.E1006)]
public sealed class Skill_Pet_1006(BaseEntity entity, Skillinfo skillInfoData) : BaseStrikePetSkillCtrl(entity, skillInfoData)
{
    protected override bool OnlyTheBest => true;

    public override void CastSpellSkill() => FaceAim();

    protected override void SkillGrow2() => GrowBuffs(bothColumns: false);
}

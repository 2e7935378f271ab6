using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A peck at the best target in the aimed shape.</summary>
[Skill((int)ESkillType.E1005)]
public sealed class Skill_Pet_1005(BaseEntity entity, Skillinfo skillInfoData) : BaseStrikePetSkillCtrl(entity, skillInfoData)
{
    protected override bool OnlyTheBest => true;

    public override void CastSpellSkill() => FaceAim();

    protected override void SkillGrow2() => GrowBuffs(bothColumns: true);
}

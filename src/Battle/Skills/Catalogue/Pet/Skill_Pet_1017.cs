using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A strike at everybody in the aimed shape.</summary>
[Skill((int)ESkillType.E1017)]
public sealed class Skill_Pet_1017(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    public override void CastSpellSkill() => FaceAim();

    public override void CastOutSkill()
    {
        OnHurtTarget(FindTargets(Angle, Range));
        base.CastOutSkill();
    }

    protected override void SkillGrow2() => GrowBuffs(bothColumns: false);
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A strike at everybody around, without a turn.</summary>
[Skill((int)ESkillType.E1016)]
public sealed class Skill_Pet_1016(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    public override void CastOutSkill()
    {
        OnHurtTarget(FindTargets(Angle, Range));
        base.CastOutSkill();
    }

    protected override void SkillGrow2() => GrowBuffs(bothColumns: false);
}

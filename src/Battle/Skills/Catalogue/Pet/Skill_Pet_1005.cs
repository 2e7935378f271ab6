using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A strike at the best target in the aimed shape.</summary>
[Skill((int)ESkillType.E1005)]
public sealed class Skill_Pet_1005(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    public override void CastSpellSkill() => FaceAim();

    public override void CastOutSkill()
    {
        var targets = TakeTargets();
        if (targets.Count > 1) targets.RemoveRange(1, targets.Count - 1);
        OnHurtTarget(targets);
        base.CastOutSkill();
    }

    protected override void SkillGrow2() => GrowBuffs(bothColumns: true);
}

/*
 * One list of targets serves both buff and damage, so both reach the same units.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A strike that brings its buff before the damage.</summary>
[Skill((int)ESkillType.E111)]
public sealed class Skill_Role_111(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    public override void Init()
    {
        ReadColumns(1);
        base.Init();
    }

    public override void CastSpellSkill() => FaceAim(true);

    public override void CastOutSkill()
    {
        ShowBulletEffect();
        List<BaseEntity> targets = TakeTargets();
        // Given before the damage, so a buff that changes what the targets suffer already counts
        // for this hit.
        GiveBuff(targets, buffInfo1);
        OnHurtTarget(targets);
        base.CastOutSkill();
    }
}

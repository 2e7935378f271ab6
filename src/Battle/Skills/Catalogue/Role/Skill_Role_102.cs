using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Strikes a circle at the aimed place. The field that stays there is for the eye only.</summary>
[Skill((int)ESkillType.E102)]
public sealed class Skill_Role_102(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    public override void Init()
    {
        AddColumnBuff();
        base.Init();
    }

    public override void CastSpellSkill() => FaceAim();

    public override void CastOutSkill()
    {
        Fire(EBulletObjType.EBulletCircleAoe, AimPoint(AimDirection(Angle), Range), SVector3.forward, null);
        OnHurtTarget(FindTargets(Angle, Range));
        base.CastOutSkill();
    }
}

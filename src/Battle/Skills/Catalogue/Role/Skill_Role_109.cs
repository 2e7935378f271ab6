/*
 * The direction is fixed at the start of the cast, but the far point is worked out only when the
 * shot leaves. CastOutSkill therefore needs CastSpellSkill first.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot that stops at whom it hits first.</summary>
[Skill((int)ESkillType.E109)]
public sealed class Skill_Role_109(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private SVector3 _forward;

    public override void Init()
    {
        AddColumnBuff();
        base.Init();
    }

    public override void CastSpellSkill() => _forward = FaceAim(true);

    public override void CastOutSkill()
    {
        FireAt(FarPoint(_forward), _forward, HurtAndEnd);
        base.CastOutSkill();
    }
}

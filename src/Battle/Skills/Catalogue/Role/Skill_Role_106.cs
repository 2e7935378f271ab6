/*
 * The targets are searched at the hit, not when the hero turns at the start, so whoever has left
 * the shape by then is spared.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A plain strike at everybody in the aimed shape.</summary>
[Skill((int)ESkillType.E106)]
public sealed class Skill_Role_106(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    public override void Init()
    {
        AddColumnBuff();
        base.Init();
    }

    public override void CastSpellSkill() => FaceAim();

    public override void CastOutSkill()
    {
        OnHurtTarget(FindTargets(Angle, Range));
        base.CastOutSkill();
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot that stops at whom it hits first.</summary>
[Skill((int)ESkillType.E109)]
public sealed class Skill_Role_109(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private SVector3 _sForward;

    public override void Init()
    {
        AddColumnBuff();
        base.Init();
    }

    public override void CastSpellSkill() => _sForward = FaceAim(true);

    public override void CastOutSkill()
    {
        FireAt(FarPoint(_sForward), _sForward, HurtAndEnd);
        base.CastOutSkill();
    }
}

using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Strikes whom the aim held at the start of the cast, wherever they are at the hit.</summary>
[Skill((int)ESkillType.E101)]
public sealed class Skill_Role_101(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private List<BaseEntity> _struck = [];

    public override void Init()
    {
        if (AddColumnBuff()) base.Init();
    }

    public override void CastSpellSkill()
    {
        FaceAim();
        _struck = TakeTargets();
    }

    public override void CastOutSkill()
    {
        OnHurtTarget(_struck);
        base.CastOutSkill();
    }
}

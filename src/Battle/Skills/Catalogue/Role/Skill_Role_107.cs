using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot that brings one buff, and every third time another. It does no damage of its own.</summary>
[Skill((int)ESkillType.E107)]
public sealed class Skill_Role_107(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    /// <summary>How often the skill was cast in this battle.</summary>
    private int _castCount;

    public override void Init()
    {
        ReadContainer();
        base.Init();
    }

    public override void CastSpellSkill() => FaceAim();

    public override void CastOutSkill()
    {
        SVector3 aim = AimDirection(Angle);
        FireAt(FarPoint(aim), aim, HitTarget);
        _castCount++;
        base.CastOutSkill();
    }

    private void HitTarget(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        if (units.Count == 0) return;
        if ((_castCount % 3 == 0 ? buffInfo2 : buffInfo1) is { } row)
        {
            foreach (BaseEntity unit in units)
            {
                ShowBeHurtEffect(unit);
                GiveBuff(unit, row);
            }
        }
        bullet.End();
    }
}

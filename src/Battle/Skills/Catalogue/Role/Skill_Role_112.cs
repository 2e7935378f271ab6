using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot that goes through everybody and treats slowed units harder.</summary>
[Skill((int)ESkillType.E112)]
public sealed class Skill_Role_112(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private SVector3 _sForward;
    private SVector3 _sTargetPos;

    public override void Init()
    {
        ReadColumns(2);
        base.Init();
    }

    public override void CastSpellSkill()
    {
        _sForward = FaceAim(true);
        _sTargetPos = FarPoint(_sForward);
    }

    public override void CastOutSkill()
    {
        FireAt(_sTargetPos, _sForward, OnHitTargets);
        base.CastOutSkill();
    }

    private void OnHitTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        foreach (BaseEntity unit in units)
        {
            bool isSlowed = unit.UnitAttr.GetValue(EAttrType.MoveSpeed) < unit.UnitAttr.GetValue(EAttrType.MoveSpeedBase);
            GiveBuff(unit, isSlowed ? buffInfo2 : buffInfo1);
        }
        OnHurtTarget(units);
    }
}

/*
 * Direction and far point are fixed at the start of the cast. Each report of hits gives every unit
 * one of two buffs and then hurts them all; the handler does not end the bullet, so it can fly on.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot that goes through everybody and treats slowed units harder.</summary>
[Skill((int)ESkillType.E112)]
public sealed class Skill_Role_112(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private SVector3 _forward;
    private SVector3 _targetPlace;

    public override void Init()
    {
        ReadColumns(2);
        base.Init();
    }

    public override void CastSpellSkill()
    {
        _forward = FaceAim(true);
        _targetPlace = FarPoint(_forward);
    }

    public override void CastOutSkill()
    {
        FireAt(_targetPlace, _forward, OnHitTargets);
        base.CastOutSkill();
    }

    private void OnHitTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        foreach (BaseEntity unit in units)
        {
            // Any speed below the base counts as slowed. It is read before the buff is given, so a
            // slow from that buff has no say in the choice.
            bool isSlowed = unit.UnitAttr.GetValue(EAttrType.MoveSpeed) < unit.UnitAttr.GetValue(EAttrType.MoveSpeedBase);
            GiveBuff(unit, isSlowed ? buffInfo2 : buffInfo1);
        }
        OnHurtTarget(units);
    }
}

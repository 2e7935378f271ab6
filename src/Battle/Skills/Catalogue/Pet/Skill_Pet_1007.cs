/*
 * CastSpellSkill takes the aim once and derives both the flight direction and the far point from
 * it. CastOutSkill relies on these fields and must come second.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot along the aim, also when the hero has not turned yet.</summary>
[Skill((int)ESkillType.E1007)]
public sealed class Skill_Pet_1007(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    private SVector3 _inputForward;
    private SVector3 _targetPlace;

    public override void CastSpellSkill()
    {
        _inputForward = FaceAim();
        _targetPlace = FarPoint(_inputForward);
    }

    public override void CastOutSkill()
    {
        // The stored aim is used because Master.LogicForward may still be the old facing.
        FireAt(_targetPlace, _inputForward, HurtAndEnd, BulletManager.instance.DestroyBullet);
        base.CastOutSkill();
    }

    protected override void SkillGrow2() => GrowBuffs(bothColumns: true);
}

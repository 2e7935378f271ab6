using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot along the aim, also when the hero has not turned yet.</summary>
[Skill((int)ESkillType.E1007)]
public sealed class Skill_Pet_1007(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    private SVector3 _inputForward;
    private SVector3 _sTargetPos;

    public override void CastSpellSkill()
    {
        _inputForward = FaceAim(type: EForwardType.EPlayer);
        _sTargetPos = FarPoint(_inputForward);
    }

    public override void CastOutSkill()
    {
        FireAt(_sTargetPos, _inputForward, HurtAndEnd, BulletManager.instance.DestroyBullet);
        base.CastOutSkill();
    }

    protected override void SkillGrow2() => GrowBuffs(bothColumns: true);
}

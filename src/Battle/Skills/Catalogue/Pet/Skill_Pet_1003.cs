using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A strip ahead of the hero that hurts whoever enters it. The hero holds still for it.</summary>
[Skill((int)ESkillType.E1003)]
public sealed class Skill_Pet_1003(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    private bool _hasEnded;

    public override void CastSpellSkill() => FaceAim();

    public override void CastOutSkill()
    {
        Fire(EBulletObjType.EBulletRectangleAoe, GetRealAtkPos(), Master.LogicForward, Hurt);
        _hasEnded = false;
        TimerFrameSys.instance.AddTimerAction(BulletTime, () => _hasEnded = true);
        base.CastOutSkill();
    }

    /// <summary>Not before the strip is gone.</summary>
    public override bool CanBreakSkill() => base.CanBreakSkill() && _hasEnded;

    private void Hurt(BaseBulletObjEntity bullet, List<BaseEntity> units) => OnHurtTarget(units);

    protected override void SkillGrow2() => GrowBuffs(bothColumns: true);
}

/*
 * The far point is fixed in CastSpellSkill and the shot flies there in CastOutSkill, so that order
 * of calls is needed.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shot that stops at whom it hits first.</summary>
[Skill((int)ESkillType.E1001)]
public sealed class Skill_Pet_1001(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    private SVector3 _targetPlace;

    public override void CastSpellSkill() => _targetPlace = FarPoint(FaceAim(true));

    public override void CastOutSkill()
    {
        FireAt(_targetPlace, Master.LogicForward, HurtAndEnd);
        // Marks the cast as out directly, since the base body is not called here.
        isCastOut = true;
    }

    protected override void SkillGrow2() => GrowBuffs(bothColumns: false);
}

/*
 * CastSpellSkill takes the first unit found, buffs the caster, seeks a landing behind the unit,
 * moves there and buffs the unit. With no target nothing happens; with no landing the caster keeps
 * its buff but stays in place.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A jump behind the first target. All of it happens at the start of the cast.</summary>
[Skill((int)ESkillType.E110)]
public sealed class Skill_Role_110(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private const int SearchDistance = 1000;

    public override void Init()
    {
        ReadColumns(2);
        base.Init();
    }

    public override void CastSpellSkill()
    {
        List<BaseEntity> found = FindTargets(Angle, Range);
        if (found.Count == 0) return;
        BaseEntity target = found[0];
        GiveBuff(Master, buffInfo1);
        // Steps back from the target by twice its forward vector.
        SVector3 place = target.LogicPos + target.LogicForward * -2;
        int glideTime = FindLanding(ref place, SearchDistance);
        if (glideTime == 0) return;
        SetToTargetPos(target, place);
        LetCameraFollow(glideTime);
    }

    private void SetToTargetPos(BaseEntity target, SVector3 place)
    {
        // The facing is measured from the landing place, so it fits once the caster stands there.
        Master.SetForward((target.LogicPos - place).normalizedXz, true);
        Master.SetLogicPos(place);
        GiveBuff(target, buffInfo2);
    }
}

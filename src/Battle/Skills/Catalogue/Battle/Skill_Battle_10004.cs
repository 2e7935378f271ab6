/*
 * Searches, hurts and finishes within one CastOutSkill call; with reinforcement 1, a kill also
 * shortens the cool-down of the caster's other skills.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Strikes everybody in the aimed shape at once.</summary>
[Skill((int)ESkillType.E10004)]
public sealed class Skill_Battle_10004(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    public override void CastSpellSkill() => FaceAim();

    public override void CastOutSkill()
    {
        List<BaseEntity> units = TakeTargets();
        OnHurtTarget(units);
        // Must follow the hurt, so that deaths from this strike count. Three deaths still shorten
        // the cool-downs only once.
        if (Learned(1) is { } row && units.Exists(unit => unit.IsDie)) HastenOtherSkills(row.BuffArgs[0]);
        base.CastOutSkill();
    }

    public override void ReinforceSkill2() => AddBuffInfo(m_lstBuffInfos[1]);
    public override void ReinforceSkill3() => AddBuffInfo(m_lstBuffInfos[2]);
    /// <summary>
    /// Given to the caster once, on learning, while the other rows join the list for later casts.
    /// </summary>
    public override void ReinforceSkill4() => GiveBuff(Master, m_lstBuffInfos[3]);
    public override void ReinforceSkill5() => AddBuffInfo(m_lstBuffInfos[4]);

    private void HastenOtherSkills(int time)
    {
        for (int slot = 0; slot < UnitSkill.SlotCount; slot++)
            if (slot != UnitSkill.BattleSkillSlot)
                Master.UnitSkill.GetSkill(slot)?.ReduceSkillCoolTemp(time);
    }
}

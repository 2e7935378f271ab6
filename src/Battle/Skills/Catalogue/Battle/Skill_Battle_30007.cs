/*
 * The caster jumps first and the units around are sorted into enemies and allies only afterwards,
 * so the strike works from the new position. Enemies take damage and a buff, allies get two buffs.
 * Without a landing none of this happens, yet the base cast still runs.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A jump to the aimed place that strikes whoever stands there.</summary>
[Skill((int)ESkillType.E30007)]
public sealed class Skill_Battle_30007(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private const int SearchDistance = 2000;

    private readonly List<BaseEntity> _enemies = [];
    private readonly List<BaseEntity> _allies = [];

    /// <summary>Everybody around the caster, whatever the aim.</summary>
    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        LstTargets.Clear();
        // One list is passed for both sides, so enemies and allies end up together in the result.
        SplitUnitsAround(LstTargets, LstTargets, TargetType2);
        return LstTargets;
    }

    public override void CastOutSkill()
    {
        SVector3 place = AimPoint(AimDirection(Angle), Range);
        if (FindLanding(ref place, SearchDistance) > 0)
        {
            JumpTo(place);
            TransmitComplete();
        }
        base.CastOutSkill();
    }

    private void TransmitComplete()
    {
        SplitUnitsAround(_enemies, _allies, TargetType2);
        GiveBuff(Master, Learned(1));
        OnHurtTarget(_enemies);
        foreach (BaseEntity enemy in _enemies)
        {
            GiveBuff(enemy, Learned(2));
            // The shields go after OnHurtTarget, so they are still on the enemy during this
            // strike.
            if (Learned(5) is not null) enemy.UnitBuff.RemoveAll(enemy.UnitBuff.GetBuffList(EBuffType.EHpShield));
        }
        foreach (BaseEntity ally in _allies)
        {
            GiveBuff(ally, Learned(3));
            GiveBuff(ally, Learned(4));
        }
        BringPet();
    }
}

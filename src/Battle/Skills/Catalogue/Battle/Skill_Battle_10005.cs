/*
 * Spreads blades around the caster and, with reinforcement 5, makes repeated hits on a unit
 * stronger. CastOutSkill places the blades, HitTargets deals the damage and ends the blade, and
 * BulletEnd takes it off the list. Reinforcements 2, 3 and 5 are looked up through Learned at the
 * moment they matter.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Blades that circle the caster. Each hits the first unit it meets.</summary>
[Skill((int)ESkillType.E10005)]
public sealed class Skill_Battle_10005(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private readonly int _originSkillDamageRatio = skillInfoData.SkillMultiple;

    /// <summary>The blades on their way: an ended one may already fly for somebody else.</summary>
    private readonly List<BaseBulletObjEntity> _bullets = [];

    /// <summary>By unit id: how often the blades of this cast had hit the unit before.</summary>
    private readonly Dictionary<int, int> _hits = [];

    public override void CastOutSkill()
    {
        _hits.Clear();
        // With reinforcement 3, blades of earlier casts keep circling beside the new ones.
        if (Learned(3) is null) EndBlades();
        // Three blades stand at 0, 120 and 240 degrees.
        int offsetAngle = CMath.Div(360, BulletNum);
        for (int i = 0; i < BulletNum; i++) AddBlade(i * offsetAngle);
        base.CastOutSkill();
    }

    public override void ReinforceSkill1() => AddBulletNum(m_lstBuffInfos[0]!.BuffArgs[0]);
    public override void ReinforceSkill4() => AddBuffInfo(m_lstBuffInfos[3]);

    private void AddBlade(int angle)
    {
        SVector3 direction = AimDirection(angle);
        SVector3 start = Master.LogicPos + direction * SkillRadius / 1000;
        if (Fire(EBulletObjType.EBulletSurround, start, -direction, HitTargets, BulletEnd) is not BulletSurroundObj blade) return;
        blade.SetInitState(angle, SkillRadius);
        _bullets.Add(blade);
    }

    private void EndBlades()
    {
        // Runs backwards because End can lead to BulletEnd, which removes the blade from this
        // list.
        for (int i = _bullets.Count - 1; i >= 0; i--) _bullets[i].End();
    }

    private void HitTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        // The raised ratio holds for this hit alone and is set back right after it.
        SkillDamageRatio = _originSkillDamageRatio + RatioOfRepeatedHit(units[0]);
        OnHurtTarget(units);
        SkillDamageRatio = _originSkillDamageRatio;
        GiveBuff(Master, Learned(2));
        bullet.End();
    }

    private int RatioOfRepeatedHit(BaseEntity unit)
    {
        if (Learned(5)?.BuffArgs is not { } growth) return 0;
        // The first hit counts as 0: with args of 100 and 3, successive hits add 0, 100, 200, 300
        // and then stay at 300.
        int hits = _hits.TryGetValue(unit.EntityId, out int before) ? before + 1 : 0;
        _hits[unit.EntityId] = hits;
        return growth[0] * CMath.Min(growth[1], hits);
    }

    private void BulletEnd(BaseBulletObjEntity bullet)
    {
        // Leaves the list before it is dropped, so that EndBlades cannot end a bullet that has
        // passed to another user.
        _bullets.Remove(bullet);
        DropBullet(bullet);
    }
}

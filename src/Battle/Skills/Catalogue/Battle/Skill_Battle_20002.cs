using Valley.Foundation;

namespace Valley.Battle;

/// <summary>One straight shot along the aim.</summary>
[Skill((int)ESkillType.E20002)]
public sealed class Skill_Battle_20002(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> _allies = [];
    private SVector3 _targetPlace;

    public override void CastSpellSkill() =>
        _targetPlace = Master.LogicPos + FaceAim(true) * SkillInfoData.SkillDistance / 1000;

    public override void CastOutSkill()
    {
        FireAt(_targetPlace, Master.LogicForward, HitTargets, BulletManager.instance.DestroyBullet);
        base.CastOutSkill();
    }

    public override void ReinforceSkill1() => GiveBuff(Master, m_lstBuffInfos[0]);
    public override void ReinforceSkill3() => BulletSize += m_lstBuffInfos[2]!.BuffArgs[0];
    public override void ReinforceSkill4() => AddBuffInfo(m_lstBuffInfos[3]);
    public override void ReinforceSkill5() => AddBuffInfo(m_lstBuffInfos[4]);

    private void HitTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        if (units.Count == 0) return;
        BaseEntity first = units[0];
        OnHurtTarget(units);
        if (Learned(2) is { } row)
        {
            FindAlliesAround(first, row.HaloRadius);
            GiveBuff(_allies, row);
        }
        bullet.End();
    }

    private void FindAlliesAround(BaseEntity target, int range)
    {
        _allies.Clear();
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(target.LogicPos, range))
            if (unit.Camp == Master.Camp)
                _allies.Add(unit);
    }
}

/*
 * Keeps the place aimed at when the cast begins, then sends one shot toward it per CastOutSkill
 * call until the row's number is reached.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A burst of straight shots along the aim, one in each frame.</summary>
[Skill((int)ESkillType.E10001)]
public sealed class Skill_Battle_10001(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private SVector3 _targetPlace;
    private int _bulletCount;
    private bool _isPenetrating;

    public override void CastSpellSkill()
    {
        _targetPlace = Master.LogicPos + FaceAim() * SkillInfoData.SkillDistance / 1000;
        _bulletCount = 0;
    }

    public override void CastOutSkill()
    {
        if (_bulletCount >= SkillInfoData.BulletNum)
        {
            // Reached one call after the last shot: with a BulletNum of 3, three calls fire and
            // the fourth ends the burst.
            isCastOut = true;
            return;
        }
        FireAt(_targetPlace, Master.LogicForward, HitTargets, BulletManager.instance.DestroyBullet);
        _bulletCount++;
    }

    /// <summary>The shots fly on through whom they hit.</summary>
    public override void ReinforceSkill1() => _isPenetrating = true;

    /// <summary>One of the buffs that the shots bring lasts longer.</summary>
    public override void ReinforceSkill2()
    {
        // The args hold a share in thousandths, then a buff id: 250 turns a BuffTime of 4000 into
        // 5000. Only a row already in BuffDataList is found.
        List<int> change = m_lstBuffInfos[1]!.BuffArgs;
        if (BuffDataList.Find(buff => buff.Id == change[1]) is { } row) row.BuffTime += Ratio.Of(row.BuffTime, change[0]);
    }

    public override void ReinforceSkill3() => AddBuffInfo(m_lstBuffInfos[2]);
    public override void ReinforceSkill4() => AddBuffInfo(m_lstBuffInfos[3]);
    public override void ReinforceSkill5() => AddBuffInfo(m_lstBuffInfos[4]);

    /// <summary>
    /// The flag is read at the hit, so shots already in the air pierce too once reinforcement 1 is
    /// learned.
    /// </summary>
    private void HitTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        if (_isPenetrating) OnHurtTarget(units);
        else HurtAndEnd(bullet, units);
    }
}

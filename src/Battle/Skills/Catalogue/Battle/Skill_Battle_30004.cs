using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A field on the ground: who stands in it carries its buffs, until he leaves it or it ends.</summary>
[Skill((int)ESkillType.E30004)]
public sealed class Skill_Battle_30004(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    /// <summary>By unit id, what the fields of this skill gave: the base buff, then those of reinforcements 2 to 5.</summary>
    private readonly OrderedMap<int, GivenBuff>[] _given = [new(), new(), new(), new(), new()];

    private Buffinfo? buffInfo0;

    public override void Init()
    {
        buffInfo0 = TakeCastBuff();
        base.Init();
    }

    public override void CastSpellSkill() => FaceAim();

    public override void CastOutSkill()
    {
        var forward = TurnedForward(Angle);
        var field = Fire(EBulletObjType.EBulletCircleAoe, AimPoint(forward, Range), forward, HitTargets, BulletEnd);
        field?.SignalSet.LeaveTargetsSignal.AddListener(LeaveTargets);
        base.CastOutSkill();
    }

    public override void ReinforceSkill1() => BulletTime = Ratio.Of(BulletTime, m_lstBuffInfos[0]!.BuffArgs[0] + 1000);

    private void HitTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        foreach (var unit in units)
        {
            if (unit.Camp == Master.Camp)
            {
                Give(_given[0], unit, buffInfo0);
                Give(_given[1], unit, Learned(2));
                Give(_given[3], unit, Learned(4));
            }
            else
            {
                Give(_given[2], unit, Learned(3));
                Give(_given[4], unit, Learned(5));
            }
        }
    }

    private void LeaveTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        foreach (var unit in units)
            foreach (var given in _given)
                if (given.Remove(unit.EntityId, out var buff))
                    buff.Remove();
    }

    private void BulletEnd(BaseBulletObjEntity bullet)
    {
        foreach (var given in _given)
        {
            for (var i = 0; i < given.Count; i++) given.ValueAt(i).Remove();
            given.Clear();
        }
        DropBullet(bullet);
    }

    private void Give(OrderedMap<int, GivenBuff> given, BaseEntity unit, Buffinfo? row)
    {
        if (row != null && !given.ContainsKey(unit.EntityId)) given.Add(unit.EntityId, GivenBuff.Of(GiveBuff(unit, row)));
    }
}

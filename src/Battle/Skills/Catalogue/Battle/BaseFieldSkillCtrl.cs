using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Lays fields on the ground: who stands in one carries its buffs, until he leaves it or it ends.</summary>
public abstract class BaseFieldSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    /// <summary>For each kind of buff, by unit id, what the fields of this skill gave.</summary>
    private readonly OrderedMap<int, BaseBuff?>[] _given = [new(), new(), new(), new(), new()];

    public override void CastSpellSkill() => FaceAim();

    protected void LayField(SVector3 place, SVector3 forward)
    {
        BaseBulletObjEntity? field = Fire(EBulletObjType.EBulletCircleAoe, place, forward, HitTargets, BulletEnd);
        field?.SignalSet.LeaveTargetsSignal.AddListener(LeaveTargets);
    }

    protected abstract void OnEnter(BaseEntity unit);

    /// <summary>One of each kind for a unit, in however many fields it stands.</summary>
    protected void Give(int kind, BaseEntity unit, Buffinfo? row)
    {
        if (row is not null && !_given[kind].ContainsKey(unit.EntityId))
            _given[kind].Add(unit.EntityId, GiveBuff(unit, row));
    }

    private void HitTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        foreach (BaseEntity unit in units) OnEnter(unit);
    }

    private void LeaveTargets(BaseBulletObjEntity bullet, List<BaseEntity> units)
    {
        foreach (BaseEntity unit in units)
            foreach (OrderedMap<int, BaseBuff?> given in _given)
                if (given.Remove(unit.EntityId, out BaseBuff? buff))
                    buff?.RemoveSelf();
    }

    private void BulletEnd(BaseBulletObjEntity bullet)
    {
        foreach (OrderedMap<int, BaseBuff?> given in _given)
        {
            for (int i = 0; i < given.Count; i++) given.ValueAt(i)?.RemoveSelf();
            given.Clear();
        }
        DropBullet(bullet);
    }
}

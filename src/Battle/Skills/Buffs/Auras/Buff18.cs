namespace Valley.Battle;

/// <summary>Its owner carries another buff while no enemy is near.</summary>
[Buff((int)EBuffType.E18)]
public sealed class Buff18 : BaseBuff
{
    private int radius;
    private Buffinfo? buffInfo;
    private int _childUid;
    private bool m_bIsTrigger;

    public override void OnExecute()
    {
        radius = BuffInfo.HaloRadius;
        buffInfo = GetChildRow(Args[0]);
        _childUid = 0;
        m_bIsTrigger = false;
        base.OnExecute();
    }

    public override void OnBuffLogicFrame()
    {
        if (Owner.IsDie || IsEnemyNear() != m_bIsTrigger) return;
        m_bIsTrigger = !m_bIsTrigger;
        if (m_bIsTrigger)
        {
            _childUid = BuffManager.instance.AddBuff(Owner, Owner, buffInfo) is { IsEnd: false } child ? child.Uid : 0;
            return;
        }
        if (_childUid != 0) BuffManager.instance.RemoveBuff(Owner, _childUid);
        _childUid = 0;
    }

    private bool IsEnemyNear()
    {
        var units = BattleScene.instance.AllEntitys;
        for (var i = 0; i < units.Count; i++)
        {
            var unit = units[i];
            if (unit.IsDie || unit.Camp == Owner.Camp || unit.UnitType == EUnitType.EScarecrow) continue;
            if (CPhysics.CheckCircleAndCircle(unit.LogicPos, unit.Radius, Owner.LogicPos, radius)) return true;
        }
        return false;
    }
}

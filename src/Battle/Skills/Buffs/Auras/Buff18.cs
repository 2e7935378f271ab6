using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Its owner carries another buff while no enemy is near.</summary>
[Buff((int)EBuffType.E18)]
public sealed class Buff18 : BaseBuff
{
    private int radius;
    private Buffinfo? buffInfo;
    private GivenBuff buff;
    private bool m_bIsTrigger;

    public override void OnExecute()
    {
        radius = BuffInfo.HaloRadius;
        buffInfo = GetChildRow(Args[0]);
        buff = default;
        m_bIsTrigger = false;
        base.OnExecute();
    }

    public override void OnBuffLogicFrame()
    {
        if (Owner.IsDie || IsEnemyNear() != m_bIsTrigger) return;
        m_bIsTrigger = !m_bIsTrigger;
        if (m_bIsTrigger) buff = GivenBuff.Of(BuffManager.instance.AddBuff(Owner, Owner, buffInfo));
        else buff.Remove();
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

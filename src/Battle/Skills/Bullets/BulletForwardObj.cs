namespace Valley.Battle;

/// <summary>Flies straight to a point and hits each unit on its way once. It goes on after a hit unless its owner ends it.</summary>
public sealed class BulletForwardObj : BaseBulletObjEntity
{
    private static readonly List<BaseEntity> LstTargets = [];

    private SVector3 m_sTargetPos;
    private SVector3 m_sForwardPos;
    private bool m_bIsForward;

    public override EBulletObjType EBulletObjType => EBulletObjType.EBulletForward;

    /// <summary>Sends it there, also when it has ended already: so a shot can come back.</summary>
    public void SetTargetPos(SVector3 sPos)
    {
        m_sTargetPos = new SVector3(sPos.x, m_sCurPosition.y, sPos.z);
        IsEnd = false;
        FlyView();
    }

    /// <summary>The model faces this point while it flies elsewhere.</summary>
    public void SetLookAtTarget(SVector3 sForwardPos)
    {
        m_sForwardPos = sForwardPos;
        m_bIsForward = true;
    }

    public override void End()
    {
        m_bIsForward = false;
        base.End();
    }

    protected override void UpdatePosition()
    {
        if (StepToward(m_sTargetPos)) End();
        FlyView();
    }

    protected override void UpdateHurt()
    {
        LstTargets.Clear();
        var units = BattleScene.instance.AllEntitys;
        for (var i = 0; i < units.Count; i++)
        {
            var unit = units[i];
            if (!IsTarget(unit) || !CPhysics.CheckCircleAndCircle(unit.LogicPos, unit.Radius, m_sCurPosition, Radius)) continue;
            if (BeHurtList.Contains(unit)) continue;
            BeHurtList.Add(unit);
            LstTargets.Add(unit);
        }
        if (LstTargets.Count > 0) SignalSet.HitTargetsSignal.Dispatch(this, LstTargets);
    }

    private void FlyView()
    {
        var facing = m_bIsForward ? m_sForwardPos - m_sCurPosition : m_sTargetPos - m_sCurPosition;
        MoveView(new EffectPlace(null, Pos: AtHeight(m_sTargetPos), Forward: facing.normalizedXz), m_nFlySpeed);
    }
}

namespace Valley.Battle;

/// <summary>Flies straight to a point and hits each unit on its way once. It goes on after a hit unless its owner ends it.</summary>
public sealed class BulletForwardObj : BaseBulletObjEntity
{
    private readonly List<BaseEntity> _lstTargets = [];

    private SVector3 _sTargetPos;
    private SVector3 _sForwardPos;
    private bool _bIsForward;

    public override EBulletObjType EBulletObjType => EBulletObjType.EBulletForward;

    /// <summary>Sends it there, also when it has ended already: so a shot can come back.</summary>
    public void SetTargetPos(SVector3 sPos)
    {
        _sTargetPos = new SVector3(sPos.x, m_sCurPosition.y, sPos.z);
        IsEnd = false;
        FlyView();
    }

    /// <summary>The model faces this point while it flies elsewhere.</summary>
    public void SetLookAtTarget(SVector3 sForwardPos)
    {
        _sForwardPos = sForwardPos;
        _bIsForward = true;
    }

    public override void End()
    {
        _bIsForward = false;
        base.End();
    }

    protected override void UpdatePosition()
    {
        if (StepToward(_sTargetPos)) End();
        FlyView();
    }

    protected override void UpdateHurt()
    {
        _lstTargets.Clear();
        List<BaseEntity> units = BattleScene.instance.AllEntitys;
        for (int i = 0; i < units.Count; i++)
        {
            BaseEntity unit = units[i];
            if (!IsTarget(unit) || !unit.Overlaps(m_sCurPosition, Radius)) continue;
            if (BeHurtList.Contains(unit)) continue;
            BeHurtList.Add(unit);
            _lstTargets.Add(unit);
        }
        if (_lstTargets.Count > 0) SignalSet.HitTargetsSignal.Dispatch(this, _lstTargets);
    }

    private void FlyView()
    {
        SVector3 facing = _bIsForward ? _sForwardPos - m_sCurPosition : _sTargetPos - m_sCurPosition;
        MoveView(new EffectPlace(null, Pos: AtHeight(_sTargetPos), Forward: facing.normalizedXz), m_nFlySpeed);
    }
}

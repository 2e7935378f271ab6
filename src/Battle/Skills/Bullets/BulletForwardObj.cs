namespace Valley.Battle;

/// <summary>Flies straight to a point and hits each unit on its way once. It goes on after a hit unless its owner ends it.</summary>
public sealed class BulletForwardObj : BaseBulletObjEntity
{
    private readonly List<BaseEntity> _targets = [];

    private SVector3 _targetPlace;
    private SVector3 _lastPlace;
    private bool _isForward;

    public override EBulletObjType EBulletObjType => EBulletObjType.EBulletForward;

    /// <summary>Sends it there, also when it has ended already: so a shot can come back.</summary>
    public void SetTargetPos(SVector3 sPos)
    {
        _targetPlace = new SVector3(sPos.x, m_sCurPosition.y, sPos.z);
        IsEnd = false;
        FlyView();
    }

    /// <summary>The model faces this point while it flies elsewhere.</summary>
    public void SetLookAtTarget(SVector3 sForwardPos)
    {
        _lastPlace = sForwardPos;
        _isForward = true;
    }

    public override void End()
    {
        _isForward = false;
        base.End();
    }

    protected override void UpdatePosition()
    {
        if (StepToward(_targetPlace)) End();
        FlyView();
    }

    protected override void UpdateHurt()
    {
        _targets.Clear();
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(m_sCurPosition, Radius))
        {
            if (!IsTarget(unit) || BeHurtList.Contains(unit)) continue;
            BeHurtList.Add(unit);
            _targets.Add(unit);
        }
        if (_targets.Count > 0) SignalSet.HitTargetsSignal.Dispatch(this, _targets);
    }

    private void FlyView()
    {
        SVector3 facing = _isForward ? _lastPlace - m_sCurPosition : _targetPlace - m_sCurPosition;
        MoveView(new EffectPlace(null, Pos: AtHeight(_targetPlace), Forward: facing.normalizedXz), m_nFlySpeed);
    }
}

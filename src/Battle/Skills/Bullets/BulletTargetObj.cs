namespace Valley.Battle;

/// <summary>Follows one unit and ends when it hits it, or when there is nobody left to hit.</summary>
public sealed class BulletTargetObj : BaseBulletObjEntity
{
    /// <summary>Nearer than this is a hit, whatever the size of the unit.</summary>
    private const int HitDistance = 1000;

    private readonly List<BaseEntity> _targets = [];

    private BaseEntity? _targetEntity;

    public override EBulletObjType EBulletObjType => EBulletObjType.EBulletTarget;

    public void SetTarget(BaseEntity? sTarget)
    {
        _targetEntity = sTarget;
        FlyView();
    }

    protected override void UpdatePosition()
    {
        if (_targetEntity is null) return;
        StepToward(_targetEntity.LogicPos);
        FlyView();
    }

    protected override void UpdateHurt()
    {
        if (_targetEntity is { IsDie: false } target)
        {
            if ((target.LogicPos - m_sCurPosition).magnitudeXz >= HitDistance) return;
            _targets.Clear();
            _targets.Add(target);
            SignalSet.HitTargetsSignal.Dispatch(this, _targets);
        }
        End();
    }

    private void FlyView()
    {
        if (_targetEntity is not null) MoveView(new EffectPlace(_targetEntity, EHangPoint.EBeHitPoint), m_nFlySpeed);
    }
}

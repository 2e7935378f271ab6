namespace Valley.Battle;

/// <summary>Follows one unit and ends when it hits it, or when there is nobody left to hit.</summary>
public sealed class BulletTargetObj : BaseBulletObjEntity
{
    /// <summary>Nearer than this is a hit, whatever the size of the unit.</summary>
    private const int HitDistance = 1000;

    private static readonly List<BaseEntity> LstTargets = [];

    private BaseEntity? targetEntity;

    public override EBulletObjType EBulletObjType => EBulletObjType.EBulletTarget;

    public void SetTarget(BaseEntity? sTarget)
    {
        targetEntity = sTarget;
        FlyView();
    }

    protected override void UpdatePosition()
    {
        if (targetEntity == null) return;
        StepToward(targetEntity.LogicPos);
        FlyView();
    }

    protected override void UpdateHurt()
    {
        if (targetEntity is { IsDie: false } target)
        {
            if ((target.LogicPos - m_sCurPosition).magnitudeXz >= HitDistance) return;
            LstTargets.Clear();
            LstTargets.Add(target);
            SignalSet.HitTargetsSignal.Dispatch(this, LstTargets);
        }
        End();
    }

    private void FlyView()
    {
        if (targetEntity != null) MoveView(new EffectPlace(targetEntity, EHangPoint.EBeHitPoint), m_nFlySpeed);
    }
}

namespace Valley.Battle;

/// <summary>Circles its caster and hits each unit it touches once.</summary>
public sealed class BulletSurroundObj : BaseBulletObjEntity
{
    private const int DegreesPerFrame = 5;

    private int _initRadius = 1000;
    private int _angleLeft;
    private int _bulletTimer;

    public override EBulletObjType EBulletObjType => EBulletObjType.EBulletSurround;

    /// <summary>Where on its circle it starts, in degrees from the caster's born facing, and how far out it flies.</summary>
    public void SetInitState(int angle, int radius)
    {
        _angleLeft = angle;
        _initRadius = radius;
    }

    protected override void UpdatePosition()
    {
        _bulletTimer += FrameSyncSys.LOGIC_FRAME_DELTA;
        if (_bulletTimer >= BaseSkillCtrl.BulletTime)
        {
            End();
            return;
        }
        _angleLeft += DegreesPerFrame;
        m_sCurPosition = Master.LogicPos + BaseSkillCtrl.AimDirection(_angleLeft) * _initRadius / 1000;
        MoveView(new EffectPlace(null, Pos: AtHeight(m_sCurPosition)), 0);
    }

    /// <summary>Only the first unit it touches counts, even when that one was hit before.</summary>
    protected override void UpdateHurt()
    {
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(m_sCurPosition, Radius))
        {
            if (!IsTarget(unit)) continue;
            if (BeHurtList.Contains(unit)) return;
            BeHurtList.Add(unit);
            SignalSet.HitTargetsSignal.Dispatch(this, BeHurtList);
            return;
        }
    }
}

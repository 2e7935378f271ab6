namespace Valley.Battle;

/// <summary>
/// Facing. The rules see the new direction at once; only the model turns over time, and a countdown says when it must
/// have arrived.
/// </summary>
public abstract partial class BaseEntity
{
    /// <summary>Degrees a second, of the model too.</summary>
    public const int RotateSpeed = 720;

    private int _anglePerFrame;
    private int _angleLeft;
    private bool _isTurning;

    public SVector3 LogicForward { get; private set; }

    /// <summary>Players count from where their hero was born to look, clockwise.</summary>
    public SVector3 FindDirection(int angle) => (SQuaternion.AngleAxis(angle, SVector3.up) * BornForward).normalizedXz;

    public void SetForward(SVector3 forward, bool immediately)
    {
        if (forward.x == 0 && forward.z == 0) return;

        forward.NormalizeXz();
        if (forward == LogicForward) return;

        if (!immediately) _angleLeft = CMath.Abs(SVector3.SignedAngle(LogicForward, forward, SVector3.up));
        _isTurning = !immediately && _angleLeft > _anglePerFrame;
        LogicForward = forward;
        EntityView.SetForward(forward, immediately);
    }

    private void UpdateRotate()
    {
        if (!_isTurning) return;

        if (_angleLeft == 0)
        {
            _isTurning = false;
            EntityView.SetForward(LogicForward, true);
            return;
        }

        const int Step = RotateSpeed * FrameSyncSys.LOGIC_FRAME_DELTA / 1000;
        _anglePerFrame = _angleLeft < Step ? _angleLeft : Step;
        _angleLeft -= _anglePerFrame;
    }
}

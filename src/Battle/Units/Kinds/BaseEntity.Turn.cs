namespace Valley.Battle;

/// <summary>
/// Facing. The rules see the new direction at once; only the model turns over time, and a countdown says when it must
/// have arrived.
/// </summary>
public abstract partial class BaseEntity
{
    /// <summary>Degrees a second.</summary>
    private const int RotateSpeed = 720;

    private int _nOnFrameRotateAngle;
    private int _nRemainAngle;
    private bool _bRotating;
    private EForwardType _sForwardType;

    public SVector3 LogicForward { get; private set; }

    public void SetForward(SVector3 forward, bool immediately, EForwardType type)
    {
        if (forward.x == 0 && forward.z == 0) return;

        forward.NormalizeXz();
        if (forward == LogicForward) return;

        if (immediately)
        {
            _bRotating = false;
            _sForwardType = EForwardType.ENone;
        }
        else
        {
            _nRemainAngle = CMath.Abs(SVector3.SignedAngle(LogicForward, forward, SVector3.up));
            _bRotating = _nRemainAngle > _nOnFrameRotateAngle;
            _sForwardType = _bRotating ? type : EForwardType.ENone;
        }

        LogicForward = forward;
        EntityView.SetForward(forward, immediately);
    }

    private void UpdateRotate()
    {
        if (!_bRotating) return;

        if (_nRemainAngle == 0)
        {
            _bRotating = false;
            _sForwardType = EForwardType.ENone;
            EntityView.SetForward(LogicForward, true);
            return;
        }

        const int Step = RotateSpeed * FrameSyncSys.LOGIC_FRAME_DELTA / 1000;
        _nOnFrameRotateAngle = _nRemainAngle < Step ? _nRemainAngle : Step;
        _nRemainAngle -= _nOnFrameRotateAngle;
    }
}

namespace Valley.Battle;

/// <summary>
/// Facing. The rules see the new direction at once; only the model turns over time, and a countdown says when it must
/// have arrived.
/// </summary>
public abstract partial class BaseEntity
{
    /// <summary>Degrees a second.</summary>
    private const int RotateSpeed = 720;

    private int m_nOnFrameRotateAngle;
    private int m_nRemainAngle;
    private bool m_bRotating;
    private EForwardType m_sForwardType;

    public SVector3 LogicForward { get; private set; }

    public bool CanForward(EForwardType type) => true;

    public void SetForward(SVector3 forward, bool immediately, EForwardType type)
    {
        if (forward.x == 0 && forward.z == 0) return;

        forward.NormalizeXz();
        if (forward == LogicForward) return;

        if (immediately)
        {
            m_bRotating = false;
            m_sForwardType = EForwardType.ENone;
        }
        else
        {
            m_nRemainAngle = CMath.Abs(SVector3.SignedAngle(LogicForward, forward, SVector3.up));
            m_bRotating = m_nRemainAngle > m_nOnFrameRotateAngle;
            m_sForwardType = m_bRotating ? type : EForwardType.ENone;
        }

        LogicForward = forward;
        EntityView.SetForward(forward, immediately);
    }

    private void UpdateRotate()
    {
        if (!m_bRotating) return;

        if (m_nRemainAngle == 0)
        {
            m_bRotating = false;
            m_sForwardType = EForwardType.ENone;
            EntityView.SetForward(LogicForward, true);
            return;
        }

        const int Step = RotateSpeed * FrameSyncSys.LOGIC_FRAME_DELTA / 1000;
        m_nOnFrameRotateAngle = m_nRemainAngle < Step ? m_nRemainAngle : Step;
        m_nRemainAngle -= m_nOnFrameRotateAngle;
    }
}

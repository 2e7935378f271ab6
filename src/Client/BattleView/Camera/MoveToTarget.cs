using Valley.Engine;

namespace Valley.Client;

/// <summary>Glides to a target that may move, and tells once that it is there.</summary>
public sealed class MoveToTarget : Behaviour
{
    public delegate void OnEnd();

    private Node? m_cTargetTrans;
    private float m_fMoveTime;
    private bool m_bIsRunning;

    public event OnEnd? OnEndEvent;

    public void SetTarget(Node target, float time)
    {
        (m_cTargetTrans, m_fMoveTime) = (target, time);
        m_bIsRunning = true;
    }

    protected override void OnUpdate()
    {
        if (!m_bIsRunning || !Exists(m_cTargetTrans)) return;
        m_bIsRunning = m_fMoveTime > 0;
        Node.Position = Glide.Step(Node.Position, m_cTargetTrans.Position, ref m_fMoveTime);
        if (!m_bIsRunning) OnEndEvent?.Invoke();
    }

    /// <summary>A parked effect forgets where it was going.</summary>
    protected override void OnDisabled()
    {
        m_bIsRunning = false;
        m_cTargetTrans = null;
    }
}

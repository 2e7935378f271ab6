using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Flies a shot's model to the place that the battle named last, at the shot's speed.</summary>
public sealed class BulletObjView : Behaviour
{
    private Vector3 m_sTargetPos;
    private float m_fSpeed;

    public void Init(Vector3 sOrgPos)
    {
        Node.Position = sOrgPos;
        SetTargetPosition(sOrgPos, 0);
    }

    /// <param name="fSpeed">Metres a second.</param>
    public void SetTargetPosition(Vector3 sTargetPos, float fSpeed) => (m_sTargetPos, m_fSpeed) = (sTargetPos, fSpeed);

    public void LookAtTarget(Vector3 sTargetPos) => Node.LookAt(sTargetPos);

    protected override void OnUpdate()
    {
        if (m_fSpeed > 0) Node.Position = Angles.MoveTowards(Node.Position, m_sTargetPos, m_fSpeed * Clock.Delta);
    }

    /// <summary>Once parked it has no goal.</summary>
    protected override void OnDisabled() => m_fSpeed = 0;
}

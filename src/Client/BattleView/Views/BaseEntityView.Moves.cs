using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// The way of the model. The view keeps its own place and direction and writes the model from them; while the battle
/// catches up only the records change.
/// </summary>
public partial class BaseEntityView
{
    /// <summary>Degrees a second.</summary>
    private const float m_rotateSpeed = 720;

    /// <summary>What rounding does to a speed that is worked out from whole milliseconds.</summary>
    private const float SameSpeed = 0.1f;

    private bool m_bIsMove;
    private Vector3 m_sTargetPos, m_vPos;
    private float m_fMoveSpeed;
    private bool m_bRotating, m_bIsClockwise;
    private float m_fRemainAngle;
    private Vector3 m_sTargetForward = Vector3.UnitZ, m_vForward = Vector3.UnitZ;

    public void SetPosition(SVector3 pos)
    {
        m_vPos = m_sTargetPos = pos.ToViewVector(ToMetres);
        SetTransformPos(m_vPos);
    }

    public void SetForward(SVector3 forward, bool immediately)
    {
        Vector3 direction = forward.ToViewVector(ToMetres);
        if (immediately)
        {
            m_bRotating = false;
            m_vForward = direction;
            SetTransformForward(direction);
            return;
        }
        m_sTargetForward = direction;
        float angle = Angles.SignedBetween(m_vForward, direction, Vector3.UnitY);
        m_bIsClockwise = angle > 0;
        m_fRemainAngle = MathF.Abs(angle);
        m_bRotating = true;
    }

    public void BeginMove(bool isNormalMove, int speed)
    {
        m_bIsMove = true;
        if (isNormalMove) m_fMoveSpeed = speed * ToMetres;
    }

    public void SetTargetPosition(SVector3 target, int time)
    {
        m_sTargetPos = target.ToViewVector(ToMetres) with { Y = m_vPos.Y };
        if (time == 0)
        {
            SetTransformPos(target.ToViewVector(ToMetres));
            return;
        }
        // A unit that is slowed on its way tells only the new time.
        float speed = (target - m_cEntity.LogicPos).magnitudeXz / (float)time;
        if (MathF.Abs(speed - m_fMoveSpeed) > m_fMoveSpeed * SameSpeed) m_fMoveSpeed = speed;
    }

    /// <summary>After a normal move the model stays where its own steps brought it.</summary>
    public void EndMove(bool isNormalMove, SVector3 endPos)
    {
        m_bIsMove = false;
        if (isNormalMove) m_sTargetPos = endPos.ToViewVector(ToMetres);
        else SetPosition(endPos);
    }

    private void UpdateMove()
    {
        if (!m_bIsMove) return;
        Vector3 way = m_sTargetPos - m_vPos;
        if (CMath.IsZero(way.X) && CMath.IsZero(way.Z)) return;
        way.Y = 0;
        float step = m_fMoveSpeed * Clock.Delta, distance = way.Length();
        if (step >= distance) m_vPos = m_sTargetPos;
        else m_vPos += way / distance * step;
        SetTransformPos(m_vPos);
    }

    private void UpdateRotate()
    {
        if (!m_bRotating) return;
        if (CMath.IsZero(m_fRemainAngle))
        {
            m_bRotating = false;
            m_vForward = m_sTargetForward;
        }
        else
        {
            float angle = MathF.Min(m_rotateSpeed * Clock.Delta, m_fRemainAngle);
            m_fRemainAngle -= angle;
            Vector3 axis = m_bIsClockwise ? Vector3.UnitY : -Vector3.UnitY;
            m_vForward = Vector3.Transform(m_vForward, Quaternion.CreateFromAxisAngle(axis, angle * Angles.ToRadians));
        }
        SetTransformForward(m_vForward);
    }

    private void SetTransformPos(Vector3 pos)
    {
        if (!MobaGameSys.instance.IsChaseFrame) m_cTransform?.Position = pos;
    }

    private void SetTransformForward(Vector3 forward)
    {
        if (!MobaGameSys.instance.IsChaseFrame) m_cTransform?.Forward = forward;
    }
}

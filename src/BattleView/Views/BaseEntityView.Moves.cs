using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// The way of the model. The view keeps its own place and direction and writes the model from them; while the battle
/// catches up only the records change.
/// </summary>
public partial class BaseEntityView
{
    /// <summary>Degrees a second.</summary>
    private const float RotateSpeed = 720;

    /// <summary>What rounding does to a speed that is worked out from whole milliseconds.</summary>
    private const float SameSpeed = 0.1f;

    private bool _bIsMove;
    private Vector3 _sTargetPos, _vPos;
    private float _fMoveSpeed;
    private bool _bRotating, _bIsClockwise;
    private float _fRemainAngle;
    private Vector3 _sTargetForward = Vector3.UnitZ, _vForward = Vector3.UnitZ;

    public void SetPosition(SVector3 pos)
    {
        _vPos = _sTargetPos = pos.ToViewVector(ToMetres);
        SetTransformPos(_vPos);
    }

    public void SetForward(SVector3 forward, bool immediately)
    {
        Vector3 direction = forward.ToViewVector(ToMetres);
        if (immediately)
        {
            _bRotating = false;
            _vForward = direction;
            SetTransformForward(direction);
            return;
        }
        _sTargetForward = direction;
        float angle = Angles.SignedBetween(_vForward, direction, Vector3.UnitY);
        _bIsClockwise = angle > 0;
        _fRemainAngle = MathF.Abs(angle);
        _bRotating = true;
    }

    public void BeginMove(bool isNormalMove, int speed)
    {
        _bIsMove = true;
        if (isNormalMove) _fMoveSpeed = speed * ToMetres;
    }

    public void SetTargetPosition(SVector3 target, int time)
    {
        _sTargetPos = target.ToViewVector(ToMetres) with { Y = _vPos.Y };
        if (time == 0)
        {
            SetTransformPos(target.ToViewVector(ToMetres));
            return;
        }
        // A unit that is slowed on its way tells only the new time.
        float speed = (target - m_cEntity.LogicPos).magnitudeXz / (float)time;
        if (MathF.Abs(speed - _fMoveSpeed) > _fMoveSpeed * SameSpeed) _fMoveSpeed = speed;
    }

    /// <summary>After a normal move the model stays where its own steps brought it.</summary>
    public void EndMove(bool isNormalMove, SVector3 endPos)
    {
        _bIsMove = false;
        if (isNormalMove) _sTargetPos = endPos.ToViewVector(ToMetres);
        else SetPosition(endPos);
    }

    private void UpdateMove()
    {
        if (!_bIsMove) return;
        Vector3 way = _sTargetPos - _vPos;
        if (CMath.IsZero(way.X) && CMath.IsZero(way.Z)) return;
        way.Y = 0;
        float step = _fMoveSpeed * Clock.Delta, distance = way.Length();
        if (step >= distance) _vPos = _sTargetPos;
        else _vPos += way / distance * step;
        SetTransformPos(_vPos);
    }

    private void UpdateRotate()
    {
        if (!_bRotating) return;
        if (CMath.IsZero(_fRemainAngle))
        {
            _bRotating = false;
            _vForward = _sTargetForward;
        }
        else
        {
            float angle = MathF.Min(RotateSpeed * Clock.Delta, _fRemainAngle);
            _fRemainAngle -= angle;
            Vector3 axis = _bIsClockwise ? Vector3.UnitY : -Vector3.UnitY;
            _vForward = Vector3.Transform(_vForward, Quaternion.CreateFromAxisAngle(axis, angle * Angles.ToRadians));
        }
        SetTransformForward(_vForward);
    }

    private void SetTransformPos(Vector3 pos)
    {
        if (!MobaGameSys.instance.IsChaseFrame) _cTransform?.Position = pos;
    }

    private void SetTransformForward(Vector3 forward)
    {
        if (!MobaGameSys.instance.IsChaseFrame) _cTransform?.Forward = forward;
    }
}

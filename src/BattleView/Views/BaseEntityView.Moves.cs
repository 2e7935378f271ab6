using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using static Valley.BattleView.ViewVectors;

namespace Valley.BattleView;

/// <summary>
/// The way of the model. The view keeps its own place and direction and writes the model from them; while the battle
/// catches up only the records change.
/// </summary>
public partial class BaseEntityView
{
    /// <summary>What rounding does to a speed that is worked out from whole milliseconds.</summary>
    private const float SameSpeed = 0.1f;

    private bool _isMoving;
    private Vector3 _targetPlace, _place;
    private float _moveSpeed;
    private bool _isTurning, _isClockwise;
    private float _angleLeft;
    private Vector3 _targetForward = Vector3.UnitZ, _forward = Vector3.UnitZ;

    /// <summary>Where the battle has the unit.</summary>
    internal Vector3 Place => _place;

    /// <summary>How far beside its place the model stands.</summary>
    protected Vector3 Aside
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            SetTransformPos(_place);
        }
    }

    public void SetPosition(SVector3 pos)
    {
        _place = _targetPlace = pos.InMetres;
        SetTransformPos(_place);
    }

    public virtual void SetForward(SVector3 forward, bool immediately)
    {
        Vector3 direction = forward.InMetres;
        if (immediately)
        {
            _isTurning = false;
            _forward = direction;
            SetTransformForward(direction);
            return;
        }
        _targetForward = direction;
        float angle = Angles.SignedBetween(_forward, direction, Vector3.UnitY);
        _isClockwise = angle > 0;
        _angleLeft = MathF.Abs(angle);
        _isTurning = true;
    }

    public void BeginMove(bool isNormalMove, int speed)
    {
        _isMoving = true;
        if (isNormalMove) _moveSpeed = speed * Thousandth;
    }

    public void SetTargetPosition(SVector3 target, int time)
    {
        _targetPlace = target.InMetres with { Y = _place.Y };
        if (time == 0)
        {
            SetTransformPos(target.InMetres);
            return;
        }
        // A unit that is slowed on its way tells only the new time.
        float speed = (target - m_cEntity.LogicPos).magnitudeXz / (float)time;
        if (MathF.Abs(speed - _moveSpeed) > _moveSpeed * SameSpeed) _moveSpeed = speed;
    }

    /// <summary>After a normal move the model stays where its own steps brought it.</summary>
    public void EndMove(bool isNormalMove, SVector3 endPos)
    {
        _isMoving = false;
        if (isNormalMove) _targetPlace = endPos.InMetres;
        else SetPosition(endPos);
    }

    private void UpdateMove()
    {
        if (!_isMoving) return;
        Vector3 way = _targetPlace - _place;
        if (CMath.IsZero(way.X) && CMath.IsZero(way.Z)) return;
        way.Y = 0;
        float step = _moveSpeed * Clock.Delta, distance = way.Length();
        if (step >= distance) _place = _targetPlace;
        else _place += way / distance * step;
        SetTransformPos(_place);
    }

    private void UpdateRotate()
    {
        if (!_isTurning) return;
        if (CMath.IsZero(_angleLeft))
        {
            _isTurning = false;
            _forward = _targetForward;
        }
        else
        {
            float angle = MathF.Min(BaseEntity.RotateSpeed * Clock.Delta, _angleLeft);
            _angleLeft -= angle;
            Vector3 axis = _isClockwise ? Vector3.UnitY : -Vector3.UnitY;
            _forward = Vector3.Transform(_forward, Quaternion.CreateFromAxisAngle(axis, angle * Angles.ToRadians));
        }
        SetTransformForward(_forward);
    }

    private void SetTransformPos(Vector3 pos)
    {
        if (!MobaGameSys.instance.IsChaseFrame) _transform?.Position = pos + Aside;
    }

    private void SetTransformForward(Vector3 forward)
    {
        if (!MobaGameSys.instance.IsChaseFrame) _transform?.Forward = forward;
    }
}

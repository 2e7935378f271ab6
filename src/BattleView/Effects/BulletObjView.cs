using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Flies a shot's model to the place that the battle named last, at the shot's speed.</summary>
public sealed class BulletObjView : Behaviour
{
    private Vector3 _targetPlace;
    private float _speed;

    public void Init(Vector3 sOrgPos)
    {
        Node.Position = sOrgPos;
        SetTargetPosition(sOrgPos, 0);
    }

    /// <param name="fSpeed">Metres a second.</param>
    public void SetTargetPosition(Vector3 sTargetPos, float fSpeed) => (_targetPlace, _speed) = (sTargetPos, fSpeed);

    public void LookAtTarget(Vector3 sTargetPos) => Node.LookAt(sTargetPos);

    protected override void OnUpdate()
    {
        if (_speed > 0) Node.Position = Angles.MoveTowards(Node.Position, _targetPlace, _speed * Clock.Delta);
    }

    /// <summary>Once parked it has no goal.</summary>
    protected override void OnDisabled() => _speed = 0;
}

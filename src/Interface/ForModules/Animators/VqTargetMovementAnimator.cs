using System.Numerics;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Moves its target from wherever it is to a place; the curve may lead beyond it.</summary>
public sealed class VqTargetMovementAnimator() : VqAnimator(1)
{
    private Vector3 _initPosition;

    public Vector3 targetPosition { get; set; }
    public float time { get; set; }

    public override void CopyTo(VqAnimator other)
    {
        base.CopyTo(other);
        if (other is VqTargetMovementAnimator it) (it.targetPosition, it.time) = (targetPosition, time);
    }

    protected override void OnPlay()
    {
        _initPosition = Target.LocalPosition;
        Log.Info($"initPosition : {_initPosition}, Name : {Target.Name}");
    }

    protected override void Interpolate(float[] args) =>
        Target.LocalPosition = _initPosition + (targetPosition - _initPosition) * args[0];
}

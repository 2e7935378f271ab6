/*
 * Blends three angles as plain numbers, one curve for each axis, so that going from 0 to 720 makes
 * two full turns instead of none.
 */
using System.Numerics;
using Valley.Interface.Util;

namespace Valley.Interface;

/// <summary>Turns its target in the world, in degrees: more than a full turn is possible.</summary>
public sealed partial class VqEulerRotationAnimator() : VqAnimator(3)
{
    public Vector3 InitialRotation_Angle { get; set; }
    public Vector3 TargetRotation_Angle { get; set; }
    public Vector3 StaticRotation_Angle { get; set; }

    public override void ResetToStaticState() => Target.Euler = StaticRotation_Angle;

    public override void CopyTo(VqAnimator other)
    {
        base.CopyTo(other);
        // An animator of another kind gets no angles, only what the base has handed over.
        if (other is not VqEulerRotationAnimator it) return;
        it.InitialRotation_Angle = InitialRotation_Angle;
        it.TargetRotation_Angle = TargetRotation_Angle;
        it.StaticRotation_Angle = StaticRotation_Angle;
    }

    protected override void Interpolate(float[] args) =>
        Target.Euler = Vector3X.Lerp(InitialRotation_Angle, TargetRotation_Angle, args);
}

/*
 * Blends the local scale between two vectors, one curve for each axis.
 */
using System.Numerics;
using Valley.Interface.Util;

namespace Valley.Interface;

/// <summary>Makes its target larger or smaller.</summary>
public sealed partial class VqScalingAnimator() : VqAnimator(3)
{
    /// <summary>
    /// Set to one because a Vector3 is zero by default, which would shrink the target of an
    /// animator without settings to nothing.
    /// </summary>
    public Vector3 InitialScale { get; set; } = Vector3.One;
    public Vector3 TargetScale { get; set; } = Vector3.One;
    public Vector3 StaticScale { get; set; } = Vector3.One;

    public override void ResetToStaticState() => Target.LocalScale = StaticScale;

    public override void CopyTo(VqAnimator other)
    {
        base.CopyTo(other);
        if (other is VqScalingAnimator it) (it.InitialScale, it.TargetScale) = (InitialScale, TargetScale);
    }

    protected override void Interpolate(float[] args) => Target.LocalScale = Vector3X.Lerp(InitialScale, TargetScale, args);
}

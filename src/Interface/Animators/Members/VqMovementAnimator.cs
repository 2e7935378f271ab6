/*
 * Blends a position over three curves, one for each axis, and puts the target there; playing and
 * the reset to StaticPosition share Place, so both follow the same two flags.
 */
using System.Numerics;
using Valley.Interface.Util;

namespace Valley.Interface;

/// <summary>Moves its target in the space of its parent or of the world.</summary>
public sealed partial class VqMovementAnimator() : VqAnimator(3)
{
    public Vector3 InitialPosition { get; set; }
    public Vector3 TargetPosition { get; set; }
    public Vector3 StaticPosition { get; set; }
    public bool UseWorldSpacePosition { get; set; }
    public bool IncludeZ { get; set; } = true;

    public override void ResetToStaticState() => Place(StaticPosition);

    public override void CopyTo(VqAnimator other)
    {
        base.CopyTo(other);
        if (other is not VqMovementAnimator it) return;
        (it.InitialPosition, it.TargetPosition, it.StaticPosition) = (InitialPosition, TargetPosition, StaticPosition);
        (it.UseWorldSpacePosition, it.IncludeZ) = (UseWorldSpacePosition, IncludeZ);
    }

    protected override void Interpolate(float[] args) => Place(Vector3X.Lerp(InitialPosition, TargetPosition, args));

    private void Place(Vector3 position)
    {
        // Read at every step, so switching the flag during a play makes the same numbers count in
        // the other space from the next step on.
        if (UseWorldSpacePosition) Target.SetPosition(position, IncludeZ);
        else Target.SetLocalPosition(position, IncludeZ);
    }
}

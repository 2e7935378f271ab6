/*
 * Lets code start four kinds of animator with ends given at the call. Each Animate asks Play first
 * and stores the ends only when it returns true; RotateTo, MoveTo and ScaleTo read the present
 * state of the target as the start and hand it to Animate.
 */
using System.Numerics;

namespace Valley.Interface;

public sealed partial class VqEulerRotationAnimator
{
    public void Animate(Vector3 initial, Vector3 target)
    {
        if (Play()) (InitialRotation_Angle, TargetRotation_Angle) = (initial, target);
    }

    public void RotateTo(Vector3 target) => Animate(Target.Euler, target);
}

public sealed partial class VqMovementAnchoredAnimator
{
    public void Animate(Vector2 initial, Vector2 target)
    {
        if (Play()) (InitialPosition, TargetPosition) = (initial, target);
    }

    public void MoveTo(Vector2 target)
    {
        Vector3 now = UseWorldSpacePosition ? Target.Position : Target.LocalPosition;
        // Stored before Play is asked, so this start stays even when Play returns false. The Z of
        // the position is dropped.
        InitialPosition = new Vector2(now.X, now.Y);
        Animate(InitialPosition, target);
    }
}

public sealed partial class VqMovementAnimator
{
    public void Animate(Vector3 initial, Vector3 target)
    {
        if (Play()) (InitialPosition, TargetPosition) = (initial, target);
    }

    /// <summary>From where it is now.</summary>
    public void MoveTo(Vector3 target)
    {
        // As with the anchored animator, the start is already in place while Play runs.
        InitialPosition = UseWorldSpacePosition ? Target.Position : Target.LocalPosition;
        Animate(InitialPosition, target);
    }
}

public sealed partial class VqScalingAnimator
{
    public void Animate(Vector3 initial, Vector3 target)
    {
        if (Play()) (InitialScale, TargetScale) = (initial, target);
    }

    /// <summary>From its size of now.</summary>
    public void ScaleTo(Vector3 target) => Animate(Target.LocalScale, target);
}

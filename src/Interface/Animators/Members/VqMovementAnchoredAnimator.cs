/*
 * Blends a position with one curve for x and one for y and writes it to the target's rectangle
 * through Place, which playing and the reset to StaticPosition share.
 */
using System.Numerics;
using Valley.Interface.Util;

namespace Valley.Interface;

/// <summary>Moves the rectangle of its target against its anchors.</summary>
public sealed partial class VqMovementAnchoredAnimator() : VqAnimator(2)
{
    public Vector2 InitialPosition { get; set; }
    public Vector2 TargetPosition { get; set; }
    public Vector2 StaticPosition { get; set; }

    /// <summary>Where <see cref="MoveTo"/> reads the beginning.</summary>
    public bool UseWorldSpacePosition { get; set; }
    public bool IncludeZ { get; set; } = true;

    public override void ResetToStaticState() => Place(StaticPosition);

    public override void CopyTo(VqAnimator other)
    {
        // The base compares the curve counts first, so an animator with three curves gets neither
        // target nor timing from it.
        base.CopyTo(other);
        if (other is not VqMovementAnchoredAnimator it) return;
        (it.InitialPosition, it.TargetPosition, it.StaticPosition) = (InitialPosition, TargetPosition, StaticPosition);
        (it.UseWorldSpacePosition, it.IncludeZ) = (UseWorldSpacePosition, IncludeZ);
    }

    protected override void Interpolate(float[] args) => Place(Vector2X.Lerp(InitialPosition, TargetPosition, args));

    private void Place(Vector2 position)
    {
        // A target without a rectangle stays where it is, without an error.
        if (Target.Rect is { } rect) rect.AnchoredPosition = position;
    }
}

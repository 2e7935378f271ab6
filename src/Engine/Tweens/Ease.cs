/*
 * Maps the linear share of a tween's loop to an eased one, with 0 staying 0 and 1 staying 1.
 */
namespace Valley.Engine;

public enum Ease { OutQuad, Linear, InQuad, InOutQuad, OutCubic, OutBack }

public enum LoopKind { Restart, ThereAndBack }

internal static class Eases
{
    /// <summary>
    /// Makes OutBack rise to about 1.1 before it settles at 1.
    /// </summary>
    private const float Overshoot = 1.70158f;

    public static float Apply(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InQuad => t * t,
        Ease.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.OutCubic => 1 - (1 - t) * (1 - t) * (1 - t),
        Ease.OutBack => 1 + (Overshoot + 1) * (t - 1) * (t - 1) * (t - 1) + Overshoot * (t - 1) * (t - 1),
        _ => 1 - (1 - t) * (1 - t),
    };
}

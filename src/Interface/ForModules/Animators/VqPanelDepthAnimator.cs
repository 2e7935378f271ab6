using Valley.Engine;

namespace Valley.Interface;

/// <summary>Moves a canvas towards its camera or away from it, in whole units.</summary>
public sealed class VqPanelDepthAnimator() : VqAnimator(1)
{
    public float InitDepth { get; set; } = 1;
    public float TargetDepth { get; set; } = 1;
    public float StaticDepth { get; set; } = 1;

    public override void ResetToStaticState()
    {
        if (Target.Get<Canvas>() is { } canvas) canvas.PlaneDistance = MathF.Round(StaticDepth);
    }

    protected override void Interpolate(float[] args) =>
        Target.GetOrAdd<Canvas>().PlaneDistance = MathF.Round(InitDepth + (TargetDepth - InitDepth) * args[0]);
}

namespace Valley.Interface;

/// <summary>Shows its target while the value is 1 or more.</summary>
public sealed class VqEnableAnimator() : VqAnimator(1)
{
    public float initEnable { get; set; }
    public float targetEnable { get; set; }

    protected override void Interpolate(float[] args) =>
        Target.Active = initEnable + (targetEnable - initEnable) * Math.Clamp(args[0], 0, 1) >= 1;
}

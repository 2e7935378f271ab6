/*
 * Fades by the alpha of a CanvasGroup on the target, which FetchGroup finds or adds and keeps for
 * later calls. Interpolate first lets OnStartPlay do its work, then blends towards TargetAlpha.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Fades its target with all below it.</summary>
public sealed class VqUGUIAlphaAnimator() : VqAnimator(1)
{
    private CanvasGroup? _canvasGroup;
    private bool _hasStarted;

    public float InitAlpha { get; set; } = 1;
    public float TargetAlpha { get; set; } = 1;
    public float StaticAlpha { get; set; } = 1;

    /// <summary>Switched off, each moment goes on from the alpha of the one before.</summary>
    public bool UseInitAlpha { get; set; } = true;

    public void Animate(float initial, float target)
    {
        if (Play()) (InitAlpha, TargetAlpha) = (initial, target);
    }

    public override void ResetToStaticState()
    {
        // Before the first FetchGroup there is no group, and nothing is reset.
        if (_canvasGroup is not null) _canvasGroup.Alpha = StaticAlpha;
    }

    public override void CopyTo(VqAnimator other)
    {
        base.CopyTo(other);
        if (other is VqUGUIAlphaAnimator it) (it.InitAlpha, it.TargetAlpha) = (InitAlpha, TargetAlpha);
    }

    protected override void OnPlay()
    {
        FetchGroup();
        OnStartPlay();
    }

    protected override void OnStartPlay()
    {
        if (_hasStarted) return;
        // Interpolate does not read InitAlpha in this mode, so it has to be written into the group
        // once as the first value.
        if (!UseInitAlpha) FetchGroup().Alpha = InitAlpha;
        _hasStarted = true;
    }

    protected override void Interpolate(float[] args)
    {
        OnStartPlay();
        CanvasGroup group = FetchGroup();
        // From the present alpha the steps add up: with a target of 0 and a value of 0.5 twice, 1
        // becomes 0.5 and then 0.25.
        float start = UseInitAlpha ? InitAlpha : group.Alpha;
        group.Alpha = start + args[0] * (TargetAlpha - start);
    }

    private CanvasGroup FetchGroup()
    {
        // Fetched anew when the group is gone or the target has become another node.
        if (!Exists(_canvasGroup) || _canvasGroup.Node != Target) _canvasGroup = Target.GetOrAdd<CanvasGroup>();
        _canvasGroup.Enabled = true;
        return _canvasGroup;
    }
}

/*
 * Runs an animator and a looping skeleton jump only around the visible time of the window: both
 * start before the base shows it, and the animator stops after the base has hidden it.
 * NetManager.NetStateChange calls Show and Hide.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>Lies over everything while the link to the gateway is lost.</summary>
[UIWidget(WidgetEnum.NetworkStatusBad, "WidgetWindows/UIWidget_NetworkStatusBad/UIWidget_NetworkStatusBad")]
public sealed class UIWidget_NetworkStatusBad(string path) : WidgetWindow(path)
{
    [TransformPath("Anim")] private readonly VqAnimatorTotalCommander _animator = null!;
    [TransformPath("Anim/figure")] private readonly Node _figure = null!;

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        _animator.PlayAll();
        VqTools.PlaySkeletonAnimation(VqTools.ShowSkeletonAnimation(_figure, "Sprout", isShow: true), "jump", isLoop: true);
        base.Show(data, ok, cancel);
    }

    public override void Hide()
    {
        base.Hide();
        _animator.StopAll();
    }
}

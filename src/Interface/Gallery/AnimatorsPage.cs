/*
 * Shows a group of animators that one commander plays. Three buttons start the group, each in its
 * own loop mode, and two more stop or reset it; opening the page plays it once. Play is the common
 * way in, and _state tells whether the group is running or has ended.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>The family of curve animators, played together.</summary>
[GalleryPage(70, "Animators", "Samples/Gallery/Animators")]
public sealed class AnimatorsPage(Node transform) : GalleryPage(transform)
{
    [TransformPath("")] private readonly VqAnimatorTotalCommander _group = null!;
    [TransformPath("play")] private readonly IButton _play = null!;
    [TransformPath("loop")] private readonly IButton _loop = null!;
    [TransformPath("pingpong")] private readonly IButton _reverseButton = null!;
    [TransformPath("stop")] private readonly IButton _stop = null!;
    [TransformPath("rest")] private readonly IButton _rest = null!;
    [TransformPath("state")] private readonly Text _state = null!;

    public override void Init()
    {
        base.Init();
        _play.onClick.AddListener(() => Play(ELoopMode.ONCE));
        _loop.onClick.AddListener(() => Play(ELoopMode.LOOP));
        _reverseButton.onClick.AddListener(() => Play(ELoopMode.PINGPONG));
        _stop.onClick.AddListener(_group.StopAll);
        _rest.onClick.AddListener(_group.ResetStaticAll);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        Play(ELoopMode.ONCE);
    }

    private void Play(ELoopMode mode)
    {
        // The mode goes to each animator, inactive ones included, before the group starts, so that
        // the new run finds it set.
        foreach (VqAnimator animator in Transform.GetAll<VqAnimator>(includeInactive: true)) animator.LoopMode = mode;
        // Written before PlayAll, because a callback that came at once would otherwise have its
        // text overwritten.
        _state.text = "播放中";
        _group.PlayAll(() => _state.text = "结束");
    }
}

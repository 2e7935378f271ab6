/*
 * Plays all curve animators of the page as one group, in a loop mode chosen by button. The buttons
 * for once, loop and ping-pong go through Play, while stop and rest call the group directly and
 * leave the state text as it is. Opening the page plays everything once.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>The family of curve animators, played together.</summary>
[GalleryPage(70, "Animators", "Samples/Gallery/Animators")]
public sealed class AnimatorsPage(Node transform) : GalleryPage(transform)
{
    [TransformPath("")] private readonly VqAnimatorTotalCommander group = null!;
    [TransformPath("play")] private readonly IButton play = null!;
    [TransformPath("loop")] private readonly IButton loop = null!;
    [TransformPath("pingpong")] private readonly IButton pingpong = null!;
    [TransformPath("stop")] private readonly IButton stop = null!;
    [TransformPath("rest")] private readonly IButton rest = null!;
    [TransformPath("state")] private readonly Text state = null!;

    public override void Init()
    {
        base.Init();
        play.onClick.AddListener(() => Play(ELoopMode.ONCE));
        loop.onClick.AddListener(() => Play(ELoopMode.LOOP));
        pingpong.onClick.AddListener(() => Play(ELoopMode.PINGPONG));
        stop.onClick.AddListener(group.StopAll);
        rest.onClick.AddListener(group.ResetStaticAll);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        Play(ELoopMode.ONCE);
    }

    private void Play(ELoopMode mode)
    {
        // The mode is set before the group starts, on inactive animators too, so that those the
        // group may switch on don't keep an earlier mode.
        foreach (VqAnimator animator in Transform.GetAll<VqAnimator>(includeInactive: true)) animator.LoopMode = mode;
        state.text = "播放中";
        group.PlayAll(() => state.text = "结束");
    }
}

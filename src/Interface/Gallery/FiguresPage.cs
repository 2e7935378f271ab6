/*
 * Shows one skeleton figure on the stage and lets two buttons switch its looping animation, with
 * idle playing from the start.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Figures that move.</summary>
[GalleryPage(75, "Figures", "Samples/Gallery/Figures")]
public sealed class FiguresPage(Node transform) : GalleryPage(transform)
{
    [TransformPath("stage")] private readonly Node _stage = null!;

    public override void Init()
    {
        base.Init();
        Transform.Need<IButton>("idle").onClick.AddListener(() => Play("idle"));
        Transform.Need<IButton>("jump").onClick.AddListener(() => Play("jump"));
        Play("idle");
    }

    /// <summary>
    /// The figure is shown again at every press, and the animation is played on whatever that call
    /// returns.
    /// </summary>
    private void Play(string name) =>
        VqTools.PlaySkeletonAnimation(VqTools.ShowSkeletonAnimation(_stage, "Sprout", isShow: true), name, isLoop: true);
}

using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// A figure of several pictures that move against each other. Its template holds the pictures and, below "Animations", a
/// node for each thing that it can do, with the animators that do it.
/// </summary>
public sealed class SkeletonGraphic : InterfaceBehaviour
{
    private VqAnimatorTotalCommander? _running;

    /// <summary>In place of what it does now; a name that it doesn't know changes nothing. A loop goes there and back.</summary>
    public void SetAnimation(string name, bool isLoop)
    {
        if (Node.Find<VqAnimatorTotalCommander>($"Animations/{name}") is not { } next) return;
        _running?.ResetAll();
        _running = next;
        foreach (VqAnimator animator in next.Node.GetAll<VqAnimator>())
            animator.LoopMode = isLoop ? ELoopMode.PINGPONG : ELoopMode.ONCE;
        next.PlayAll();
    }
}

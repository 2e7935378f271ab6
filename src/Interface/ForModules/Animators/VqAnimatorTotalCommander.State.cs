/*
 * Adds curve copying to the animator, and lets the commander ask or finish its animators together.
 */
using Valley.Engine;

namespace Valley.Interface;

public abstract partial class VqAnimator
{
    /// <summary>All other curves become copies of this one.</summary>
    public virtual void DupCurve(int index)
    {
        for (int i = 0; i < curves.Length; i++)
            if (i != index) curves[i].Curve = new Curve(curves[index].Curve.Keys);
    }
}

public sealed partial class VqAnimatorTotalCommander
{
    public bool IsPlaying => Animators.Exists(animator => animator.IsPlaying());

    /// <summary>
    /// The longest animator decides; with no animators DefaultIfEmpty makes this 0, where Max alone
    /// would throw.
    /// </summary>
    public float GetAnimationLength() => Animators.Select(GetAnimationLength).DefaultIfEmpty().Max();

    public void FinishAll() => ForAll(animator => animator.Finish());
}

using Valley.Engine;
using Valley.Foundation;
using Valley.Interface.Util;

namespace Valley.Interface;

/// <summary>Plays all animators on and below its node as one animation, which ends with the longest of them.</summary>
public sealed partial class VqAnimatorTotalCommander : Behaviour
{
    private readonly List<VqAnimator> _animators = [];
    private VqAnimator? _critical;
    private Action? _playFinishedCallback;

    /// <summary>Delay, pass and, in a loop, the wait before the next one.</summary>
    public static float GetAnimationLength(VqAnimator animator) =>
        animator.AnimationDelay + animator.AnimationLength + (animator.LoopMode == ELoopMode.ONCE ? 0 : animator.LoopInterval);

    /// <summary>Calls back when the longest animation leaves its first pass.</summary>
    public void PlayAll(Action? callback = null)
    {
        WatchCritical(null);
        VqAnimator? longest = null;
        foreach (VqAnimator animator in Animators.ToArray())
        {
            animator.OnStateChanged = null;
            animator.ResetToInitialState();
            animator.Play();
            if (longest is null || GetAnimationLength(animator) > GetAnimationLength(longest)) longest = animator;
        }
        if (longest is null)
        {
            Log.Error($"Cannot find criticle VqAnimator: {Node.Name}");
            return;
        }
        WatchCritical(longest);
        _playFinishedCallback = callback;
    }

    public void StopAll() => ForAll(animator => animator.Stop());

    public void ResetAll() => ForAll(animator => animator.ResetToInitialState());

    public void ResetStaticAll() => ForAll(animator => animator.ResetToStaticState());

    protected override void OnDisabled() => WatchCritical(null);

    protected override void OnDestroyed() => _playFinishedCallback = null;

    /// <summary>Inactive ones too.</summary>
    private List<VqAnimator> Animators
    {
        get
        {
            _animators.Clear();
            Node.Collect(_animators, includeInactive: true);
            return _animators;
        }
    }

    /// <summary>What an animator calls back may ask for the animators again.</summary>
    private void ForAll(Action<VqAnimator> action) => Array.ForEach(Animators.ToArray(), action);

    private void WatchCritical(VqAnimator? animator)
    {
        if (_critical == animator) return;
        if (_critical is not null) _critical.OnStateChanged = null;
        _critical = animator;
        if (animator is not null) animator.OnStateChanged = OnCriticalChanged;
    }

    private void OnCriticalChanged(VqAnimator animator, EState old, EState now)
    {
        if (old != EState.PLAY) return;
        WatchCritical(null);
        Action? callback = _playFinishedCallback;
        _playFinishedCallback = null;
        callback.InvokeSafely();
    }
}

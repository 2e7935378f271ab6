/*
 * Repeats a clip by a small state machine that OnUpdate drives. OnPlay enters Delay; after the
 * delay the clip starts, once it no longer plays Interval begins, and after the interval it
 * returns to Delay, until OnStop sets Stop. Apart from that cycle, Interpolate hands the first
 * curve value to the clip as its speed.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Plays a clip again and again, with a wait before and after it, at the speed that the curve gives.</summary>
public sealed class VqAnimAnimator() : VqAnimator(1)
{
    private enum ClipState { Delay, Playing, Interval, Stop }

    /// <summary>
    /// Seconds spent in the present state.
    /// </summary>
    private float _animInterop;
    private ClipState _animState = ClipState.Stop;

    public string animationName { get; set; } = "";
    public ClipPlayer? targetAnimation { get; set; }
    public float animation_delayTime { get; set; }
    public float animation_intervalTime { get; set; }

    public override void ResetToStaticState() => targetAnimation?.Stop();

    public override void CopyTo(VqAnimator other)
    {
        base.CopyTo(other);
        if (other is not VqAnimAnimator it) return;
        (it.animationName, it.targetAnimation) = (animationName, targetAnimation);
        (it.animation_delayTime, it.animation_intervalTime) = (animation_delayTime, animation_intervalTime);
    }

    protected override void OnPlay() => Enter(ClipState.Delay);

    protected override void OnStop()
    {
        Get<ClipPlayer>()?.Stop();
        _animState = ClipState.Stop;
    }

    protected override void Interpolate(float[] args)
    {
        // A name that the player does not have is passed over.
        if (targetAnimation?.Has(animationName) == true) targetAnimation.SetSpeed(animationName, args[0]);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        _animInterop += Clock.Delta;
        switch (_animState)
        {
            // The time must exceed the delay: with 0.5 and updates of 0.2 seconds the clip starts
            // at the third, at 0.6.
            case ClipState.Delay when _animInterop > animation_delayTime:
                Enter(ClipState.Playing);
                StartClip();
                break;
            // A missing player counts as a clip that has ended, so the cycle goes on without one.
            case ClipState.Playing when targetAnimation is not { IsPlaying: true }:
                Enter(ClipState.Interval);
                break;
            case ClipState.Interval when _animInterop > animation_intervalTime:
                Enter(ClipState.Delay);
                break;
        }
    }

    /// <summary>
    /// The state and its time change together, or the new state would begin with the old one's
    /// seconds. Time beyond a limit is dropped, not carried over.
    /// </summary>
    private void Enter(ClipState state) => (_animState, _animInterop) = (state, 0);

    private void StartClip()
    {
        // Leaves a player alone that is already playing, and also stops here when there is none.
        if (targetAnimation is not { IsPlaying: false }) return;
        Log.Info("Play Animation!!!!");
        targetAnimation.Play(animationName);
    }
}

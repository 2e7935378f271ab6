/*
 * Advances the animator by one frame according to its state. The field _share is the part of the
 * current phase that has gone by: Wait counts it up through delay and interval, GoOn through the
 * pass, and GoBack counts it down again. A pass ends in Turn or Finish, and setting State tells
 * the listener.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>The way through delay, passes and intervals. What runs over the end of one is dropped, except where a pass turns back.</summary>
public abstract partial class VqAnimator
{
    protected override void OnStart()
    {
        if (AutoPlay) Play();
    }

    /// <summary>One step. Members that do more in every frame do it after this.</summary>
    protected override void OnUpdate()
    {
        if (!IsPlaying() || MathF.Abs(AnimationLength) < Nothing) return;
        // With maxDeltaTime at 0.1 and a time scale of 1, a frame of 2 seconds counts as 0.1.
        float seconds = Math.Min(Clock.Delta, maxDeltaTime * Clock.TimeScale);
        if (seconds <= 0) return;
        switch (State)
        {
            case EState.DELAY:
                Wait(seconds, AnimationDelay);
                break;
            case EState.PLAY:
                GoOn(_share + seconds / AnimationLength);
                break;
            case EState.PINGPONG:
                GoBack(_share - seconds / AnimationLength);
                break;
            case EState.INTERVAL:
                Wait(seconds, LoopInterval);
                break;
        }
    }

    protected override void OnDestroyed()
    {
        OnStateChanged = null;
        DisposableOnFinish = null;
    }

    private void Wait(float seconds, float length)
    {
        _share += seconds / length;
        // A wait of zero length divides to infinity without an exception and ends in this step.
        if (length >= Nothing && _share <= 1) return;
        _share = 0;
        OnStartPlay();
        State = EState.PLAY;
    }

    private void GoOn(float time)
    {
        _share = time;
        // There and back, a time of 1.2 becomes 0.8 on the way back; a loop shows the value at 1
        // and begins again from 0.
        if (time < 1) Evaluate(time);
        else if (LoopMode == ELoopMode.ONCE) Finish();
        else if (LoopMode == ELoopMode.LOOP) Turn(0, 1, EState.INTERVAL);
        else Turn(2 - time, 2 - time, EState.PINGPONG);
    }

    private void GoBack(float time)
    {
        _share = time;
        if (time > 0) Evaluate(time);
        else Turn(0, 0, EState.INTERVAL);
    }

    private void Turn(float phase, float time, EState next)
    {
        _share = phase;
        Evaluate(time);
        // Set last, so that the listener finds the value of the turn already applied.
        State = next;
    }
}

/*
 * Keeps the list of running tweens, which Advance moves on by the frame's time. The To overloads
 * differ in how they mix start and goal; each wraps its accessors in a ValueTween, lists it and
 * returns it. Settings chained to the call still count from the start, because nothing moves
 * before Advance reaches the tween. A tween appended to a Sequence is skipped and dropped here,
 * and the sequence moves it instead.
 */
using System.Numerics;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>Starts tweens and moves them on once a frame. Those on one target run side by side.</summary>
public static class Tweens
{
    private static readonly List<Tween> _playing = [];

    public static Tween To(object? target, Func<float> get, Action<float> set, float goal, float duration) =>
        Start(new ValueTween<float>(get, set, goal, duration, (a, b, t) => a + (b - a) * t) { Target = target });

    /// <summary>Whole numbers are rounded to the nearest.</summary>
    public static Tween To(object? target, Func<int> get, Action<int> set, int goal, float duration) =>
        Start(new ValueTween<int>(get, set, goal, duration, (a, b, t) => (int)MathF.Round(a + (b - a) * t)) { Target = target });

    public static Tween To(object? target, Func<Vector2> get, Action<Vector2> set, Vector2 goal, float duration) =>
        Start(new ValueTween<Vector2>(get, set, goal, duration, (a, b, t) => a + (b - a) * t) { Target = target });

    public static Tween To(object? target, Func<Vector3> get, Action<Vector3> set, Vector3 goal, float duration) =>
        Start(new ValueTween<Vector3>(get, set, goal, duration, (a, b, t) => a + (b - a) * t) { Target = target });

    public static Tween To(object? target, Func<Color> get, Action<Color> set, Color goal, float duration) =>
        Start(new ValueTween<Color>(get, set, goal, duration, Color.Lerp) { Target = target });

    /// <summary>Calls back after a time, unless the target is gone by then.</summary>
    public static Tween After(float seconds, Action call, object? target = null) =>
        Start(new DelayTween(seconds) { Target = target }).OnComplete(call);

    public static Sequence Sequence(object? target = null) => (Sequence)Start(new Sequence { Target = target });

    /// <summary>
    /// A tween that is done stays listed until the end of Advance, so being in the list is not
    /// enough.
    /// </summary>
    public static bool IsTweening(object target) => _playing.Exists(tween => tween.Target == target && tween.IsPlaying);

    /// <summary>Stops all tweens of a target where they are, without completing them.</summary>
    public static void Kill(object target)
    {
        // Tweens are only marked as done and Advance removes them later, so a callback may call
        // this while the list is being walked.
        foreach (Tween tween in _playing)
            if (tween.Target == target) tween.Kill();
    }

    internal static void Advance()
    {
        // Tweens started by a callback wait for the next frame. The second bound ends the loop
        // when a callback empties the list through Reset.
        int count = _playing.Count;
        for (int i = 0; i < count && i < _playing.Count; i++)
        {
            Tween tween = _playing[i];
            if (tween.IsInSequence) continue;
            try
            {
                tween.Advance(tween.IsRealTime ? Clock.RealDelta : Clock.Delta);
            }
            catch (Exception fault)
            {
                // A getter, setter or callback that throws ends its own tween; the others still
                // move in this frame.
                tween.Kill();
                Log.Error("A tween ended with a fault", fault);
            }
        }
        _playing.RemoveAll(tween => tween.IsDone || tween.IsInSequence);
    }

    internal static void Reset() => _playing.Clear();

    private static Tween Start(Tween tween)
    {
        _playing.Add(tween);
        return tween;
    }
}

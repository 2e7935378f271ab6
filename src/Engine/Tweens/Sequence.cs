/*
 * Lays tweens end to end and seeks each to its own local time whenever a share of the whole is
 * applied.
 */
namespace Valley.Engine;

/// <summary>Tweens one after another.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(float At, Tween Tween)> _parts = [];
    private float _now;

    public Sequence() => SetEase(Ease.Linear);

    public Sequence Append(Tween tween)
    {
        tween.IsInSequence = true;
        // The part's length is read only once, here, so its delay and loops must be set before it
        // is appended.
        _parts.Add((Duration, tween));
        Duration += tween.TotalTime;
        return this;
    }

    protected override void Apply(float share)
    {
        float time = share * Duration;
        // A new loop jumps back in time, and Seek ignores parts that are done until they are
        // rewound.
        if (time < _now) Restart();
        foreach ((float at, Tween tween) in _parts)
            if (time >= at) tween.Seek(time - at);
        _now = time;
    }

    private void Restart()
    {
        foreach ((_, Tween tween) in _parts) tween.Rewind();
    }
}

namespace Valley.Engine;

/// <summary>Tweens and calls one after another, or beside the last one.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(float At, Tween? Tween, Action? Call)> _parts = [];
    private float _end, _lastStart, _now;

    public Sequence() => SetEase(Ease.Linear);

    public Sequence Append(Tween tween) => Insert(_end, tween);

    /// <summary>Starts together with the one appended last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        tween.IsInSequence = true;
        _parts.Add((at, tween, null));
        _lastStart = at;
        _end = Math.Max(_end, at + tween.TotalTime);
        Duration = _end;
        return this;
    }

    public Sequence AppendCall(Action call)
    {
        _parts.Add((_end, null, call));
        return this;
    }

    protected override void Apply(float share)
    {
        float time = share * Duration;
        if (time < _now) Restart();
        foreach ((float at, Tween? tween, Action? call) in _parts)
        {
            if (tween is not null && time >= at) tween.Seek(time - at);
            else if (call is not null && at >= _now && (at < time || share >= 1)) call();
        }
        _now = time;
    }

    private void Restart()
    {
        _now = 0;
        foreach ((_, Tween? tween, _) in _parts) tween?.Rewind();
    }
}

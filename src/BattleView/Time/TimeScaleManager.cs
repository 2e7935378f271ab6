using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// Whoever wants time to run slower asks here. The newest request counts, times a factor for everything; a pause wins
/// over all.
/// </summary>
public sealed class TimeScaleManager
{
    private readonly List<(object Owner, float Scale)> _object_scale_info = [];
    private float _speed_rate = 1;
    private bool _changed;
    private bool _paused;

    public static TimeScaleManager Instance => field ??= new TimeScaleManager();

    public float SpeedRate
    {
        get => _speed_rate;
        set => (_speed_rate, _changed) = (value, true);
    }

    public void StartTimeScale(object owner, float scale)
    {
        _changed = true;
        _object_scale_info.RemoveAll(request => ReferenceEquals(request.Owner, owner));
        _object_scale_info.Add((owner, scale));
    }

    public void StopTimeScale(object owner)
    {
        int removed = _object_scale_info.RemoveAll(request => ReferenceEquals(request.Owner, owner));
        if (removed > 0) _changed = true;
    }

    /// <summary>Late in every frame, so that a request counts from the next one on.</summary>
    public void ApplyTimeScale()
    {
        if (_paused) Clock.TimeScale = 0;
        else if (_changed) Clock.TimeScale = _speed_rate * (_object_scale_info.Count > 0 ? _object_scale_info[^1].Scale : 1);
    }

    public void DoPause(bool pause) => (_paused, _changed) = (pause, true);

    public void Reset()
    {
        _object_scale_info.Clear();
        _paused = false;
        _speed_rate = 1;
        Clock.TimeScale = 1;
    }
}

using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// Whoever wants time to run slower asks here. The newest request counts, times a factor for everything; a pause wins
/// over all.
/// </summary>
public sealed class TimeScaleManager
{
    private readonly List<(object Owner, float Scale)> _requests = [];
    private float _speedRate = 1;
    private bool _changed;
    private bool _paused;

    public static TimeScaleManager Instance => field ??= new TimeScaleManager();

    public float SpeedRate
    {
        get => _speedRate;
        set => (_speedRate, _changed) = (value, true);
    }

    public void StartTimeScale(object owner, float scale)
    {
        _changed = true;
        _requests.RemoveAll(request => ReferenceEquals(request.Owner, owner));
        _requests.Add((owner, scale));
    }

    public void StopTimeScale(object owner)
    {
        int removed = _requests.RemoveAll(request => ReferenceEquals(request.Owner, owner));
        if (removed > 0) _changed = true;
    }

    /// <summary>Late in every frame, so that a request counts from the next one on.</summary>
    public void ApplyTimeScale()
    {
        if (_paused) Clock.TimeScale = 0;
        else if (_changed) Clock.TimeScale = _speedRate * (_requests.Count > 0 ? _requests[^1].Scale : 1);
    }

    public void DoPause(bool pause) => (_paused, _changed) = (pause, true);

    public void Reset()
    {
        _requests.Clear();
        _paused = false;
        _speedRate = 1;
        Clock.TimeScale = 1;
    }
}

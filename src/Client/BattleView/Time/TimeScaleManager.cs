using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Whoever wants time to run slower asks here. The newest request counts, times a factor for everything; a pause wins
/// over all.
/// </summary>
public sealed class TimeScaleManager
{
    private readonly List<(object Owner, float Scale)> object_scale_info = [];
    private float speed_rate = 1;
    private bool changed;
    private bool paused;

    public static TimeScaleManager Instance => field ??= new TimeScaleManager();

    public float SpeedRate
    {
        get => speed_rate;
        set => (speed_rate, changed) = (value, true);
    }

    public void StartTimeScale(object owner, float scale)
    {
        changed = true;
        object_scale_info.RemoveAll(request => ReferenceEquals(request.Owner, owner));
        object_scale_info.Add((owner, scale));
    }

    public void StopTimeScale(object owner)
    {
        int removed = object_scale_info.RemoveAll(request => ReferenceEquals(request.Owner, owner));
        if (removed > 0) changed = true;
    }

    /// <summary>Late in every frame, so that a request counts from the next one on.</summary>
    public void ApplyTimeScale()
    {
        if (paused) Clock.TimeScale = 0;
        else if (changed) Clock.TimeScale = speed_rate * (object_scale_info.Count > 0 ? object_scale_info[^1].Scale : 1);
    }

    public void DoPause(bool pause) => (paused, changed) = (pause, true);

    public void Reset()
    {
        object_scale_info.Clear();
        paused = false;
        speed_rate = 1;
        Clock.TimeScale = 1;
    }
}

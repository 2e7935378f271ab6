namespace Valley.Client;

/// <summary>How the light runs around the wheel: some laps, slower before each result, and a rest on it.</summary>
public static class WheelRun
{
    public const int Places = 12;

    private const int SlowPlaces = 4;
    private const float StepSeconds = 0.1f, SlowerEach = 0.05f, ResultSeconds = 0.8f;

    /// <summary>Where the light stands, how long, and whether it is a result.</summary>
    public static IEnumerable<(int Place, float Seconds, bool IsResult)> Steps(int laps, IEnumerable<int> results)
    {
        int place = 0, lap = 0;
        foreach (int result in results)
        {
            while (lap < laps || place != result)
            {
                int left = (result - place + Places) % Places;
                bool isSlow = lap >= laps && left <= SlowPlaces;
                yield return (place, isSlow ? StepSeconds + (SlowPlaces + 1 - left) * SlowerEach : StepSeconds, false);
                place = (place + 1) % Places;
                if (place == 0) lap++;
            }
            yield return (result, ResultSeconds, true);
        }
    }
}

namespace Valley.Tests.Play;

/// <summary>The time in which this program could work. On a busy machine it stands still for seconds, and nobody was too slow then.</summary>
internal static class LivedTime
{
    private const float LongestFrame = 0.05f;

    private static long _last = TimeProvider.System.GetTimestamp();

    public static double Seconds { get; private set; }

    /// <summary>Once in every frame.</summary>
    /// <returns>The seconds since the last one.</returns>
    public static float Pass()
    {
        long now = TimeProvider.System.GetTimestamp();
        float passed = Math.Min((float)TimeProvider.System.GetElapsedTime(_last, now).TotalSeconds, LongestFrame);
        _last = now;
        Seconds += passed;
        return passed;
    }
}

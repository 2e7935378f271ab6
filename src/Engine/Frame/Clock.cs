namespace Valley.Engine;

/// <summary>The time of the running frame. A long frame counts as a third of a second, so that a stall never fast-forwards.</summary>
public static class Clock
{
    public const float LongestFrame = 1f / 3;
    public const float FixedStep = 0.02f;

    private static float _nextScale = 1;

    /// <summary>Counts from the next frame on.</summary>
    public static float TimeScale
    {
        get => _nextScale;
        set => _nextScale = Math.Max(0, value);
    }

    /// <summary>Seconds of this frame in the game's time.</summary>
    public static float Delta { get; private set; }

    public static float RealDelta { get; private set; }

    /// <summary>The sum of all scaled frames.</summary>
    public static double Time { get; private set; }

    public static double RealTime { get; private set; }

    public static long FrameCount { get; private set; }

    /// <summary>Where something is now that goes evenly to its goal.</summary>
    /// <param name="seconds">For the way from 0 to 1.</param>
    public static float Approach(float from, float goal, float seconds)
    {
        float step = Delta / seconds;
        return Math.Clamp(goal, from - step, from + step);
    }

    /// <summary>The share of what is left that something goes in this frame when it slows down towards its goal; on any machine it takes as long.</summary>
    /// <param name="seconds">After them a good third of the way is left.</param>
    public static float Ease(float seconds) => 1 - MathF.Exp(-Delta / seconds);

    internal static void Advance(float realSeconds)
    {
        RealDelta = realSeconds;
        Delta = Math.Min(realSeconds, LongestFrame) * _nextScale;
        Time += Delta;
        RealTime += realSeconds;
        FrameCount++;
    }

    internal static void Reset()
    {
        _nextScale = 1;
        Delta = RealDelta = 0;
        Time = RealTime = 0;
        FrameCount = 0;
    }
}

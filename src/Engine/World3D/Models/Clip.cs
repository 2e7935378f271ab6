namespace Valley.Engine;

/// <summary>A moment of a clip, from 0 to 1.</summary>
public readonly record struct PoseKey(float Time, Pose Pose);

/// <summary>
/// A movement of two or more poses. A looping clip goes back to its first one, the others hold their last.
/// </summary>
/// <param name="PacedBy">The animator's number that makes it faster or slower.</param>
public sealed record Clip(string Name, float Seconds, bool Loops, string PacedBy, PoseKey[] Keys)
{
    /// <summary>How long it takes to come out of the pose before.</summary>
    public float BlendSeconds { get; init; } = 0.08f;

    public Pose At(float seconds)
    {
        float time = seconds / Seconds;
        time = Loops ? time - MathF.Floor(time) : Math.Clamp(time, 0, 1);
        int last = Keys.Length - 1, i = 0;
        while (i < last && Keys[i + 1].Time <= time) i++;
        PoseKey from = Keys[i], to = i < last ? Keys[i + 1] : Loops ? Keys[0] : Keys[last];
        float end = i < last ? to.Time : 1;
        float share = end > from.Time ? (time - from.Time) / (end - from.Time) : 0;
        return Pose.Lerp(from.Pose, to.Pose, share * share * (3 - 2 * share));
    }
}

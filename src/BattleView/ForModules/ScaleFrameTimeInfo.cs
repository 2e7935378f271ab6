namespace Valley.BattleView;

/// <summary>From which fixed step on, for how many, and how fast time runs then.</summary>
public sealed class ScaleFrameTimeInfo
{
    public int frame { get; set; }

    public float scale { get; set; }

    public int frameCount { get; set; }
}

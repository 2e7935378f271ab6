using Valley.Engine;

namespace Valley.Interface;

public sealed record Title
{
    public bool show { get; set; } = true;
    public string text { get; set; } = "";
    public string subText { get; set; } = "";
    public Align align { get; set; } = Align.Top;
    public float left { get; set; }
    public float right { get; set; }
    public float top { get; set; }
    public float bottom { get; set; }
}

/// <summary>Tells the values of the point that is held.</summary>
public sealed record Tooltip
{
    public bool show { get; set; } = true;

    /// <summary>-1 while no point is held.</summary>
    [NotSaved]
    public int DataIndex { get; set; } = -1;

    [NotSaved]
    public int LastDataIndex { get; set; } = -1;
}

/// <summary>An axis of a radar.</summary>
public sealed record RadarIndicator
{
    public string name { get; set; } = "";

    /// <summary>The value at the rim; 0 takes the largest value of the chart.</summary>
    public float max { get; set; }
}

public sealed record RadarInfo
{
    /// <summary>Round rings instead of ones with corners.</summary>
    public bool cricle { get; set; }

    /// <summary>Fills what the values enclose.</summary>
    public bool area { get; set; }

    /// <summary>0 fits the radar into the chart.</summary>
    public float radius { get; set; } = 100;

    /// <summary>How many rings there are.</summary>
    public int splitNumber { get; set; } = 5;
    public float left { get; set; }
    public float right { get; set; }
    public float top { get; set; }
    public float bottom { get; set; }
    public float lineTickness { get; set; } = 1;
    public float linePointSize { get; set; } = 5;
    public Color lineColor { get; set; } = Color.FromRgb(0xFFB44C, 81 / 255f);
    public Color dataColor { get; set; } = Color.FromRgb(0xFFAE5E, 128 / 255f);
    public Color pointColor { get; set; } = Color.FromRgb(0xA3D4FC);
    public List<Color> backgroundColorList { get; set; } = [];
    public bool showIndicator { get; set; } = true;
    public List<RadarIndicator> indicatorList { get; set; } = [];
}

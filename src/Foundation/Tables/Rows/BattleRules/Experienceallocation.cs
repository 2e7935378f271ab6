namespace Valley.Foundation;

/// <summary>How kill experience is shared among heroes near the kill.</summary>
public sealed record Experienceallocation : ITableRow
{
    /// <summary>Victim kind, "Monster" or "Enemy".</summary>
    public string ExperienceAny { get; set; } = "";

    /// <summary>Number of allied heroes sharing.</summary>
    public int CostarQuantity { get; set; }

    /// <summary>Number of enemy heroes present.</summary>
    public int EnemyQuantity { get; set; }

    /// <summary>Share of the killer.</summary>
    public int ProtagonistExp { get; set; }

    /// <summary>Share of each ally.</summary>
    public int CostarExp { get; set; }

    /// <summary>Share of each enemy.</summary>
    public int EnemyExp { get; set; }
}

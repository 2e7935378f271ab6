namespace Valley.Foundation;

/// <summary>Hero upgrade costs by level.</summary>
public sealed record Herodebrisup : ITableRow
{
    /// <summary>Current level.</summary>
    public int Level { get; set; }

    /// <summary>Next level; -1: the highest level.</summary>
    public int NextLevel { get; set; }

    /// <summary>Fragments needed.</summary>
    public int Debris { get; set; }

    /// <summary>Gold needed.</summary>
    public int Gold { get; set; }
}

namespace Valley.Foundation;

/// <summary>Pet upgrade costs by level.</summary>
public sealed record Petdebrisup : ITableRow
{
    /// <summary>Current level.</summary>
    public int Level { get; set; }

    public int NextLevel { get; set; }

    /// <summary>Fragments needed (9999 is used when a level has no row).</summary>
    public int Debris { get; set; }

    /// <summary>Gold needed.</summary>
    public int Gold { get; set; }
}

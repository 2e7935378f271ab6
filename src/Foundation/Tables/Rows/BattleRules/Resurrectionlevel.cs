namespace Valley.Foundation;

/// <summary>Hero revive time by level.</summary>
public sealed record Resurrectionlevel : ITableRow
{
    public int Id { get; set; }

    /// <summary>Hero level.</summary>
    public int TimeOfLevel { get; set; }

    /// <summary>Revive time.</summary>
    public int ResurrectionTime { get; set; }
}

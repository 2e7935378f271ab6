namespace Valley.Foundation;

/// <summary>Hero revive time by elapsed battle time.</summary>
public sealed record Resurrectiontime : ITableRow
{
    public int Id { get; set; }

    /// <summary>Battle time from which the row applies.</summary>
    public int TimeOfDeath { get; set; }

    /// <summary>Revive time.</summary>
    public int ResurrectionTime { get; set; }
}

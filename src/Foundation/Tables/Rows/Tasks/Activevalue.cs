namespace Valley.Foundation;

/// <summary>Liveness chests of the daily and weekly tasks.</summary>
public sealed record Activevalue : ITableRow
{
    /// <summary>Chest id.</summary>
    public int Id { get; set; }

    /// <summary>Liveness points needed.</summary>
    public int ActiveValue { get; set; }

    /// <summary>Chest kind (day or week).</summary>
    public int ActiveValueType { get; set; }

    [References<Item>] public int ActAward { get; set; }

    /// <summary>Count of the reward.</summary>
    public int ActAwardNum { get; set; }
}

namespace Valley.Foundation;

/// <summary>All player-facing texts.</summary>
public sealed record Translate : ITableRow
{
    public int Id { get; set; }

    /// <summary>Simplified Chinese text.</summary>
    public string Chinese { get; set; } = "";

    public string English { get; set; } = "";
}

namespace Valley.Foundation;

/// <summary>Match values by score. The client does not read it.</summary>
public sealed record Cupscorematch : ITableRow
{
    public int Id { get; set; }
    public int MatchValue { get; set; }
    public int MatchScore { get; set; }
}

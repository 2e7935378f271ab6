namespace Valley.Foundation;

/// <summary>Score and grade gaps for matching. The client does not read it.</summary>
public sealed record Matchingcupcut : ITableRow
{
    public int Id { get; set; }
    public int ScoreGap { get; set; }
    public int DanGap { get; set; }
}

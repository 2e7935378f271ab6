namespace Valley.Foundation;

/// <summary>Score and grade gaps. The client does not read it.</summary>
public sealed record Cupscorecut : ITableRow
{
    public int Id { get; set; }
    public int ScoreGap { get; set; }
    public int DanGap { get; set; }
}

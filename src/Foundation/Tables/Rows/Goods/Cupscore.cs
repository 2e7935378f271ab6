namespace Valley.Foundation;

/// <summary>Trophy score settings (rank score, reward score, remaining score, trophies for a win, a loss and the best player). The client does not read it.</summary>
public sealed record Cupscore : ITableRow
{
    public int Id { get; set; }
    public int RankScore { get; set; }
    public int CupRewardScore { get; set; }
    public int RemainScore { get; set; }
    public int WinCup { get; set; }
    public int LoseCup { get; set; }
    public int MvpCup { get; set; }
}

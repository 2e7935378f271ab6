namespace Valley.Foundation;

/// <summary>Experience factor by level difference between killer and victim.</summary>
public sealed record Experiencelevel : ITableRow
{
    public int LevelDifference { get; set; }

    /// <summary>Experience factor in thousandths (1000 when no row matches).</summary>
    public int ExpPercent { get; set; }
}

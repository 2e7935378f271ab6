namespace Valley.Foundation;

/// <summary>Battle-pass levels and rewards.</summary>
public sealed record Minerreward : ITableRow
{
    /// <summary>Row id; the row of the pass level with that number is read by it.</summary>
    public int Id { get; set; }

    /// <summary>Pass level of the rewards.</summary>
    public int KgLevel { get; set; }

    /// <summary>Experience needed for the next level.</summary>
    public int KgExp { get; set; }

    /// <summary>Rows are also selected by it ("StageShow={0}").</summary>
    public int StageShow { get; set; }

    /// <summary>First lane's reward.</summary>
    [References<Item>]
    public int Prize1 { get; set; }

    /// <summary>Count of the first lane's reward.</summary>
    public int PrizeNum1 { get; set; }

    /// <summary>Second lane's reward.</summary>
    [References<Item>]
    public int Prize2 { get; set; }

    /// <summary>Count of the second lane's reward.</summary>
    public int PrizeNum2 { get; set; }

    /// <summary>Third lane's reward.</summary>
    [References<Item>]
    public int Prize3 { get; set; }

    /// <summary>Count of the third lane's reward.</summary>
    public int PrizeNum3 { get; set; }
}

namespace Valley.Foundation;

/// <summary>What a market takes and gives for it.</summary>
public sealed record Activityexchange : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    [References<Activityinfo>] public int Activity { get; set; }

    /// <summary>How often in a run.</summary>
    public int TimesLimit { get; set; }

    [References<Item>] public List<int> Cost { get; set; } = [];
    public List<int> CostNum { get; set; } = [];
    [References<Item>] public List<int> Goods { get; set; } = [];
    public List<int> GoodsNum { get; set; } = [];
}

namespace Valley.Foundation;

/// <summary>
/// The prizes of an activity, in their order. Sign-in: seven days, then three boxes. Luck: that of each draw, then what
/// the last draw adds. Fund: diamonds, the first at once. Wheel: twelve places, the first one is the great prize.
/// </summary>
public sealed record Activityaward : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    [References<Activityinfo>] public int Activity { get; set; }
    [References<Item>] public int Goods { get; set; }
    public int GoodsNum { get; set; }

    /// <summary>Fund: the points that it takes.</summary>
    public int Score { get; set; }
}

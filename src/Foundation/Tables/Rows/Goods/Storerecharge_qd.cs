namespace Valley.Foundation;

/// <summary>Currency packs of a publisher channel, also used for the exchange of that channel's currency.</summary>
public sealed record Storerecharge_qd : ITableRow
{
    /// <summary>Pack id.</summary>
    public int Id { get; set; }

    /// <summary>Shop type.</summary>
    public int StoreType { get; set; }

    /// <summary>Goods kind.</summary>
    public int GoodStpye { get; set; }

    [References<Item>] public int ItemId { get; set; }
    public int MoneyTpye { get; set; }

    /// <summary>Count granted.</summary>
    public int ItemNum { get; set; }

    public int BuyLimit { get; set; }
    public int MoneyPrice { get; set; }
}

namespace Valley.Foundation;

/// <summary>Currency packs with a money price, for platforms other than Google and the publisher channel.</summary>
public sealed record Storerecharge_rmb : ITableRow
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

namespace Valley.Foundation;

/// <summary>A currency pack that is bought for money.</summary>
public abstract record MoneyPack : ITableRow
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

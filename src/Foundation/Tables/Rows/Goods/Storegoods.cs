namespace Valley.Foundation;

/// <summary>Shop goods.</summary>
public sealed record Storegoods : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";

    /// <summary>Page of the store: 1 daily, 2 picks, 3 skins, 4 heroes, 5 chests, 6 diamonds, 7 gold.</summary>
    public int Storetype { get; set; }

    /// <summary>Goods kind.</summary>
    public int GoodStpye { get; set; }

    [References<Item>] public int ItemId { get; set; }
    public int ShopWeight { get; set; }

    /// <summary>Count sold.</summary>
    public int ItemNum { get; set; }

    /// <summary>Currency kind.</summary>
    public int Pricetpye { get; set; }

    /// <summary>Price before discount.</summary>
    public int OriginalPrice { get; set; }

    /// <summary>Price; 0 with a buy limit of 1 marks a free goods.</summary>
    public int PresentPrice { get; set; }

    /// <summary>Purchase limit.</summary>
    public int BuyLimit { get; set; }
}

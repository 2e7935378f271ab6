namespace Valley.Foundation;

/// <summary>Bundles that are cheaper, once a day. The client gets them from the server.</summary>
public sealed record Storeoffer : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    [References<Translate>] public int Name { get; set; }

    /// <summary>The shelf: 1 daily sale, 2 skins.</summary>
    public int Storetype { get; set; }

    [References<Item>] public List<int> Goods { get; set; } = [];
    public List<int> GoodsNum { get; set; } = [];

    /// <summary>1 diamonds, 2 gold.</summary>
    public int Pricetpye { get; set; }

    /// <summary>Price before discount, for all together.</summary>
    public int OriginalPrice { get; set; }

    public int PresentPrice { get; set; }
}

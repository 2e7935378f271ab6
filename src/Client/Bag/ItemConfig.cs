using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the tables say of an item. Shared by all who ask for it.</summary>
public sealed partial class ItemConfig(Item row)
{
    private readonly Item _row = row;

    public int id { get; } = row.Id;

    public int nameID { get; } = row.ItemName;

    public EItemBag itemBag { get; } = (EItemBag)row.ItemBag;

    /// <summary>How long it lasts, as "kind#value"; <see cref="Validity"/> reads it.</summary>
    public string inDate { get; } = row.Indate;

    public int quality { get; } = row.ItemQuality;

    public int desID { get; } = row.ItemDes;

    public int iconID { get; } = row.ItemIcon;

    public ItemType type { get; } = row.Type;

    public ItemOwner Owner => _row.Owner;

    /// <summary>The hero, the skin or whatever else it stands for.</summary>
    public int Subject => _row.Subject;

    public Currency Currency => _row.Currency;

    public Currency SaleCurrency => _row.SaleCurrency;

    public bool isBind { get; } = row.BindType == 1;

    /// <summary>Out of print.</summary>
    public bool isTag { get; } = row.ItemTag == 1;

    /// <summary>How many lie in one cell of the bag and are used or sold at a time.</summary>
    public int maxNum { get; } = row.MultiplyNum;

    public EItemOptionType optionType { get; } = row.Use;

    /// <summary>What the player counts: coins and fragments, not the purses and pouches they come in.</summary>
    public int AmountIn(int num) => num * _row.Content;

    /// <summary>What so many of it sell for.</summary>
    public long PriceOf(int num) => Prices.ForSale(_row, num);
}

using Valley.Foundation;

namespace Valley.Client;

/// <summary>Goods that the tables know.</summary>
public sealed class StoreClientInfo : IStoreBaseItem
{
    private const int Unlimited = 2;

    private readonly Func<int> _price;

    /// <param name="priceOf">Asked anew each time: a price may change with what the player has bought.</param>
    public StoreClientInfo(Storegoods row, Func<Storegoods, int> priceOf)
    {
        (ID, itemID, itemNum, storeType) = (row.Id, row.ItemId, row.ItemNum, (StoreMgr.StoreType)row.Storetype);
        (priceType, originalPrice, _price) = ((StoreMgr.PriceType)row.Pricetpye, row.OriginalPrice, () => priceOf(row));
        IsLimited = row.BuyLimit != Unlimited;
    }

    /// <summary>Diamonds for money.</summary>
    public StoreClientInfo(MoneyPack row, StoreMgr.PriceType priceType)
    {
        (ID, itemID, itemNum, storeType) = (row.Id, row.ItemId, row.ItemNum, StoreMgr.StoreType.DiamondGift);
        (this.priceType, originalPrice, _price) = (priceType, row.MoneyPrice, () => row.MoneyPrice);
    }

    public int ID { get; }

    public int itemID { get; }

    public int itemNum { get; }

    public StoreMgr.StoreType storeType { get; }

    public StoreMgr.PriceType priceType { get; }

    public int originalPrice { get; }

    public int presentPrice => _price();

    /// <summary>It can be bought once, until the store has new goods.</summary>
    public bool IsLimited { get; }

    /// <summary>Under which the device's store sells it.</summary>
    public string? productID { get; init; }

    /// <summary>What the device's store asks for it, in the player's currency.</summary>
    public string? priceText { get; init; }

    public bool IsFree => presentPrice == 0 && IsLimited;

    public IReadOnlyList<ShopActivityItem> Items => [new ShopActivityItem(itemID, itemNum)];
}

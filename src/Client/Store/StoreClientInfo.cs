using Valley.Foundation;

namespace Valley.Client;

/// <summary>Goods that the tables know.</summary>
public sealed class StoreClientInfo : IStoreBaseItem
{
    private const int Unlimited = 2;

    public StoreClientInfo(Storegoods row)
    {
        (ID, itemID, itemNum, storeType) = (row.Id, row.ItemId, row.ItemNum, (StoreMgr.StoreType)row.Storetype);
        (priceType, originalPrice, presentPrice) = ((StoreMgr.PriceType)row.Pricetpye, row.OriginalPrice, Prices.Of(row));
        IsLimited = row.BuyLimit != Unlimited;
    }

    /// <summary>Diamonds for money.</summary>
    public StoreClientInfo(MoneyPack row, StoreMgr.PriceType priceType)
    {
        (ID, itemID, itemNum, storeType) = (row.Id, row.ItemId, row.ItemNum, StoreMgr.StoreType.DiamondGift);
        (this.priceType, originalPrice, presentPrice) = (priceType, row.MoneyPrice, row.MoneyPrice);
    }

    public int ID { get; }

    public int itemID { get; }

    public int itemNum { get; }

    public StoreMgr.StoreType storeType { get; }

    public StoreMgr.PriceType priceType { get; }

    public int originalPrice { get; }

    public int presentPrice { get; }

    /// <summary>It can be bought once, until the store has new goods.</summary>
    public bool IsLimited { get; }

    /// <summary>Under which the device's store sells it.</summary>
    public string? productID { get; init; }

    /// <summary>What the device's store asks for it, in the player's currency.</summary>
    public string? priceText { get; init; }

    public bool IsFree => presentPrice == 0 && IsLimited;

    public IReadOnlyList<ShopActivityItem> Items => [new ShopActivityItem(itemID, itemNum)];
}

using CsMsg;

namespace Valley.Client;

/// <summary>A bundle that is cheaper for a time.</summary>
public sealed class ShopActivityInfo(s2c_info_main_getShopActivityGoods.Types.IshopActivity offer) : IStoreBaseItem
{
    private const int OnlyShown = 1;

    public int ID => offer.Id;

    /// <summary>A text.</summary>
    public int activityName => offer.ActivityName;

    /// <summary>The server's second in which it ends.</summary>
    public int endTime => offer.EndTime;

    /// <summary>Where it is sold; nowhere for kinds that are not known.</summary>
    public StoreMgr.StoreType storeType => offer.Type switch
    {
        1 => StoreMgr.StoreType.DaliySale,
        2 => StoreMgr.StoreType.Skin,
        _ => StoreMgr.StoreType.None,
    };

    /// <summary>It is announced, but can't be bought yet.</summary>
    public bool isSkinNotice => offer.IsSkinNotice == OnlyShown;

    public bool hasBuyed { get; set; } = offer.HasBuyed;

    public StoreMgr.PriceType priceType => offer.Items.Count > 0 ? GetPriceType(offer.Items[0].Pricetpye) : StoreMgr.PriceType.Coin;

    public int originalPrice => offer.Items.Sum(item => item.OriginalPrice);

    public int presentPrice => offer.Items.Sum(item => item.PresentPrice);

    public IReadOnlyList<ShopActivityItem> Items { get; } = [.. offer.Items.Select(item => new ShopActivityItem(item.Id, item.Num))];

    private static StoreMgr.PriceType GetPriceType(int type) => type switch
    {
        1 => StoreMgr.PriceType.Diamond,
        3 => StoreMgr.PriceType.Money,
        _ => StoreMgr.PriceType.Coin,
    };
}

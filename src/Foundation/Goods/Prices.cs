namespace Valley.Foundation;

/// <summary>
/// What things cost, and what they bring when they are sold. The client shows it, the server takes it, and so does the
/// made-up player of the previews: a rule that changes a price is written here and nowhere else.
/// </summary>
public static class Prices
{
    public static int Of(Storegoods good) => good.PresentPrice;

    public static int Of(Storeoffer offer) => offer.PresentPrice;

    /// <summary>The gold for the next level of a hero or pet; fragments come on top.</summary>
    public static int Of(LevelCost level) => level.Gold;

    /// <summary>What so many of an item are sold for.</summary>
    public static long ForSale(Item item, int count) => (long)item.ItemRecycle * count;
}

namespace Valley.Client;

/// <summary>Something that a page of the store sells: goods, or a bundle that is cheaper for a time.</summary>
public interface IStoreBaseItem
{
    int ID { get; }

    StoreMgr.PriceType priceType { get; }

    /// <summary>Before the discount.</summary>
    int originalPrice { get; }

    int presentPrice { get; }

    /// <summary>All that one purchase brings.</summary>
    IReadOnlyList<ShopActivityItem> Items { get; }
}

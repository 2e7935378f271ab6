namespace Valley.Client;

/// <summary>So many of an item for one purchase.</summary>
public readonly record struct ShopActivityItem(int itemID, int itemNum)
{
    private static BagMgr Bag => Hub.BagMgr;

    public ItemConfig? Config => Bag.GetItemConfigByID(itemID);

    /// <summary>As the player counts it.</summary>
    public int Amount => Config?.AmountIn(itemNum) ?? itemNum;
}

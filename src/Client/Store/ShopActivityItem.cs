namespace Valley.Client;

/// <summary>So many of an item for one purchase.</summary>
public readonly record struct ShopActivityItem(int itemID, int itemNum)
{
    private static BagMgr Bag => GameDataManager.Inst.UserData!.BagMgr;

    public ItemConfig? Config => Bag.GetItemConfigByID(itemID);

    /// <summary>What the player counts: coins and fragments, not the purses and pouches they come in.</summary>
    public int Amount => Config switch
    {
        { type: ItemType.Money } money => itemNum * money.TypeValue(1),
        { type: ItemType.Fragment } fragment => itemNum * fragment.TypeValue(2),
        _ => itemNum,
    };
}

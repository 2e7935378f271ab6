using Valley.Foundation;

namespace Valley.Client;

public static class BagConst
{
    /// <summary>The two currencies. Beware: the first is that of the diamonds.</summary>
    public const int goldItemID = Goods.Diamonds, coinItemID = Goods.Gold;
}

public sealed partial class BagMgr
{
    public ItemInfo GetItemInfo(int id, int num, bool isBind) => new() { itemId = id, num = num };

    /// <summary>By item; at least one of each.</summary>
    public IReadOnlyDictionary<int, ItemInfo> m_ServerBagDic => _serverBag;
}

public sealed partial class ItemConfig
{
    /// <summary>
    /// Depends on the type. Money: 1 diamonds or 2 gold. Skins, fragments and trial cards: 1 for a hero or 2 for a pet,
    /// then whose.
    /// </summary>
    public IReadOnlyList<int> itemTypeValue { get; } = row.ItemTypeValue;

    /// <summary>What one of it sells for.</summary>
    public int recycle { get; } = row.ItemRecycle;

    /// <summary>The currency paid for it: 1 diamonds, 2 gold.</summary>
    public int recycleType { get; } = row.ItemRecycleType;

    public int useMusic { get; } = row.UseMusic;

    public bool isTrade { get; } = row.ItemTrade == 1;
}

public sealed partial class ItemInfo
{
    public int GetItemIconID() => GetItemConfig()?.iconID ?? 0;

    public int GetItemDesID() => GetItemConfig()?.desID ?? 0;

    public bool GetItemBind() => GetItemConfig()?.isBind ?? false;

    public bool isTimeOver() => Validity.IsOver(getTime, Hub.mUserInfo.GetStampServerTime());
}

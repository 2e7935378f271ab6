using static Valley.Client.Window_Bag;

namespace Valley.Client;

/// <summary>How the bag's window lays out what the player holds.</summary>
public static class BagCells
{
    /// <summary>A week: what came since then is new.</summary>
    private const int SecondsOfLately = 604800;

    /// <summary>Of one item. Nobody looks through more, and a stack of millions would fill the memory.</summary>
    private const int MostStacks = 1000;

    /// <summary>The cells of a tab in their order. Large stacks take several of them.</summary>
    public static List<ItemInfo> Of(IEnumerable<ItemInfo> bag, SortType tab, int now)
    {
        IEnumerable<ItemInfo> cells = bag.Where(item => IsOn(item, tab, now)).SelectMany(Split);
        return tab == SortType.Lately
            ? [.. cells.OrderByDescending(item => item.getTime).ThenByDescending(item => item.itemId).ThenByDescending(item => item.num)]
            : [.. cells.OrderByDescending(item => item.itemId).ThenByDescending(item => item.num)];
    }

    private static bool IsOn(ItemInfo item, SortType tab, int now) => item.GetItemConfig() is { } config && tab switch
    {
        SortType.Lately => now - item.getTime <= SecondsOfLately,
        SortType.Inside => config.itemBag == EItemBag.Inside,
        SortType.Gift => config.itemBag == EItemBag.Gift,
        SortType.Normal => config.itemBag == EItemBag.Common,
        _ => true,
    };

    private static IEnumerable<ItemInfo> Split(ItemInfo item)
    {
        int most = item.GetItemConfig()!.maxNum is > 0 and var limit ? Math.Max(limit, item.num / MostStacks) : item.num;
        for (int left = item.num; left > 0; left -= most)
            yield return new ItemInfo { itemId = item.itemId, num = Math.Min(left, most), getTime = item.getTime };
    }
}

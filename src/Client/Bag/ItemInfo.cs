using System.Globalization;
using CsMsg;

namespace Valley.Client;

/// <summary>So many of an item, in the bag or granted.</summary>
public sealed partial class ItemInfo
{
    private const int SecondsPerHour = 3600;
    private const int Never = -1;

    public ItemInfo() { }

    public ItemInfo(Ibag held) => (itemId, num, getTime) = (held.Id, held.Num, held.Time);

    public int itemId { get; init; } = -1;

    public int num { get; init; }

    /// <summary>The server's second in which the player got it, or -1.</summary>
    public int getTime { get; init; } = -1;

    /// <summary>Nothing for an item that the tables lack.</summary>
    public ItemConfig? GetItemConfig() => Hub.BagMgr.GetItemConfigByID(itemId);

    public ItemType GetItemType() => GetItemConfig()?.type ?? ItemType.Null;

    public int GetItemQuality() => GetItemConfig()?.quality ?? 0;

    public int GetNameID() => GetItemConfig()?.nameID ?? 0;

    /// <summary>When the item ends.</summary>
    /// <param name="type">0 never, 1 on a date, 2 some hours after the player got it, 3 so many seconds after it is used.</param>
    public int GetOverTimeStamp(out int type)
    {
        string[] rule = (GetItemConfig()?.inDate ?? "").Split('#');
        string value = rule.ElementAtOrDefault(1) ?? "";
        (type, int end) = rule[0] switch
        {
            "2" when DateTime.TryParse(value, CultureInfo.InvariantCulture, out DateTime day) =>
                (1, (int)new DateTimeOffset(day).ToUnixTimeSeconds()),
            "3" when int.TryParse(value, out int hours) => (2, getTime + hours * SecondsPerHour),
            "4" when int.TryParse(value, out int hours) => (3, hours * SecondsPerHour),
            _ => (0, Never),
        };
        return end;
    }
}

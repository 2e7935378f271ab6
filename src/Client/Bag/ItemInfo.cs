using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>So many of an item, in the bag or granted.</summary>
public sealed partial class ItemInfo
{
    public ItemInfo() { }

    public ItemInfo(Ibag held) => (itemId, num, getTime) = (held.Id, held.Num, held.Time);

    public int itemId { get; init; } = -1;

    public int num { get; init; }

    /// <summary>The server's second in which the player got it, or -1.</summary>
    public int getTime { get; init; } = -1;

    private Validity Validity => Validity.Of(GetItemConfig()?.inDate ?? "");

    /// <summary>Nothing for an item that the tables lack.</summary>
    public ItemConfig? GetItemConfig() => Hub.BagMgr.GetItemConfigByID(itemId);

    public ItemType GetItemType() => GetItemConfig()?.type ?? ItemType.Null;

    public int GetItemQuality() => GetItemConfig()?.quality ?? 0;

    public int GetNameID() => GetItemConfig()?.nameID ?? 0;

    /// <summary>When the item ends.</summary>
    /// <param name="type">A <see cref="ValidityKind"/>. What begins with its use has a length instead of an end.</param>
    public int GetOverTimeStamp(out int type)
    {
        type = (int)Validity.Kind;
        return Validity.End(getTime);
    }
}

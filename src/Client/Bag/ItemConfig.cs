using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the tables say of an item. Shared by all who ask for it.</summary>
public sealed partial class ItemConfig(Item row)
{
    public int id { get; } = row.Id;

    public int nameID { get; } = row.ItemName;

    public EItemBag itemBag { get; } = (EItemBag)row.ItemBag;

    /// <summary>The currency paid for it: 1 diamonds, 2 gold.</summary>
    public int recycleType { get; } = row.ItemRecycleType;

    /// <summary>What one of it sells for.</summary>
    public int recycle { get; } = row.ItemRecycle;

    /// <summary>How long it lasts, as "kind#value"; see <see cref="ItemInfo.GetOverTimeStamp"/>.</summary>
    public string inDate { get; } = row.Indate;

    public int quality { get; } = row.ItemQuality;

    public int desID { get; } = row.ItemDes;

    public int iconID { get; } = row.ItemIcon;

    public ItemType type { get; } = (ItemType)row.ItemType;

    /// <summary>
    /// Depends on the type. Money: 1 diamonds or 2 gold. Skins, fragments and trial cards: 1 for a hero or 2 for a pet,
    /// then whose.
    /// </summary>
    public IReadOnlyList<int> itemTypeValue { get; } = row.ItemTypeValue;

    public bool isBind { get; } = row.BindType == 1;

    /// <summary>Out of print.</summary>
    public bool isTag { get; } = row.ItemTag == 1;

    /// <summary>How many lie in one cell of the bag and are used or sold at a time.</summary>
    public int maxNum { get; } = row.MultiplyNum;

    public EItemOptionType optionType { get; } = (EItemOptionType)row.AutoItem;

    /// <summary>What the player counts: coins and fragments, not the purses and pouches they come in.</summary>
    public int AmountIn(int num) => type switch
    {
        ItemType.Money => num * TypeValue(1),
        ItemType.Fragment => num * TypeValue(2),
        _ => num,
    };

    /// <summary>0 where the type has fewer values.</summary>
    public int TypeValue(int index) => index < itemTypeValue.Count ? itemTypeValue[index] : 0;
}

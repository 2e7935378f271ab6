using Valley.Foundation;

namespace Valley.Client;

public sealed partial class BagMgr
{
    private readonly Dictionary<int, ItemConfig> _configs = [];

    /// <summary>Nothing for an item that the tables lack.</summary>
    public ItemConfig? GetItemConfigByID(int id)
    {
        if (_configs.TryGetValue(id, out ItemConfig? known)) return known;
        if (SqliteHelper.DB.FindRow<Item>(id) is { } row) return _configs[id] = new ItemConfig(row);
        BDebug.Log($"[策划]Item表未找到对应id:{id} 请检查!!", "yellow", LogType.UI);
        return null;
    }

    public int GetItemNumByID(int id) => GetItemFromBag(id)?.num ?? 0;

    public ItemInfo? GetItemFromBag(int id) => _serverBag.GetValueOrDefault(id);

    /// <summary>The first trial card for this hero, pet or skin that the player holds, or -1.</summary>
    /// <param name="type">The <see cref="ItemType"/> of one of the two kinds of trial cards.</param>
    /// <param name="type1">The <see cref="ItemOwner"/>.</param>
    public int ExperienceCard(int type, int itemid, int type1) =>
        SqliteHelper.DB.GetTable<Item>().FirstOrDefault(row =>
            row.ItemType == type && row.ItemTypeValue is [var kind, var whose, ..] && (kind, whose) == (type1, itemid) && _serverBag.ContainsKey(row.Id))?.Id ?? -1;
}

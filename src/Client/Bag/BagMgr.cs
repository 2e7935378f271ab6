/*
 * Holds the bag as the server tells it, one ItemInfo for each item id. Enter fills it afresh and
 * OnBagChanged applies later pushes; both store through SetBagItemData and then drop the marks of
 * items that are gone.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the player holds, and what of it he has not looked at yet.</summary>
public sealed partial class BagMgr : LobbyManager
{
    private readonly Dictionary<int, ItemInfo> _serverBag = [];

    /// <summary>Tells what there is more or less of.</summary>
    public LobbySignal<List<ItemInfo>> BagChanged { get; } = new();

    public NewMarks New { get; } = new(Windows.Bag, () => GameDataManager.Inst.LocalSetting.DataObj.BagNewList);

    public override void ResetData()
    {
        _configs.Clear();
        _serverBag.Clear();
    }

    public List<ItemInfo> GetBagItemList() => [.. _serverBag.Values];

    /// <summary>
    /// The count is the new total, not a difference; at zero or less the entry goes.
    /// </summary>
    public void SetBagItemData(ItemInfo info)
    {
        if (info.num > 0) _serverBag[info.itemId] = info;
        else _serverBag.Remove(info.itemId);
    }

    public override void Enter(s2c_connector_main_enter entry)
    {
        _serverBag.Clear();
        foreach (Ibag held in entry.Role.Bag) SetBagItemData(new ItemInfo(held));
        New.Forget(id => !_serverBag.ContainsKey(id));
    }

    [Push("//?OnBagChanged ")]
    private void OnBagChanged(s2c_onBagChanged push)
    {
        List<ItemInfo> changed = [.. push.Items.Select(held => new ItemInfo(held))];
        // Has to run before the new counts are stored: with 3 held, a pushed 5 marks the item as
        // new, a pushed 2 does not.
        New.Add(changed.Where(info => info.num > GetItemNumByID(info.itemId)).Select(info => info.itemId));
        changed.ForEach(SetBagItemData);
        New.Forget(id => !_serverBag.ContainsKey(id));
        BagChanged.Dispatch(changed);
    }
}

public sealed partial class UserNetData
{
    public BagMgr BagMgr => Get<BagMgr>();
}

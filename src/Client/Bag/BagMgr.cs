using System.Globalization;
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the player holds, and what of it he has not looked at yet.</summary>
public sealed partial class BagMgr : LobbyManager
{
    private readonly Dictionary<int, ItemInfo> _serverBag = [];

    public BagMgr() : base("OnBagChanged") => Hub.redPointMgr.RegisterRedPoint(Windows.Bag);

    /// <summary>By item; at least one of each.</summary>
    public IReadOnlyDictionary<int, ItemInfo> m_ServerBagDic => _serverBag;

    private static List<int> BagNewList => GameDataManager.Inst.LocalSetting.DataObj.BagNewList;

    public override void ResetData()
    {
        _itemConfigDic.Clear();
        _serverBag.Clear();
    }

    public List<ItemInfo> GetBagItemList() => [.. _serverBag.Values];

    public void SetBagItemData(ItemInfo info)
    {
        if (info.num > 0) _serverBag[info.itemId] = info;
        else _serverBag.Remove(info.itemId);
    }

    public bool IsNew(int id) => BagNewList.Contains(id);

    /// <summary>The player has looked at them.</summary>
    public void MarkSeen(IReadOnlyCollection<int> ids)
    {
        foreach (int id in ids) MarkSeen(id);
        if (ids.Count > 0) GameDataManager.Inst.LocalSetting.Save();
    }

    public override void Enter(s2c_connector_main_enter entry)
    {
        _serverBag.Clear();
        foreach (Ibag held in entry.Role.Bag) SetBagItemData(new ItemInfo(held));
        Hub.redPointMgr.ClearChildPoint(Windows.Bag);
        BagNewList.RemoveAll(id => !_serverBag.ContainsKey(id));
        foreach (int id in BagNewList) ShowBadge(id);
    }

    [Push("onBagChanged", "//?OnBagChanged ")]
    private void OnBagChanged(s2c_onBagChanged push)
    {
        List<ItemInfo> changed = [.. push.Items.Select(held => new ItemInfo(held))];
        foreach (ItemInfo info in changed)
        {
            if (info.num <= 0) MarkSeen(info.itemId);
            else if (info.num > GetItemNumByID(info.itemId)) MarkNew(info.itemId);
            SetBagItemData(info);
        }
        GameDataManager.Inst.LocalSetting.Save();
        Tell("OnBagChanged", changed);
    }

    private static void MarkNew(int id)
    {
        if (BagNewList.Contains(id)) return;
        BagNewList.Add(id);
        ShowBadge(id);
    }

    private static void MarkSeen(int id)
    {
        if (BagNewList.Remove(id)) Hub.redPointMgr.RemoveRedPoint(Windows.Bag, BadgeOf(id));
    }

    private static void ShowBadge(int id)
    {
        Hub.redPointMgr.RegisterRedPoint(Windows.Bag, BadgeOf(id));
        Hub.redPointMgr.SetRedPointNum(Windows.Bag, BadgeOf(id), true);
    }

    private static string BadgeOf(int id) => id.ToString(CultureInfo.InvariantCulture);
}

public sealed partial class UserNetData
{
    public BagMgr BagMgr => Get<BagMgr>();
}

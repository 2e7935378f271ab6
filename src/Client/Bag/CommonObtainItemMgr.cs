using CsMsg;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Client;

/// <summary>Shows the player all that he gets, one thing after another, whoever it comes from.</summary>
public sealed class CommonObtainItemMgr : LobbyManager
{
    private Queue<ObtainInfo> _obtainQueue = [];

    public CommonObtainItemMgr() => Hub.LinkChanged.AddListener(NetStateChange);

    /// <summary>What has come meanwhile is shown from now on.</summary>
    public LobbySignal WaitOver { get; } = new();

    public int queueCount => _obtainQueue.Count;

    /// <summary>Chests that the player has bought and whose contents the server has still to tell.</summary>
    public int giftCount { get; set; }

    /// <summary>Something still leads up to the rewards, like a wheel that turns. What comes meanwhile is shown afterwards.</summary>
    public bool IsWaiting
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) return;
            WaitOver.Dispatch();
            if (queueCount > 0 && widgetUI is { IsOpen: false }) ShowNextItem();
        }
    }

    private static WidgetWindow? widgetUI => UIWidgetManager.Inst.FindWidget(WidgetEnum.ObtainItem);

    public override void ResetData() => Rest();

    public void Rest()
    {
        giftCount = 0;
        _obtainQueue.Clear();
        IsWaiting = false;
    }

    /// <param name="isSkip">Shows several items all at once.</param>
    public void AddObtainItem(ObtainInfo item, bool isSkip)
    {
        if (item is { boxInfo: null, skillID: -1, idList.Count: 0 }) return;
        item.isSkip |= isSkip && item.idList.Count > 1;
        _obtainQueue.Enqueue(item);
        if (!IsWaiting && widgetUI is { IsOpen: false }) ShowNextItem();
    }

    public void AddObtainItem(int id, int num)
    {
        ObtainInfo item = new();
        item.Add(id, num);
        AddObtainItem(item, false);
    }

    /// <summary>The store has refused a chest that was announced already: nobody is to wait before it for what never comes.</summary>
    public void TakeBack(ObtainInfo chest)
    {
        // A lost link has ended the wait for all of them.
        if (giftCount > 0) giftCount--;
        if (_obtainQueue.Contains(chest)) _obtainQueue = new Queue<ObtainInfo>(_obtainQueue.Where(waiting => waiting != chest));
        else ShowNextItem();
    }

    public void ShowNextItem()
    {
        if (_obtainQueue.TryDequeue(out ObtainInfo? next)) UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.ObtainItem)?.Show(next);
        else widgetUI?.Hide();
    }

    [Push("//?OnGetGiftBag ")]
    private void OnGetGiftBag(s2c_onGetGiftBag push)
    {
        ObtainInfo contents = new();
        // A chest from the store has been shown when it was bought.
        if (giftCount > 0) giftCount--;
        else contents.SetBoxInfo(push.ItemId);
        foreach (Ibag item in push.Arr.SelectMany(group => group.Items)) contents.Add(item.Id, item.Num);
        AddObtainItem(contents, false);
    }

    private void NetStateChange(SocketOpenOrClose state)
    {
        if (state != SocketOpenOrClose.close || giftCount == 0) return;
        giftCount = 0;
        widgetUI?.Hide();
    }
}

public sealed partial class UserNetData
{
    public CommonObtainItemMgr obtainMgr => Get<CommonObtainItemMgr>();
}

using Valley.Engine;

namespace Valley.Client;

/// <summary>The market: tasks that bring tokens, and what they buy.</summary>
public sealed class Subwindow_Exchange(Node transform, Window_CommonActivity mainWindow) : ActivityPage<ClientExchange>(transform, mainWindow)
{
    [TransformPath("btn_Task")] private readonly IButton _btn_Task = null!;
    [TransformPath("btn_Exchange")] private readonly IButton _btn_Exchange = null!;
    [TransformPath("iPageList_Task")] private readonly IPageList _iPageList_Task = null!;
    [TransformPath("iPageList_Exchange")] private readonly IPageList _iPageList_Exchange = null!;

    public override void Init()
    {
        base.Init();
        _btn_Task.onClick.AddListener(() => Choose(isTasks: true));
        _btn_Exchange.onClick.AddListener(() => Choose(isTasks: false));
        // What an offer costs leaves the bag only after the answer.
        Follow(m_Mgr.Data, "OnExchangeTaskChanged", RefreshAll);
        Follow(Hub.BagMgr.Data, "OnBagChanged", RefreshAll);
    }

    protected override void OpenUI()
    {
        Refresh();
        Choose(isTasks: true);
    }

    private void Choose(bool isTasks)
    {
        _btn_Task.Node.Find("chosen")!.Active = _iPageList_Task.Node.Active = isTasks;
        _btn_Exchange.Node.Find("chosen")!.Active = _iPageList_Exchange.Node.Active = !isTasks;
        (isTasks ? _iPageList_Task : _iPageList_Exchange).MoveToItemByIndex(0);
    }

    private void Refresh()
    {
        List<ExchangeTaskInfo> tasks = [.. info.Tasks.OrderBy(task => task.Place).ThenBy(task => task.id)];
        _iPageList_Task.Data(tasks.Count, "Windows/Activity/ActivityGatherItem", (index, cell) =>
            MarketCells.ShowTask(cell, tasks[index], () => m_Mgr.ReqExchangeTask(activityID, tasks[index].id, RefreshAll)));
        _iPageList_Task.UpdateList();
        _iPageList_Exchange.Data(info.Offers.Count, "Windows/Activity/ActivityExchangeItem", (index, cell) =>
            MarketCells.ShowOffer(cell, info.Offers[index], () => m_Mgr.ReqExchange(activityID, info.Offers[index].exchangeID, RefreshAll)));
        _iPageList_Exchange.UpdateList();
        _btn_Task.Node.Find("img_Red")!.Active = tasks.Exists(task => task.state == TaskGoal.Done);
        _btn_Exchange.Node.Find("img_Red")!.Active = info.Offers.Any(offer => offer.CanExchange);
    }

    private void RefreshAll()
    {
        Refresh();
        UpdateRemain();
    }
}

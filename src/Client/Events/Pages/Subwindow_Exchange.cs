/*
 * Shows the market as two lists, tasks and offers, of which one is visible at a time. Refresh
 * fills both from the record, and Choose switches between them. Answers to requests, changes in
 * the bag and progress in the tasks lead to RefreshAll, which also updates the window's tabs.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>The market: tasks that bring tokens, and what they buy.</summary>
public sealed class Subwindow_Exchange(Node transform, Window_CommonActivity mainWindow) : ActivityPage<ClientExchange>(transform, mainWindow)
{
    [TransformPath("btn_Task")] private readonly IButton _taskButton = null!;
    [TransformPath("btn_Exchange")] private readonly IButton _exchangeButton = null!;
    [TransformPath("iPageList_Task")] private readonly IPageList _taskList = null!;
    [TransformPath("iPageList_Exchange")] private readonly IPageList _exchangeList = null!;

    public override void Init()
    {
        base.Init();
        _taskButton.onClick.AddListener(() => Choose(isTasks: true));
        _exchangeButton.onClick.AddListener(() => Choose(isTasks: false));
        // What an offer costs leaves the bag only after the answer.
        Follow(m_Mgr.MarketTasksChanged, RefreshAll);
        Follow(Hub.BagMgr.BagChanged, RefreshAll);
    }

    protected override void OpenUI()
    {
        Refresh();
        Choose(isTasks: true);
    }

    /// <summary>
    /// Marks the button, shows its list and moves that list to the top. RefreshAll doesn't call
    /// this, so a push leaves the player on the list he chose.
    /// </summary>
    private void Choose(bool isTasks)
    {
        _taskButton.Node.Need("chosen").Active = _taskList.Node.Active = isTasks;
        _exchangeButton.Node.Need("chosen").Active = _exchangeList.Node.Active = !isTasks;
        (isTasks ? _taskList : _exchangeList).MoveToItemByIndex(0);
    }

    private void Refresh()
    {
        // The rows' actions use this sorted copy, so an index means the same task when it is drawn
        // and when it is clicked. Equal places are ordered by id.
        List<ExchangeTaskInfo> tasks = [.. info.Tasks.OrderBy(task => task.Place).ThenBy(task => task.id)];
        _taskList.Data(tasks.Count, "Windows/Activity/ActivityGatherItem", (index, cell) =>
            MarketCells.ShowTask(cell, tasks[index], () => m_Mgr.ReqExchangeTask(activityID, tasks[index].id, RefreshAll)));
        _exchangeList.Data(info.Offers.Count, "Windows/Activity/ActivityExchangeItem", (index, cell) =>
            MarketCells.ShowOffer(cell, info.Offers[index], () => m_Mgr.ReqExchange(activityID, info.Offers[index].exchangeID, RefreshAll)));
        // The dots are set on both buttons, so the hidden list can call for attention too.
        _taskButton.Node.Need("img_Red").Active = tasks.Exists(task => task.state == TaskGoal.Done);
        _exchangeButton.Node.Need("img_Red").Active = info.Offers.Any(offer => offer.CanExchange);
    }

    private void RefreshAll()
    {
        Refresh();
        UpdateRemain();
    }
}

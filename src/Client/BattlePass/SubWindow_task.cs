/*
 * Lists the pass tasks and lets the player claim, swap or go to the place where a task is done. It
 * keeps no tasks of its own: DateShow redraws from the manager's list on opening, on the manager's
 * three task signals and after each successful claim or swap. Swaps are confirmed through the
 * question dialog of the owning window.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The tasks of the battle pass.</summary>
public sealed class SubWindow_task(Node transform, Window_ZhanLing owner) : SubWindow(transform)
{
    /// <summary>
    /// Index of this page in the tab order of Window_ZhanLing, and must move with it.
    /// </summary>
    private const int TaskTab = 1;
    private const int SwapTitle = 90901121, Free = 90901123, Swap = 90901125, SwapDoneTask = 90901155;

    [TransformPath("PageList")] private readonly IPageList _pageList = null!;

    private static ZhanLingMgr zhanLingMgr => Hub.zhanLingMgr;

    public override void Init()
    {
        base.Init();
        Follow(zhanLingMgr.TasksChanged, DateShow);
        Follow(zhanLingMgr.DayTasksRenewed, DateShow);
        Follow(zhanLingMgr.WeekTasksRenewed, DateShow);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        // No reply is awaited. The tasks already known are drawn at once, and a new day or week
        // redraws them through the renewal signals.
        zhanLingMgr.SendMsg_GetTaskDate();
        DateShow();
    }

    private void DateShow()
    {
        // Signals and replies can arrive while the page is closed; Open draws it afresh anyway.
        if (IsClose) return;
        // A copy, because the manager sorts its list in place and the cells look up their task by
        // index later on.
        List<ZhanLingTaskDateItem> tasks = [.. zhanLingMgr.taskDate.zLTaskDate];
        _pageList.Data(tasks.Count, TaskCell.Path, (index, cell) =>
        {
            ZhanLingTaskDateItem task = tasks[index];
            TaskCell.Show(cell, task, WayTo(task), () => OnClickAward(task));
            cell.Need<Image>("taskexp_img/star").Sprite = BResources.Load<Sprite>("Sign/pass");
            TaskCell.SetButton(cell, "reset_btn", task.CanSwap ? () => WhetherReset(task) : null);
        });
        if (tasks.Exists(task => task.state == LobbyTask.Done)) _pageList.MoveToItemByIndex(0);
    }

    private void OnClickAward(ZhanLingTaskDateItem task)
    {
        TaskCell.PlayClaimSound();
        zhanLingMgr.SendMsg_FulfilATask(task, DateShow);
    }

    private void WhetherReset(ZhanLingTaskDateItem task)
    {
        // A finished task whose points are still unclaimed needs an extra confirmation before the
        // swap question.
        if (task.state == LobbyTask.Done) Popups.Ask(SwapDoneTask, () => OnClickReset(task));
        else OnClickReset(task);
    }

    private void OnClickReset(ZhanLingTaskDateItem task)
    {
        (int text, int noneLeft) = task.type == LobbyTask.DayTask ? (90901126, 90901150) : (90901127, 90901151);
        int allowed = ZhanLingTaskDateInfo.Allowed(task), price = zhanLingMgr.taskDate.Price(task);
        // Checked before the price is offered: with 3 swaps allowed and 3 used, the player only
        // gets the message that none are left.
        if (zhanLingMgr.taskDate.Used(task) >= allowed)
        {
            Popups.Say(noneLeft);
            return;
        }
        // A price of 0 changes the button's word here and also makes the dialog show its button
        // without a price.
        owner.Question.Ask(
            AnalysisInTranslate.GetTableInTranslate(SwapTitle), AnalysisInTranslate.GetTableInTranslate2(text, [allowed.ToString()]),
            AnalysisInTranslate.GetTableInTranslate(price == 0 ? Free : Swap), price,
            () => zhanLingMgr.SendMsg_refreshMinerTask(task, DateShow));
    }

    private Action? WayTo(LobbyTask task)
    {
        EJump place = LobbyJump.PlaceOf(task, isOfPass: true);
        if (place == EJump.None) return null;
        // Friends are looked for beside the tasks, which are there again when the list is closed.
        if (place == EJump.Friends) return () => UIManager.Inst.ShowWindow(Windows.Friend);
        return () =>
        {
            // Set only when the jump succeeds, so that the next opening of the pass returns to the
            // tasks instead of the rewards.
            if (LobbyJump.Go(place, Windows.ZhanLing, task)) owner.open = TaskTab;
        };
    }
}

/*
 * Shows the task cards, the points of the day and the week, and the chests. Open places the chests
 * the first time, asks the server to check for a new period and draws what is known so far. Later,
 * TasksChanged or a claimed task redraws everything through DateShow, while a taken chest redraws
 * only the points. _chests pairs each chest with its node and must be filled before anything is
 * drawn.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The tasks of the day and the week, and the chests that their points open.</summary>
[UIAttribute(Windows.Task, "Windows/Task/Window_Task")]
public sealed class Window_Task(string path) : LobbyWindow(path)
{
    /// <summary>Chests stand a little before their points, so that the last one stays on the bar.</summary>
    private const float BeforePoints = 10, BeforeEnd = 30;

    [TransformPath("panel/btn_back")] private readonly IButton _backButton = null!;
    [TransformPath("panel/Award/daykLiveness/daykLivenumTex")] private readonly Text _dayLivenessText = null!;
    [TransformPath("panel/Award/weekLiveness/weekLivenumTex")] private readonly Text _weekLivenessText = null!;
    [TransformPath("panel/Award/Slider")] private readonly Slider _slider = null!;
    [TransformPath("panel/Award/Slider/ctrl_Box")] private readonly Node _box = null!;
    [TransformPath("panel/Award/Slider/ctrl_Box/dayAwardItem")] private readonly Node _dayAwardItem = null!;
    [TransformPath("panel/Award/weekLiveness/weekAwardBtn1")] private readonly Node _firstWeekAward = null!;
    [TransformPath("panel/Award/weekLiveness/weekAwardBtn2")] private readonly Node _secondWeekAward = null!;
    [TransformPath("panel/PageList")] private readonly IPageList _pageList = null!;

    private readonly List<(TaskMgr.Taskliveness Chest, Node Node)> _chests = [];

    private static TaskMgr taskMgr => Hub.TaskMgr;

    public override void Init()
    {
        base.Init();
        _backButton.onClick.AddListener(BackTrack);
        Follow(taskMgr.TasksChanged, DateShow);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        // Placing copies nodes and appends to _chests, so doing it at each opening would double
        // the chests.
        if (_chests.Count == 0) PlaceChests();
        taskMgr.Sendmsg_IsUpdate();
        DateShow();
        _pageList.Need<SpecialRadianIPageListHor>().SpecialIPageListAnim(eIPageListAnim.Horizontal, taskMgr.taskDataInfo.taskInfos.Count);
    }

    private void PlaceChests()
    {
        List<TaskMgr.Taskliveness> days = taskMgr.DayList;
        for (int i = 0; i < days.Count; i++)
        {
            // The first chest uses the node that already lies in the box; the others are copies of
            // it.
            Node chest = i == 0 ? _dayAwardItem : _dayAwardItem.Copy(_box);
            // The anchor is the chest's share of the highest points, as DayList is sorted: 30 of
            // 120 stands at 0.25, the last at 1. The cast keeps the division from dropping the
            // fraction.
            Vector2 place = new((float)days[i].standard / days[^1].standard, 0.5f);
            (chest.Rect!.AnchorMin, chest.Rect.AnchorMax) = (place, place);
            chest.Rect.AnchoredPosition = new Vector2(i == days.Count - 1 ? -BeforeEnd : -BeforePoints, 0);
            _chests.Add((days[i], chest));
        }
        // Zip pairs by position, so the weekly chest with the fewest points gets the first button,
        // and no more than two are shown.
        _chests.AddRange(taskMgr.WeekList.Zip([_firstWeekAward, _secondWeekAward]));
        foreach ((TaskMgr.Taskliveness chest, Node node) in _chests) node.Need<Text>("img_Score/tasknumTex").text = chest.standard.ToString();
    }

    private void DateShow()
    {
        // The signal is followed from Init on, before the first Open has placed the chests; until
        // then there is nothing to draw on.
        if (_chests.Count == 0) return;
        ShowPoints();
        // A copy, because claims and pushes sort the manager's list in place. The cells look tasks
        // up by index, and on the live list a card could come to claim another task than the one
        // it shows.
        List<TaskMgr.TaskInfo> tasks = [.. taskMgr.taskDataInfo.taskInfos];
        _pageList.Data(tasks.Count, TaskCell.Path, (index, cell) =>
            TaskCell.Show(cell, tasks[index], WayTo(tasks[index]), () => OnClickAward(tasks[index])));
        _pageList.MoveToItemByIndex(0);
    }

    private void ShowPoints()
    {
        TaskMgr.TaskDataInfo info = taskMgr.taskDataInfo;
        _dayLivenessText.text = info.dayLiveness.ToString();
        _weekLivenessText.text = info.weekLiveness.ToString();
        _slider.Value = (float)info.dayLiveness / taskMgr.DayList[^1].standard;
        foreach ((TaskMgr.Taskliveness chest, Node node) in _chests)
            RewardChest.Show(node, chest.itemId, chest.num, info.IsReached(chest), info.IsTaken(chest.id), () => GetDayLiveness(chest));
    }

    private void OnClickAward(TaskMgr.TaskInfo task)
    {
        TaskCell.PlayClaimSound();
        taskMgr.SendMsg_GetTaskExp(task, DateShow);
    }

    private void GetDayLiveness(TaskMgr.Taskliveness chest) => taskMgr.SendMsg_GetTaskAward(chest.id, () =>
    {
        // DateShow would also send the list back to its first card; a chest changes no task, so
        // the points are enough.
        ShowPoints();
        Hub.obtainMgr.AddObtainItem(chest.itemId, chest.num);
    });

    /// <summary>
    /// Null when PlaceOf finds no place, and TaskCell then hides the go button.
    /// </summary>
    private static Action? WayTo(LobbyTask task) =>
        LobbyJump.PlaceOf(task, isOfPass: false) is not EJump.None and var place ? () => LobbyJump.Go(place, Windows.Task, task) : null;
}

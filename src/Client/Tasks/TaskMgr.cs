/*
 * Keeps the player's daily and weekly tasks in step with the server. Enter builds the data from
 * the entry message, claims change it only after a successful reply, and pushes advance or replace
 * tasks. Every such change ends in a new count for the red point. Pushes then dispatch
 * TasksChanged, whereas claims report through their callback.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The tasks of the day and the week. Their points open chests.</summary>
public sealed partial class TaskMgr : LobbyManager
{
    public TaskMgr() => Hub.redPointMgr.RegisterRedPoint(Windows.Task);

    public LobbySignal TasksChanged { get; } = new();

    public TaskDataInfo taskDataInfo { get; private set; } = new(new roleInfo());

    /// <summary>In the order of their points.</summary>
    public List<Taskliveness> DayList => ChestsOf(LobbyTask.DayTask);

    public List<Taskliveness> WeekList => ChestsOf(LobbyTask.WeekTask);

    /// <summary>Has the server look whether a new day or week has begun; it tells so by a push.</summary>
    public void Sendmsg_IsUpdate() => Gateway.Send(new c2s_info_task_checkRefresh());

    /// <summary>
    /// The task's exp counts for the day and the week alike, whatever its type: 10 turns 45 and 210
    /// into 55 and 220. The callback runs last, so it sees the new points and order; after an error
    /// code nothing changes and it does not run.
    /// </summary>
    public void SendMsg_GetTaskExp(TaskInfo task, Action? callback = null) => Gateway.Request<s2c_info_task_getTaskExp>(
        new c2s_info_task_getTaskExp { TaskId = task.id }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            task.Claim();
            taskDataInfo.dayLiveness += task.exp;
            taskDataInfo.weekLiveness += task.exp;
            SortAndCount();
            callback?.Invoke();
        });

    public void SendMsg_GetTaskAward(int chest, Action? callback = null) => Gateway.Request<s2c_info_task_getTaskAward>(
        new c2s_info_task_getTaskAward { Id = chest }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            taskDataInfo.MarkTaken(chest);
            // Taking a chest moves no task, so the order stands and only the red point is counted
            // again.
            SetRemind();
            callback?.Invoke();
        });

    /// <summary>
    /// Makes a new list on each call, lowest points first; the window relies on the last one being
    /// the highest.
    /// </summary>
    private List<Taskliveness> ChestsOf(int type) =>
        [.. taskDataInfo.tasklivenesses.Values.Where(chest => chest.actAward == type).OrderBy(chest => chest.standard)];

    public override void Enter(s2c_connector_main_enter entry)
    {
        taskDataInfo = new TaskDataInfo(entry.Role);
        SortAndCount();
    }

    private void SortAndCount()
    {
        taskDataInfo.taskInfos.Sort();
        SetRemind();
    }

    /// <summary>
    /// Adds the tasks that are done but unclaimed to the chests that are reached but not taken: two
    /// and one give 3.
    /// </summary>
    private void SetRemind() => Hub.redPointMgr.SetRedPointNum(
        Windows.Task, taskDataInfo.taskInfos.Count(task => task.state == LobbyTask.Done) + taskDataInfo.tasklivenesses.Keys.Count(taskDataInfo.CanGetReward));

    [Push("//?OnTaskChanged ")]
    private void OnTaskChanged(s2c_onTaskChanged push)
    {
        taskDataInfo.Find(push.TaskId)?.Advance(push.Num);
        SortAndCount();
        TasksChanged.Dispatch();
    }

    [Push("//?OnTaskDailyRefresh ")]
    private void OnTaskDailyRefresh(s2c_onTaskDailyRefresh push)
    {
        taskDataInfo.dayLiveness = 0;
        Refresh(LobbyTask.DayTask, push.TaskIdArr);
    }

    [Push("//?OnTaskWeeklyRefresh ")]
    private void OnTaskWeeklyRefresh(s2c_onTaskWeeklyRefresh push)
    {
        taskDataInfo.weekLiveness = 0;
        Refresh(LobbyTask.WeekTask, push.TaskIdArr);
    }

    /// <summary>
    /// The caller sets the points to zero first, so that the count at the end does not find the
    /// chests reached by the old points.
    /// </summary>
    private void Refresh(int type, IReadOnlyList<int> tasks)
    {
        foreach (Taskliveness chest in ChestsOf(type)) taskDataInfo.MarkTaken(chest.id, isTaken: false);
        taskDataInfo.taskInfos.RemoveAll(task => task.type == type);
        taskDataInfo.taskInfos.AddRange(tasks.Select(task => new TaskInfo(task)));
        SortAndCount();
        TasksChanged.Dispatch();
    }
}

public sealed partial class UserNetData
{
    public TaskMgr TaskMgr => Get<TaskMgr>();
}

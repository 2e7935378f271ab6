/*
 * Sends the task requests of the pass and applies the server's replies and pushes to taskDate.
 * Each change of the tasks is followed by SortAndCount, and only then by the callback or signal,
 * so listeners find a sorted list and current badges.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class ZhanLingMgr
{
    /// <summary>Has the server look whether a new day or week has begun; it tells so by a push.</summary>
    public void SendMsg_GetTaskDate() => Gateway.Send(new c2s_info_task_checkRefresh());

    public void SendMsg_refreshMinerTask(ZhanLingTaskDateItem task, Action? callback = null) => Gateway.Request<s2c_info_task_refreshMinerTask>(
        new c2s_info_task_refreshMinerTask { TaskId = task.id }, reply =>
        {
            // On a refusal nothing changes and the callback is not run.
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            taskDate.Swap(task, reply.GetTaskId);
            SortAndCount();
            callback?.Invoke();
        });

    /// <summary>The points come with a push.</summary>
    public void SendMsg_FulfilATask(ZhanLingTaskDateItem task, Action? callback = null) => Gateway.Request<s2c_info_task_getMinerTaskExp>(
        new c2s_info_task_getMinerTaskExp { TaskId = task.id }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            // Marks the task only; level and points stay as they are until OnMinerExpChanged.
            task.Claim();
            SortAndCount();
            callback?.Invoke();
        });

    private void SortAndCount()
    {
        // Sorts the shared list in place, so indexes taken earlier no longer hold.
        taskDate.zLTaskDate.Sort();
        SetRemind();
    }

    [Push("//?OnMinerTaskChanged ")]
    private void OnMinerTaskChanged(s2c_onMinerTaskChanged push)
    {
        // Progress for a task that is not in the list is dropped, though the signal still goes
        // out.
        taskDate.Find(push.TaskId)?.Advance(push.Num);
        SortAndCount();
        TasksChanged.Dispatch();
    }

    [Push("//?OnMinerTaskDailyRefresh ")]
    private void OnMinerTaskDailyRefresh(s2c_onMinerTaskDailyRefresh push) => Renew(LobbyTask.DayTask, push.TaskIdArr, DayTasksRenewed);

    [Push("//?OnMinerTaskWeeklyRefresh ")]
    private void OnMinerTaskWeeklyRefresh(s2c_onMinerTaskWeeklyRefresh push) => Renew(LobbyTask.WeekTask, push.TaskIdArr, WeekTasksRenewed);

    /// <summary>
    /// Sets the flag alone, without a signal, so an open window is not redrawn by it.
    /// </summary>
    [Push("//?OnMinerStop")]
    private void OnMinerStop(s2c_onMinerStop _) => taskDate.isend = true;

    private void Renew(int type, IEnumerable<int> tasks, LobbySignal renewed)
    {
        taskDate.Renew(type, tasks);
        SortAndCount();
        renewed.Dispatch();
    }
}

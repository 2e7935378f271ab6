/*
 * Turns a row of the task table into a task, taking the first type value as its goal count.
 */
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class TaskMgr
{
    public sealed class TaskInfo : LobbyTask
    {
        public TaskInfo(int task)
        {
            if (SqliteHelper.DB.FindRow<Taskgame>(task) is not { } row)
            {
                // Without a row the task keeps id 0 and Deed.None, but it still stands in the
                // list.
                BDebug.Log("任务表中没有id" + task, LogType.UI);
                return;
            }
            (id, type, exp, tabletaskName) = (row.Id, row.TaskClass, row.ActiveValue, row.TaskDes);
            (jumpPanel, jumpPanelId, rate) = ((Deed)row.TaskType, row.TaskTypeValue, row.TaskTypeValue.FirstOrDefault());
        }
    }
}

using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class TaskMgr
{
    /// <summary>A chest that opens at so many points.</summary>
    /// <param name="actAward">Whose points: 1 the day's, 2 the week's.</param>
    public sealed record Taskliveness(int id, int standard, int actAward, int itemId, int num);

    /// <summary>The player's tasks, and the points that he has earned with them.</summary>
    public sealed class TaskDataInfo
    {
        private int _awardGet;

        public TaskDataInfo(roleInfo role)
        {
            (dayLiveness, weekLiveness, _awardGet) = (role.TaskInfo?.DayExp ?? 0, role.TaskInfo?.WeekExp ?? 0, role.TaskInfo?.AwardGet ?? 0);
            taskInfos = [.. role.TaskIdArr.Select(task => new TaskInfo(task))];
            foreach (I_task progress in role.Tasks)
            {
                if (Find(progress.TaskId) is { } task) task.Advance(progress.Num, progress.HasGet == 1);
                else BDebug.Log($"没有找到任务id:{progress.TaskId}", LogType.DB);
            }
            List<Activevalue> chests = SqliteHelper.DB.GetTable<Activevalue>();
            if (chests.Count == 0) BDebug.Log("活跃度读表异常", LogType.DB);
            tasklivenesses = chests.ToDictionary(
                row => row.Id, row => new Taskliveness(row.Id, row.ActiveValue, row.ActiveValueType, row.ActAward, row.ActAwardNum));
        }

        public int dayLiveness { get; set; }

        public int weekLiveness { get; set; }

        /// <summary>Bit n: chest n has been taken.</summary>
        public int AwardGet => _awardGet;

        public List<TaskInfo> taskInfos { get; }

        /// <summary>Every chest by its number. Those of the day come first.</summary>
        public IReadOnlyDictionary<int, Taskliveness> tasklivenesses { get; }

        public TaskInfo? Find(int task) => taskInfos.Find(known => known.id == task);

        public bool IsReached(Taskliveness chest) => (chest.actAward == LobbyTask.DayTask ? dayLiveness : weekLiveness) >= chest.standard;

        public bool IsTaken(int chest) => BitTool.GetBit(_awardGet, chest) != 0;

        public bool CanGetReward(int chest) => tasklivenesses.TryGetValue(chest, out Taskliveness? found) && IsReached(found) && !IsTaken(chest);

        public void MarkTaken(int chest, bool isTaken = true) => BitTool.SetBit(ref _awardGet, chest, isTaken);
    }
}

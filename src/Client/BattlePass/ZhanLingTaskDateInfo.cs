using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The tasks of the battle pass, and how often they may still be swapped.</summary>
public sealed class ZhanLingTaskDateInfo
{
    private readonly int[] _used;

    public ZhanLingTaskDateInfo(roleInfo.Types.IminerInfo pass)
    {
        _used = [pass.Refreshed.ElementAtOrDefault(0), pass.Refreshed.ElementAtOrDefault(1)];
        isend = pass.MinerStop;
        Add(pass.IdArr);
        foreach (I_task progress in pass.Tasks)
        {
            if (Find(progress.TaskId) is { } task) task.Advance(progress.Num, progress.HasGet == 1);
            else BDebug.Log("数据异常", "red", LogType.UI);
        }
    }

    /// <summary>In the order in which they are shown.</summary>
    public List<ZhanLingTaskDateItem> zLTaskDate { get; } = [];

    /// <summary>The season is about to end.</summary>
    public bool isend { get; set; }

    public static int Allowed(LobbyTask task) => ZhanLingMgr.Prices.MostSwaps(task.type == LobbyTask.DayTask);

    public int Price(LobbyTask task) => ZhanLingMgr.Prices.Swap(task.type == LobbyTask.DayTask, Used(task));

    public int Used(LobbyTask task) => _used.ElementAtOrDefault(task.type - 1);

    public ZhanLingTaskDateItem? Find(int task) => zLTaskDate.Find(known => known.id == task);

    /// <summary>A new day or week has its own tasks and swaps.</summary>
    public void Renew(int type, IEnumerable<int> tasks)
    {
        _used[type - 1] = 0;
        zLTaskDate.RemoveAll(task => task.type == type);
        Add(tasks);
    }

    public void Swap(ZhanLingTaskDateItem old, int fresh)
    {
        if (old.type <= _used.Length) _used[old.type - 1]++;
        zLTaskDate.Remove(old);
        Add([fresh]);
    }

    private void Add(IEnumerable<int> tasks)
    {
        foreach (int task in tasks)
        {
            if (SqliteHelper.DB.FindRow<Minertask>(task) is { } row) zLTaskDate.Add(new ZhanLingTaskDateItem(row));
            else BDebug.Log("Minertask表异常" + task, "red", LogType.UI);
        }
    }
}

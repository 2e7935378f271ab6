/*
 * Counts deeds towards a player's tasks, turns finished tasks into points and opens chests for
 * those points. The choice and progress of tasks lie with TaskList, which works on the lists in
 * the player's role; points and opened chests are kept in Role.TaskInfo. OnNewDay resets the daily
 * half, and the weekly half only when a week begins.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Daily and weekly tasks, and the chests that their points open.</summary>
internal sealed class Tasks : Feature
{
    private const int Daily = 1, Weekly = 2;
    private const int DailyCount = 8, WeeklyCount = 4;

    private readonly TaskList _list;

    public Tasks(World world) : base(world)
    {
        _list = new TaskList(world, Tables.All<Taskgame>().Select(row => new TaskRow(row.Id, row.TaskClass, row.TaskWeight, row.MustGet == 1,
            (Deed)row.TaskType, row.TaskTypeValue, row.TaskReject, row.AddupOnetime == 1, row.ActiveValue)));
    }

    public void Count(Player player, Deed deed, int times, int subject)
    {
        foreach (I_task task in _list.Count(player.Role.TaskIdArr, player.Role.Tasks, deed, times, subject))
            player.Push(new s2c_onTaskChanged { TaskId = task.TaskId, Num = task.Num }, ("task", task.TaskId));
    }

    /// <summary>New tasks are pushed as they are drawn, at midnight: there is nothing to catch up with.</summary>
    public void CheckDay(Player player, c2s_info_task_checkRefresh request) => World.StartDay(player);

    public s2c_info_task_getTaskExp TakePoints(Player player, c2s_info_task_getTaskExp request)
    {
        TaskRow row = _list.Get(player.Role.TaskIdArr, request.TaskId);
        TaskList.Take(player.Role.Tasks, row);
        // Points of either class go into both sums: a daily task worth 10 also brings the weekly
        // chests 10 nearer.
        player.Role.TaskInfo.DayExp += row.Points;
        player.Role.TaskInfo.WeekExp += row.Points;
        return new s2c_info_task_getTaskExp { TaskId = row.Id, GetExp = row.Points };
    }

    public s2c_info_task_getTaskAward OpenChest(Player player, c2s_info_task_getTaskAward request)
    {
        Activevalue chest = Tables.Get<Activevalue>(request.Id);
        roleInfo.Types.ItaskInfo info = player.Role.TaskInfo;
        // The shift binds tighter than the &, so this tests the one bit of the chest: id 3 tests
        // the value 8. Daily and weekly chests share AwardGet, so their ids must differ and stay
        // below 32.
        Refusal.If((info.AwardGet & 1 << chest.Id) != 0, Code.TakenAlready);
        Refusal.If((chest.ActiveValueType == Daily ? info.DayExp : info.WeekExp) < chest.ActiveValue, Code.ConditionNotMet);
        info.AwardGet |= 1 << chest.Id;
        World.Belongings.Give(player, chest.ActAward, chest.ActAwardNum);
        return new s2c_info_task_getTaskAward { Id = chest.Id };
    }

    public override void OnNewDay(Player player, bool isNewWeek)
    {
        roleInfo.Types.ItaskInfo info = player.Role.TaskInfo;
        info.DayExp = 0;
        player.Push(new s2c_onTaskDailyRefresh { TaskIdArr = { Renew(player, Daily, DailyCount) } });
        if (!isNewWeek) return;
        info.WeekExp = 0;
        player.Push(new s2c_onTaskWeeklyRefresh { TaskIdArr = { Renew(player, Weekly, WeeklyCount) } });
    }

    private int[] Renew(Player player, int taskClass, int count)
    {
        // Only the bits of this class are cleared, so a weekly chest opened on Monday stays taken
        // when the daily ones close again on Tuesday.
        foreach (Activevalue chest in Tables.All<Activevalue>().Where(chest => chest.ActiveValueType == taskClass)) player.Role.TaskInfo.AwardGet &= ~(1 << chest.Id);
        return _list.Renew(player.Role.TaskIdArr, player.Role.Tasks, taskClass, count);
    }
}

/*
 * Enters the lobby with a made-up battle pass and checks its rewards, red points and task swaps.
 * The Enter overload wraps the pass into the player's role data; messages and pushes then change
 * the state, which the tests read back from the manager at once, without running frames.
 */
using CsMsg;
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class BattlePassTests : LobbyTest
{
    private static ZhanLingMgr Pass => Hub.zhanLingMgr;

    private static void Enter(roleInfo.Types.IminerInfo pass) => Enter(new roleInfo { MinerInfo = pass });

    [Fact]
    public void Rewards_wait_on_open_lanes_up_to_the_level()
    {
        // The taken rewards are bits, 30 levels to a number: 0b110 stands for levels 1 and 2, and
        // the lowest bit of the second number for level 30.
        Enter(new roleInfo.Types.IminerInfo { Lv = 30, Award1 = { 0b110, 1 }, Unlocked = { 0, 0 } });
        ZhanLingDateInfo track = Pass.zhanLingDate;
        Assert.Equal([1, 2, 30], Enumerable.Range(1, 30).Where(level => track.Convert(0, level)!.isHave));
        // 30 levels less the 3 taken. Unlocking below adds the 30 of lane 1, which makes 57.
        Assert.Equal(27, Hub.redPointMgr.GetRedPointNum((Windows.ZhanLing, "zhanling")));
        Assert.False(track.CanGetReward(1, 1));
        Pass.SendMsg_unlockMiner(0);
        Assert.Equal(57, Hub.redPointMgr.GetRedPointNum((Windows.ZhanLing, "zhanling")));
        Pass.SendMsg_GetAward(1, 7);
        Assert.Equal((true, false), (track.Convert(1, 7)!.isHave, track.CanGetReward(1, 7)));
    }

    [Fact]
    public void A_swap_counts_for_its_day_or_week()
    {
        Enter(new roleInfo.Types.IminerInfo { Lv = 1, IdArr = { 2, 3, 51, 91 }, Refreshed = { 1, 0 }, Tasks = { new I_task { TaskId = 3, Num = 1 } } });
        ZhanLingTaskDateInfo tasks = Pass.taskDate;
        ZhanLingTaskDateItem daily = tasks.Find(2)!, season = tasks.Find(91)!;
        // Both tasks were fetched beforehand, because the swap takes task 2 off the list. The
        // day's count goes from 1 to 2 and the week's stays 0.
        Pass.SendMsg_refreshMinerTask(daily);
        Assert.Equal((2, 0), (tasks.Used(daily), tasks.Used(tasks.Find(51)!)));
        Assert.Null(tasks.Find(2));
        Assert.Equal((false, false), (season.CanSwap, tasks.Find(51)!.CanSwap));
    }

    [Fact]
    public void A_new_day_changes_only_the_tasks_and_swaps_of_the_day()
    {
        Enter(new roleInfo.Types.IminerInfo { Lv = 1, IdArr = { 2, 3, 52, 91 }, Refreshed = { 3, 1 } });
        Hub.Pushes.Run(new s2c_onMinerTaskDailyRefresh { TaskIdArr = { 4, 5 } });
        // Tasks 2 and 3 gave way to 4 and 5, while 52 and 91 stayed. The order of the list is
        // checked too.
        Assert.Equal([91, 52, 5, 4], Pass.taskDate.zLTaskDate.Select(task => task.id));
        Assert.Equal((0, 1), (Pass.taskDate.Used(Pass.taskDate.Find(4)!), Pass.taskDate.Used(Pass.taskDate.Find(52)!)));
    }
}

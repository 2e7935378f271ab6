/*
 * Checks the task list, its points, its chests and its badge in TaskMgr. The constructor enters
 * with a fixed state, and the tests then claim something or push a change, a new day or a new
 * week. The order of taskInfos is part of what is checked, since it must be sorted again after
 * such news.
 */
using CsMsg;
using Valley.Client;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class TaskTests : LobbyTest
{
    private static TaskMgr.TaskDataInfo Tasks => Hub.TaskMgr.taskDataInfo;

    private static int Badge => Hub.redPointMgr.GetRedPointNum(Windows.Task);

    /// <summary>
    /// The state mixes the cases: task 2 is claimed, 3 and 8 can be claimed, 5 has no progress and
    /// 51 stands at 19, one short of its goal.
    /// </summary>
    public TaskTests() => Enter(new roleInfo
    {
        TaskInfo = new roleInfo.Types.ItaskInfo { DayExp = 60, WeekExp = 100, AwardGet = 0b10 },
        TaskIdArr = { 2, 3, 5, 8, 51 },
        Tasks = { new I_task { TaskId = 2, HasGet = 1 }, new I_task { TaskId = 3, Num = 1 }, new I_task { TaskId = 8, Num = 4 }, new I_task { TaskId = 51, Num = 19 } },
    });

    [Fact]
    public void What_can_be_claimed_comes_first_and_counts_with_the_chests()
    {
        // Claimable tasks come first, then unfinished ones, then claimed ones, with the higher id
        // first within a group: 8 and 3, 51 and 5, 2.
        Assert.Equal([8, 3, 51, 5, 2], Tasks.taskInfos.Select(task => task.id));
        // Two claimable tasks and two chests that can be opened.
        Assert.Equal(2 + 2, Badge);
    }

    [Fact]
    public void A_claimed_task_brings_points_for_the_day_and_the_week()
    {
        Hub.TaskMgr.SendMsg_GetTaskExp(Tasks.Find(3)!);
        // The points are read from the table, so the sums hold whatever value it gives.
        int points = SqliteHelper.DB.FindRow<Taskgame>(3)!.ActiveValue;
        Assert.Equal((60 + points, 100 + points, LobbyTask.Claimed), (Tasks.dayLiveness, Tasks.weekLiveness, Tasks.Find(3)!.state));
        // The twentieth step completes task 51, which moves ahead of 8.
        Hub.Pushes.Run(new s2c_onTaskChanged { TaskId = 51, Num = 20 });
        Assert.Equal([51, 8], Tasks.taskInfos.Take(2).Select(task => task.id));
        // Late progress must not make a claimed task claimable again.
        Hub.Pushes.Run(new s2c_onTaskChanged { TaskId = 3, Num = 2 });
        Assert.Equal(LobbyTask.Claimed, Tasks.Find(3)!.state);
    }

    [Fact]
    public void A_new_day_leaves_the_week_alone()
    {
        Hub.TaskMgr.SendMsg_GetTaskAward(4);
        Hub.Pushes.Run(new s2c_onTaskDailyRefresh { TaskIdArr = { 1, 7, 9, 10, 11 } });
        Assert.Equal([51, 11, 10, 9, 7, 1], Tasks.taskInfos.Select(task => task.id));
        // Day points fall to 0 and chest 1 is not taken, while the 100 week points, the taken
        // chest 4 and the 19 steps of task 51 remain.
        Assert.Equal((0, 100, false, true, 19), (Tasks.dayLiveness, Tasks.weekLiveness, Tasks.IsTaken(1), Tasks.IsTaken(4), Tasks.Find(51)!.rateAt));
        // A further day replaces the tasks of the one before; only the weekly 51 is carried over.
        Hub.Pushes.Run(new s2c_onTaskDailyRefresh { TaskIdArr = { 7 } });
        Assert.Equal([51, 7], Tasks.taskInfos.Select(task => task.id));
        Hub.Pushes.Run(new s2c_onTaskWeeklyRefresh { TaskIdArr = { 52 } });
        Assert.Equal((0, false), (Tasks.weekLiveness, Tasks.IsTaken(4)));
    }

    [Theory]
    [InlineData(13, "赢1场对局（战士出战）")]
    [InlineData(5, "击败8名英雄")]
    public void A_name_tells_the_goal(int task, string name) => Assert.Equal(name, new TaskMgr.TaskInfo(task).TaskName);

    [Fact]
    public void A_task_for_archers_shows_an_archer()
    {
        const int Archer = 4, WinAsArcher = 14;
        IEnumerable<Hero> archers = SqliteHelper.DB.GetTable<Hero>().Where(hero => hero.Occupation == Archer);
        // The first skin of any archer will do, so the test does not depend on which one is
        // picked.
        Assert.Contains(new TaskMgr.TaskInfo(WinAsArcher).Sign, archers.Select(hero => ChooseHeroMgr.FigureOf(hero.HeroSkin[0])));
    }
}

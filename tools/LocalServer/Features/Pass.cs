/*
 * Runs the battle pass that lives in player.Role.MinerInfo. Deeds arrive in Count and move the
 * tasks on; TakeExperience turns a task into points, AddExperience turns points into levels, and
 * TakeAward hands out the prize of a level that has been reached. Daily, weekly and season tasks
 * share one list of ids and are told apart by the class of their row. StartSeason replaces the
 * whole pass, while OnNewDay renews only the daily and weekly tasks. Diamonds buy the second
 * track, levels and swaps.
 */
using CsMsg;
using Google.Protobuf.Collections;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>The battle pass: levels, three tracks of rewards, and tasks of its own.</summary>
internal sealed class Pass : Feature
{
    /// <summary>
    /// The classes count from 1 and Refreshed from 0, so a class is looked up there at its number
    /// less one.
    /// </summary>
    private const int Daily = 1, Weekly = 2, Season = 3;
    private const int DailyCount = 3, WeeklyCount = 5;
    /// <summary>
    /// A position in Unlocked, which has no entry for the first track: the second is at 0 and the
    /// third at 1.
    /// </summary>
    private const int SecondTrack = 0;
    private const int Open = 1;

    private readonly TaskList _list;
    private readonly int _highestLevel;
    private readonly PassPrices _prices;

    public Pass(World world) : base(world)
    {
        _list = new TaskList(world, Tables.All<Minertask>().Select(row => new TaskRow(row.Id, row.MinerClass, row.MinerWeight, row.MustGet == 1,
            (Deed)row.MinerType, row.MinerTypeValue, row.MinerReject, row.AddupOnetime == 1, row.MinerValue)));
        // The number of rows serves as the highest level, so the table needs one row for each
        // level, without gaps.
        _highestLevel = Tables.All<Minerreward>().Count;
        _prices = new PassPrices(Tables.Common);
    }

    public void Count(Player player, Deed deed, int times, int subject)
    {
        foreach (I_task task in _list.Count(player.Role.MinerInfo.IdArr, player.Role.MinerInfo.Tasks, deed, times, subject))
            player.Push(new s2c_onMinerTaskChanged { TaskId = task.TaskId, Num = task.Num }, ("pass task", task.TaskId));
    }

    public void AddExperience(Player player, int by)
    {
        roleInfo.Types.IminerInfo pass = player.Role.MinerInfo;
        pass.Exp += by;
        // The row of a level says what it costs to leave it. If level 1 costs 100 and level 2
        // costs 150, a player at level 1 with 80 points who gains 200 has 280, pays 100 and then
        // 150, and stands at level 3 with 30.
        while (pass.Lv < _highestLevel && pass.Exp >= Tables.Get<Minerreward>(pass.Lv).KgExp)
        {
            pass.Exp -= Tables.Get<Minerreward>(pass.Lv).KgExp;
            pass.Lv++;
        }
        // There is nothing to climb to from the highest level, so points above the cost in its row
        // are dropped.
        if (pass.Lv == _highestLevel) pass.Exp = Math.Min(pass.Exp, Tables.Get<Minerreward>(pass.Lv).KgExp);
        TellLevel(player);
    }

    public s2c_info_task_getMinerTaskExp TakeExperience(Player player, c2s_info_task_getMinerTaskExp request)
    {
        TaskRow row = _list.Get(player.Role.MinerInfo.IdArr, request.TaskId);
        // Comes before the points, so a refusal here leaves the experience as it was.
        TaskList.Take(player.Role.MinerInfo.Tasks, row);
        AddExperience(player, row.Points);
        World.Deeds.Count(player, Deed.PassTaskClaimed);
        return new s2c_info_task_getMinerTaskExp();
    }

    public s2c_info_task_getMinerAward TakeAward(Player player, c2s_info_task_getMinerAward request)
    {
        roleInfo.Types.IminerInfo pass = player.Role.MinerInfo;
        // The request counts the tracks from 1. The first is open to everybody; the other two look
        // at Unlocked, at their number less two.
        Minerreward row = Tables.Get<Minerreward>(request.Id);
        (RepeatedField<int> taken, bool isOpen, int item, int count) = request.Index switch
        {
            1 => (pass.Award1, true, row.Prize1, row.PrizeNum1),
            2 => (pass.Award2, pass.Unlocked[0] == Open, row.Prize2, row.PrizeNum2),
            3 => (pass.Award3, pass.Unlocked[1] == Open, row.Prize3, row.PrizeNum3),
            _ => throw new Refusal(Code.NotPossible),
        };
        // An item of 0 means that this track has no prize at this level.
        Refusal.If(!isOpen || pass.Lv < row.KgLevel || item == 0, Code.ConditionNotMet);
        Flags.Take(taken, request.Id);
        World.Belongings.Give(player, item, count);
        return new s2c_info_task_getMinerAward();
    }

    /// <summary>The third track is not for sale.</summary>
    public s2c_info_task_unlockMiner UnlockTrack(Player player, c2s_info_task_unlockMiner request)
    {
        RepeatedField<int> unlocked = player.Role.MinerInfo.Unlocked;
        // The index counts from 0 here and from 1 in TakeAward, so the second track is 0 in this
        // request and 2 in that one.
        Refusal.If(request.Index != SecondTrack, Code.NotOnSale);
        Refusal.If(unlocked[SecondTrack] == Open, Code.OwnedAlready);
        World.Wallet.Pay(player, Currency.Diamonds, _prices.SecondTrack);
        unlocked[SecondTrack] = Open;
        return new s2c_info_task_unlockMiner();
    }

    public s2c_info_task_buyMinerLv BuyLevels(Player player, c2s_info_task_buyMinerLv request)
    {
        roleInfo.Types.IminerInfo pass = player.Role.MinerInfo;
        Refusal.If(request.Num < 1, Code.NotPossible);
        // At level 8 of 10 two levels can be bought and three are refused. Subtracting on this
        // side keeps a huge Num from overflowing, as pass.Lv + Num could.
        Refusal.If(request.Num > _highestLevel - pass.Lv, Code.HighestLevel);
        World.Wallet.Pay(player, Currency.Diamonds, _prices.Levels(request.Num));
        // Only the level moves; the points gathered so far are kept.
        pass.Lv += request.Num;
        TellLevel(player);
        return new s2c_info_task_buyMinerLv();
    }

    public s2c_info_task_refreshMinerTask Swap(Player player, c2s_info_task_refreshMinerTask request)
    {
        roleInfo.Types.IminerInfo pass = player.Role.MinerInfo;
        TaskRow old = _list.Get(pass.IdArr, request.TaskId);
        Refusal.If(old.Class is not (Daily or Weekly), Code.NotPossible);
        // The swaps made since the last renewal count against the limit and also enter into the
        // price of the next one.
        int used = pass.Refreshed[old.Class - 1];
        Refusal.If(used >= _prices.MostSwaps(old.Class == Daily), Code.NoSwapsLeft);
        // Draws by weight among tasks of the same class that the player does not have yet. It is
        // done before the payment, so nothing is charged when no task is left.
        TaskRow fresh = World.Chests.Pick([.. _list.OfClass(old.Class).Where(row => !pass.IdArr.Contains(row.Id))], row => row.Weight) ?? throw new Refusal(Code.NoSwapsLeft);
        World.Wallet.Pay(player, Currency.Diamonds, _prices.Swap(old.Class == Daily, used));
        pass.Refreshed[old.Class - 1]++;
        TaskList.Replace(pass.IdArr, pass.Tasks, [old.Id], [fresh.Id]);
        return new s2c_info_task_refreshMinerTask { GetTaskId = fresh.Id };
    }

    public void StartSeason(Player player)
    {
        player.Role.MinerInfo = NewRole.NewPass(Tables);
        // Season tasks are handed out all at once and cannot be swapped. Daily ones are not set
        // here; they come with OnNewDay.
        player.Role.MinerInfo.IdArr.Add(_list.OfClass(Season).Select(row => row.Id));
        Renew(player, Weekly, WeeklyCount);
    }

    public override void OnNewDay(Player player, bool isNewWeek)
    {
        // Renew runs while the message is being built, so the ids pushed are those just drawn.
        player.Push(new s2c_onMinerTaskDailyRefresh { TaskIdArr = { Renew(player, Daily, DailyCount) } });
        if (isNewWeek) player.Push(new s2c_onMinerTaskWeeklyRefresh { TaskIdArr = { Renew(player, Weekly, WeeklyCount) } });
    }

    private static void TellLevel(Player player) =>
        player.Push(new s2c_onMinerExpChanged { Lv = player.Role.MinerInfo.Lv, Exp = player.Role.MinerInfo.Exp }, "pass level");

    private int[] Renew(Player player, int taskClass, int count)
    {
        roleInfo.Types.IminerInfo pass = player.Role.MinerInfo;
        // New tasks bring a new allowance of swaps, for this class only.
        pass.Refreshed[taskClass - 1] = 0;
        return _list.Renew(pass.IdArr, pass.Tasks, taskClass, count);
    }
}

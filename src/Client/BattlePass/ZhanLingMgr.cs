/*
 * Keeps the player's pass state and is the one place that exchanges it with the server. Enter
 * builds the state from the login data; afterwards replies and pushes alter it. Each change that
 * can affect what is claimable ends in SetRemind, which recounts both badges, before callbacks or
 * signals let the windows redraw.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The battle pass: levels with rewards in three lanes, and tasks of its own.</summary>
public sealed partial class ZhanLingMgr : LobbyManager
{
    private const string RewardBadge = "zhanling", TaskBadge = "task";

    /// <summary>In the order of the window's tabs.</summary>
    public static readonly string[] Badges = [RewardBadge, TaskBadge];

    public ZhanLingMgr()
    {
        // Registered on construction, ahead of the first SetRemind, which comes with Enter.
        foreach (string badge in Badges) Hub.redPointMgr.RegisterRedPoint((Windows.ZhanLing, badge));
    }

    public LobbySignal LevelChanged { get; } = new();

    /// <summary>The player has come further in one.</summary>
    public LobbySignal TasksChanged { get; } = new();

    public LobbySignal DayTasksRenewed { get; } = new();

    public LobbySignal WeekTasksRenewed { get; } = new();

    public static PassPrices Prices { get; } = new(CommonTableTool.ValueOf);

    /// <summary>
    /// Starts from an empty message, so readers before Enter find level 0 and only the first lane
    /// open instead of null.
    /// </summary>
    public ZhanLingDateInfo zhanLingDate { get; private set; } = new(new());

    public ZhanLingTaskDateInfo taskDate { get; private set; } = new(new());

    /// <param name="lane">From 0.</param>
    /// <param name="level">From 1.</param>
    public void SendMsg_GetAward(int lane, int level, Action? callback = null) => Gateway.Request<s2c_info_task_getMinerAward>(
        new c2s_info_task_getMinerAward { Index = lane + 1, Id = level }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            // Marked before SetRemind, or the badge would still count this reward. Lane and level
            // must name an existing entry, as Convert gives null outside the table.
            zhanLingDate.Convert(lane, level)!.isHave = true;
            SetRemind();
            callback?.Invoke();
        });

    /// <param name="lane">0 is the first one that has to be bought.</param>
    public void SendMsg_unlockMiner(int lane, Action? callback = null) => Gateway.Request<s2c_info_task_unlockMiner>(
        new c2s_info_task_unlockMiner { Index = lane }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            // Counted from the second lane: 0 here opens unlockWay[1], the lane that the rewards
            // page knows as 1.
            zhanLingDate.unlockWay[lane + 1] = true;
            SetRemind();
            callback?.Invoke();
        });

    /// <summary>The new level comes with a push.</summary>
    public void SendMsg_BuyMinerLv(int num, Action? callback = null) => Gateway.Request<s2c_info_task_buyMinerLv>(
        new c2s_info_task_buyMinerLv { Num = num }, reply =>
        {
            // Nothing is changed locally, so the callback may run while zhanLingDate still holds
            // the old level.
            if (ErrCodeMgr.CodeIsTrue(reply.Code)) callback?.Invoke();
        });

    public override void Enter(s2c_connector_main_enter entry)
    {
        // A player without pass data gets an empty pass. Both objects are replaced, so references
        // to the former ones go stale and should be read anew from the manager.
        roleInfo.Types.IminerInfo pass = entry.Role.MinerInfo ?? new();
        zhanLingDate = new ZhanLingDateInfo(pass);
        taskDate = new ZhanLingTaskDateInfo(pass);
        SortAndCount();
    }

    private void SetRemind()
    {
        // Counts rewards, not levels: a level with something to take in two open lanes adds 2.
        Hub.redPointMgr.SetRedPointNum((Windows.ZhanLing, RewardBadge), zhanLingDate.Claimable);
        Hub.redPointMgr.SetRedPointNum((Windows.ZhanLing, TaskBadge), taskDate.zLTaskDate.Count(task => task.state == LobbyTask.Done));
    }

    [Push("//?OnMinerExpChanged ")]
    private void OnMinerExpChanged(s2c_onMinerExpChanged push)
    {
        // The push carries the resulting level and points, not a gain, so they replace the old
        // values.
        zhanLingDate.SetLevel(push.Lv, push.Exp);
        SetRemind();
        LevelChanged.Dispatch();
    }
}

public sealed partial class UserNetData
{
    public ZhanLingMgr zhanLingMgr => Get<ZhanLingMgr>();
}

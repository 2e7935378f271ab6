using CsMsg;
using Valley.Foundation;
using static CsMsg.s2c_info_activity_getList.Types;

namespace Valley.Servers;

/// <summary>
/// Activities run for two weeks, then they begin anew under other ids. A player's first run starts with his first day, or
/// whoever comes late could never reach its last gifts.
/// </summary>
internal sealed partial class Activities(World world) : Feature(world)
{
    private const int RunDays = 14, IdsOfARun = 10;
    private const int ScoreOfABattle = 10;

    /// <summary>Those of the last runs: after a clock that was wrong has been set right they are needed again.</summary>
    private const int MostKept = 30;

    private readonly I_activityObj _plan = ActivityPlan.Of(world.Tables);

    /// <summary>A changed sign-in, luck or investment is also named as dropped, because clients only add those.</summary>
    public s2c_info_activity_getList List(Player player, c2s_info_activity_getList request)
    {
        I_activityObj now = Current(player);
        Dictionary<int, int> held = request.List.DistinctBy(one => one.Id).ToDictionary(one => one.Id, one => one.Time);
        I_activityObj changed = new();
        s2c_info_activity_getList reply = new();
        changed.Sign7.Add(now.Sign7.Where(one => IsNews(one.Base)));
        changed.DailyLuck.Add(now.DailyLuck.Where(one => IsNews(one.Base)));
        changed.InvestDiamond.Add(now.InvestDiamond.Where(one => IsNews(one.Base)));
        reply.DelIds.Add(changed.Sign7.Select(one => one.Base).Concat(changed.DailyLuck.Select(one => one.Base)).Concat(changed.InvestDiamond.Select(one => one.Base))
            .Select(info => info.Id).Where(held.ContainsKey));
        changed.TurnTable.Add(now.TurnTable.Where(one => IsNews(one.Base)));
        changed.Exchange.Add(now.Exchange.Where(one => IsNews(one.Base)));
        reply.DelIds.Add(held.Keys.Where(id => id / IdsOfARun != RunOf(player)));
        if (changed.CalculateSize() > 0) reply.Changed = changed;
        return reply;

        bool IsNews(I_activityInfo info) => !held.TryGetValue(info.Id, out int time) || time != info.Time;
    }

    public void Count(Player player, Deed deed, int times)
    {
        if (deed is Deed.Battle or Deed.Win) AddScore(player, times * ScoreOfABattle);
        CountForExchange(player, deed, times);
    }

    /// <summary>Runs that are long over are forgotten; each day with a login counts for the sign-in.</summary>
    public override void OnNewDay(Player player, bool isNewWeek)
    {
        foreach (int old in player.Account.Activities.Keys.Order().SkipLast(MostKept).ToArray()) player.Account.Activities.Remove(old);
        foreach (I_info_sign7 sign in _plan.Sign7) Change(player, sign.Base).Days++;
        foreach (I_activityInfo info in _plan.DailyLuck.Select(one => one.Base).Concat(_plan.TurnTable.Select(one => one.Base))) Change(player, info).HasDrawn = false;
    }

    /// <summary>The activities of this run with what the player has done in them.</summary>
    private I_activityObj Current(Player player)
    {
        I_activityObj now = _plan.Clone();
        foreach (I_info_sign7 one in now.Sign7)
        {
            ActivityState state = Date(player, one.Base);
            (one.Days, one.Get) = (state.Days, state.Taken);
        }
        foreach (I_info_dailyLuck one in now.DailyLuck)
        {
            ActivityState state = Date(player, one.Base);
            (one.Num, one.Get) = (state.Draws, state.HasDrawn ? 1 : 0);
        }
        foreach (I_info_investDiamond one in now.InvestDiamond)
        {
            ActivityState state = Date(player, one.Base);
            (one.MyGet, one.MyScore) = (state.Taken, state.HasInvested ? state.Score : -1);
        }
        foreach (I_info_turnTable one in now.TurnTable)
        {
            ActivityState state = Date(player, one.Base);
            (one.Times, one.FreeUsed) = (state.Draws, state.HasDrawn);
        }
        foreach (I_info_exchange one in now.Exchange)
        {
            ActivityState state = Date(player, one.Base);
            one.ListExchangeMe.Add(state.Exchanges.Select(done => new I_info_exchange.Types.I_exhangeMe { Id = done.Key, Times = done.Value }));
            one.ListTaskMe.Add(state.Progress.Select(done => new I_info_exchange.Types.I_exhangeTaskMe { Id = done.Key, Num = done.Value, Get = state.TasksTaken.Contains(done.Key) ? 1 : 0 }));
        }
        return now;
    }

    private ActivityState Date(Player player, I_activityInfo info)
    {
        ActivityState state = StateOf(player, IdOf(player, info));
        (info.Id, info.Time) = (IdOf(player, info), state.Stamp);
        int firstDay = player.Account.FirstDay + RunOf(player) * RunDays;
        (info.StartTime, info.EndTime) = (World.Midnight(firstDay), World.Midnight(firstDay + RunDays) - 1);
        return state;
    }

    /// <summary>What an activity of the plan is called in the player's run.</summary>
    public int IdNow(Player player, int id) => RunOf(player) * IdsOfARun + id;

    private int IdOf(Player player, I_activityInfo info) => IdNow(player, info.Id);

    private int RunOf(Player player) => (World.Today - player.Account.FirstDay) / RunDays;

    private static ActivityState StateOf(Player player, int id)
    {
        if (player.Account.Activities.TryGetValue(id, out ActivityState? known)) return known;
        ActivityState fresh = new() { Stamp = 1 };
        player.Account.Activities.Add(id, fresh);
        return fresh;
    }

    /// <summary>For a change: the client will get the activity anew.</summary>
    private ActivityState Change(Player player, I_activityInfo info)
    {
        ActivityState state = StateOf(player, IdOf(player, info));
        state.Stamp++;
        player.IsChanged = true;
        return state;
    }

    private T Get<T>(Player player, IEnumerable<T> activities, Func<T, I_activityInfo> info, int id) where T : class =>
        activities.FirstOrDefault(one => IdOf(player, info(one)) == id) ?? throw new Refusal(Code.EventOver);
}

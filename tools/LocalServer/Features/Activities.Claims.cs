/*
 * Handles what players claim from activities: sign-in days, the daily draw, the diamond fund, the
 * wheel, and exchanges with their tasks. Each claim looks up the activity, refuses what isn't
 * allowed, and only then records the claim and hands out the goods. StateOf serves for the checks,
 * while whatever is written goes to the state that Change returns. AddScore and CountForExchange
 * work from the other end: they raise the progress that later claims are measured by. Taken is a
 * set of bits whose meaning depends on the activity.
 */
using System.Numerics;
using CsMsg;
using Valley.Foundation;
using static CsMsg.s2c_info_activity_getList.Types;

namespace Valley.Servers;

internal sealed partial class Activities
{
    /// <summary>
    /// Bits 1 to 7 of Taken stand for the days. Bit 0 stays unused, since the places on the sign-in
    /// page are counted from 1.
    /// </summary>
    private const int Days = 7, DayBits = 0b1111_1110;
    private const int DrawsOfAHundredForBigAward = 1;

    /// <summary>
    /// Days that must have been taken for the chests, which are the places 8, 9 and 10.
    /// </summary>
    private static readonly int[] _daysForChest = [2, 5, 7];

    public s2c_info_activity_sign7GetAward SignIn(Player player, c2s_info_activity_sign7GetAward request)
    {
        I_info_sign7 activity = Get(player, _plan.Sign7, one => one.Base, request.Id);
        // The places run from 1 to the number of awards. The upper bound also keeps the look-up of
        // the chest below within its three entries, as long as an activity has no more than ten
        // awards.
        Refusal.If(request.PicIndex < 1 || request.PicIndex > activity.Award.Count, Code.NotPossible);
        ActivityState state = StateOf(player, request.Id);
        int daysTaken = CountDays(state);
        Refusal.If((state.Taken & 1 << request.PicIndex) != 0, Code.TakenAlready);
        // For a day the number taken counts, not which ones: with state.Days at 3 and two taken,
        // one more may follow. A chest asks for enough days taken: place 9 reads entry 9 - 7 - 1 =
        // 1, so it needs five.
        Refusal.If(request.PicIndex <= Days ? daysTaken >= state.Days : daysTaken < _daysForChest[request.PicIndex - Days - 1], Code.ConditionNotMet);
        Change(player, activity.Base).Taken |= 1 << request.PicIndex;
        // Places count from 1, awards from 0.
        Give(player, activity.Award[request.PicIndex - 1]);
        return new s2c_info_activity_sign7GetAward { Id = request.Id, PicIndex = request.PicIndex };
    }

    /// <summary>Whether something waits there for him now, or the fund for his gold: else it needs no poster.</summary>
    public bool IsWorthAVisit(Player player, int id)
    {
        // The id given is that of the plan, while the player's state is kept under the id that
        // IdNow makes of it.
        ActivityState state = StateOf(player, IdNow(player, id));
        // The days are capped at 7, or somebody with all seven taken would be called back for ever
        // once state.Days went beyond. The range for the fund has one more than GetArr, as index 0
        // is the return for investing itself.
        return _plan.Sign7.Any(one => one.Base.Id == id && CountDays(state) < Math.Min(state.Days, Days))
            || _plan.TurnTable.Any(one => one.Base.Id == id && !state.HasDrawn)
            || _plan.DailyLuck.Any(one => one.Base.Id == id && !state.HasDrawn && state.Draws < one.MaxNum)
            || _plan.InvestDiamond.Any(one => one.Base.Id == id && (!state.HasInvested || Enumerable.Range(0, one.GetArr.Count + 1).Any(index => IsDue(one, state, index))))
            || _plan.Exchange.Any(one => one.Base.Id == id && one.ListTask.Any(task => !state.TasksTaken.Contains(task.Id) && IsDone(task, state)));
    }

    /// <summary>The last draw of a run brings a second prize.</summary>
    public s2c_info_activity_dailyLuckGetAward DrawLuck(Player player, c2s_info_activity_dailyLuckGetAward request)
    {
        I_info_dailyLuck activity = Get(player, _plan.DailyLuck, one => one.Base, request.Id);
        ActivityState state = StateOf(player, request.Id);
        // Two limits: HasDrawn bars a second draw as long as it is set, and Draws ends the run at
        // MaxNum.
        Refusal.If(state.HasDrawn || state.Draws >= activity.MaxNum, Code.TakenAlready);
        state = Change(player, activity.Base);
        (state.HasDrawn, state.Draws) = (true, state.Draws + 1);
        Ibag[] prizes = ActivityPlan.PrizesOf(Tables, activity.Base.Id);
        s2c_info_activity_dailyLuckGetAward reply = new() { Id = request.Id, NormalItem = prizes[0] };
        // Draws has been raised already, so with MaxNum 7 the seventh draw brings both prizes. The
        // plan must then hold a second prize.
        if (state.Draws == activity.MaxNum) reply.BigItem = prizes[1];
        Give(player, reply.NormalItem);
        if (reply.BigItem is not null) Give(player, reply.BigItem);
        return reply;
    }

    public s2c_info_activity_invest Invest(Player player, c2s_info_activity_invest request)
    {
        I_info_investDiamond activity = Get(player, _plan.InvestDiamond, one => one.Base, request.Id);
        Refusal.If(StateOf(player, request.Id).HasInvested, Code.BoughtAlready);
        // Paid before the flag is set, so that a payment that throws leaves no investment behind.
        World.Wallet.Pay(player, Currency.Gold, activity.Cost);
        Change(player, activity.Base).HasInvested = true;
        return new s2c_info_activity_invest { Id = request.Id, Score = StateOf(player, request.Id).Score };
    }

    /// <summary>
    /// Index 0 is the return for investing itself; from 1 on, index n belongs to step n - 1 of
    /// GetArr. That is why an index equal to the number of steps is still valid.
    /// </summary>
    public s2c_info_activity_getInvestDiamond TakeReturn(Player player, c2s_info_activity_getInvestDiamond request)
    {
        I_info_investDiamond activity = Get(player, _plan.InvestDiamond, one => one.Base, request.Id);
        Refusal.If(request.Index < 0 || request.Index > activity.GetArr.Count, Code.NotPossible);
        // Has to come before IsDue, which is false for a taken return too and would give the wrong
        // reason for the refusal.
        Refusal.If((StateOf(player, request.Id).Taken & 1 << request.Index) != 0, Code.TakenAlready);
        Refusal.If(!IsDue(activity, StateOf(player, request.Id), request.Index), Code.ConditionNotMet);
        Change(player, activity.Base).Taken |= 1 << request.Index;
        World.Wallet.Earn(player, Currency.Diamonds, ReturnOf(activity, request.Index));
        return new s2c_info_activity_getInvestDiamond { Id = request.Id, Index = request.Index };
    }

    /// <summary>
    /// Takes at once every return that is due, by the same rule as for a single one. If none is,
    /// the request is refused.
    /// </summary>
    public s2c_info_activity_getInvestAllDiamond TakeReturns(Player player, c2s_info_activity_getInvestAllDiamond request)
    {
        I_info_investDiamond activity = Get(player, _plan.InvestDiamond, one => one.Base, request.Id);
        ActivityState state = Change(player, activity.Base);
        int[] due = [.. Enumerable.Range(0, activity.GetArr.Count + 1).Where(index => IsDue(activity, state, index))];
        Refusal.If(due.Length == 0, Code.ConditionNotMet);
        int diamonds = due.Sum(index => ReturnOf(activity, index));
        foreach (int index in due) state.Taken |= 1 << index;
        World.Wallet.Earn(player, Currency.Diamonds, diamonds);
        // The sum covers only this request, but the bits cover all returns ever taken, including
        // earlier ones.
        return new s2c_info_activity_getInvestAllDiamond { GetDiamond = diamonds, Get = state.Taken };
    }

    public s2c_info_activity_turnTableGetAward TurnWheel(Player player, c2s_info_activity_turnTableGetAward request)
    {
        const int Many = 10;
        I_info_turnTable activity = Get(player, _plan.TurnTable, one => one.Base, request.Id);
        // Only a single turn can be free, and only while HasDrawn is not set. Ten turns always
        // cost, and they leave the free one untouched.
        bool isFree = !request.Is10 && !StateOf(player, request.Id).HasDrawn;
        I_info_turnTable.Types.I_costInfo price = request.Is10 ? activity.Cost10 : activity.Cost;
        if (!isFree) World.Wallet.Pay(player, (Currency)price.Type, price.Num);
        ActivityState state = Change(player, activity.Base);
        if (isFree) state.HasDrawn = true;
        s2c_info_activity_turnTableGetAward reply = new();
        // All ten turns share one state, so the counter for the big prize runs on from one to the
        // next and can fill up in the middle.
        for (int i = 0; i < (request.Is10 ? Many : 1); i++) reply.IndexArr.Add(Turn(activity, state));
        foreach (int place in reply.IndexArr) Give(player, activity.Award[place]);
        return reply;
    }

    public s2c_info_activity_exchangeActivity Exchange(Player player, c2s_info_activity_exchangeActivity request)
    {
        I_info_exchange activity = Get(player, _plan.Exchange, one => one.Base, request.Id);
        I_info_exchange.Types.I_exhangeOne offer = activity.ListExchange.FirstOrDefault(offer => offer.Id == request.IdIndex) ?? throw new Refusal(Code.NotPossible);
        // An offer that was never used has no entry and counts as 0.
        int done = StateOf(player, request.Id).Exchanges.GetValueOrDefault(offer.Id);
        Refusal.If(done >= offer.TimesLimit, Code.LimitUsedUp);
        // All costs are checked before the first is taken, so that a lacking item doesn't leave an
        // exchange half paid.
        Refusal.If(offer.Cost.Any(cost => World.Belongings.CountInBag(player, cost.Id) < cost.Num), Code.ItemsLacking);
        Change(player, activity.Base).Exchanges[offer.Id] = done + 1;
        foreach (Ibag cost in offer.Cost) World.Belongings.Take(player, cost.Id, cost.Num);
        foreach (Ibag gain in offer.Get) Give(player, gain);
        return new s2c_info_activity_exchangeActivity();
    }

    /// <summary>
    /// A task pays once: its id goes into TasksTaken, apart from the progress, which stays as it
    /// is.
    /// </summary>
    public s2c_info_activity_exchangeTaskGetAward TakeTaskAward(Player player, c2s_info_activity_exchangeTaskGetAward request)
    {
        I_info_exchange activity = Get(player, _plan.Exchange, one => one.Base, request.Id);
        I_info_exchange.Types.I_exhangeTaskOne task = activity.ListTask.FirstOrDefault(task => task.Id == request.IdIndex) ?? throw new Refusal(Code.NotPossible);
        ActivityState state = StateOf(player, request.Id);
        Refusal.If(state.TasksTaken.Contains(task.Id), Code.TakenAlready);
        Refusal.If(!IsDone(task, state), Code.ConditionNotMet);
        Change(player, activity.Base).TasksTaken.Add(task.Id);
        foreach (Ibag gain in task.Award) Give(player, gain);
        return new s2c_info_activity_exchangeTaskGetAward();
    }

    /// <summary>
    /// The mask leaves out the chests: Taken 0b1_0000_0110 holds days 1 and 2 and the first chest,
    /// and gives 2.
    /// </summary>
    private static int CountDays(ActivityState state) => BitOperations.PopCount((uint)(state.Taken & DayBits));

    /// <summary>
    /// Index 0 is due as soon as he has invested; a step also needs the score that it names.
    /// </summary>
    private static bool IsDue(I_info_investDiamond activity, ActivityState state, int index) =>
        state.HasInvested && (state.Taken & 1 << index) == 0 && (index == 0 || state.Score >= activity.GetArr[index - 1].Score);

    /// <summary>
    /// The first argument is the count to reach; a task without progress stands at 0.
    /// </summary>
    private static bool IsDone(I_info_exchange.Types.I_exhangeTaskOne task, ActivityState state) => state.Progress.GetValueOrDefault(task.Id) >= task.Args[0];

    private static int ReturnOf(I_info_investDiamond activity, int index) => index == 0 ? activity.Get : activity.GetArr[index - 1].Num;

    /// <summary>The big prize comes by chance, and at the latest when the counter is full.</summary>
    private int Turn(I_info_turnTable activity, ActivityState state)
    {
        // Counted before the check: with BigAwardTimes at 50, the fiftieth turn since the last big
        // prize is certain to bring it.
        state.Draws++;
        if (state.Draws >= activity.BigAwardTimes || World.Chance.Next(100) < DrawsOfAHundredForBigAward)
        {
            // A big prize won by chance starts the count anew as well.
            state.Draws = 0;
            return activity.BigAwardIndex;
        }
        // Draws evenly among the other prizes by leaving a gap at the big one. With 8 awards and
        // the big one at 3, the draw gives 0 to 6: 0 to 2 stay, and 3 to 6 become 4 to 7.
        int place = World.Chance.Next(activity.Award.Count - 1);
        return place < activity.BigAwardIndex ? place : place + 1;
    }

    private void AddScore(Player player, int by)
    {
        foreach (I_info_investDiamond activity in _plan.InvestDiamond)
        {
            // Score gained before investing is not counted, neither now nor afterwards.
            if (!StateOf(player, IdOf(player, activity.Base)).HasInvested) continue;
            ActivityState state = Change(player, activity.Base);
            state.Score += by;
            player.Push(new s2c_onInvestScoreAdd { Id = IdOf(player, activity.Base), Score = state.Score }, ("invest", IdOf(player, activity.Base)));
        }
    }

    /// <summary>
    /// Raises every exchange task that asks for this deed, in all exchange activities of the plan.
    /// </summary>
    private void CountForExchange(Player player, Deed deed, int times)
    {
        foreach (I_info_exchange activity in _plan.Exchange)
        {
            foreach (I_info_exchange.Types.I_exhangeTaskOne task in activity.ListTask.Where(task => Activitytask.DeedOf(task.T) == deed))
            {
                ActivityState state = Change(player, activity.Base);
                // Stops at the goal: at 4 of 5, three more deeds give 5. The client is told this
                // total, not the increase.
                int reached = Math.Min(task.Args[0], state.Progress.GetValueOrDefault(task.Id) + times);
                state.Progress[task.Id] = reached;
                player.Push(new s2c_onExchangeTaskChanged { Id = IdOf(player, activity.Base), List = { new Ibag { Id = task.Id, Num = reached } } }, ("gathering", task.Id));
            }
        }
    }

    private void Give(Player player, Ibag thing) => World.Belongings.Give(player, thing.Id, thing.Num);
}

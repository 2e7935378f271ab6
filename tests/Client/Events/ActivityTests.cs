/*
 * Checks the client side of the events: which activities are listed, when their rewards are due,
 * and how many badges they raise. The constructor asks for the list before each test, so Events
 * already holds the server's activities and a test can fetch one by its id. Some tests build a
 * client object straight from a message to set exact figures; others send pushes through
 * Hub.Pushes and read the outcome from the badge counts. ListComesFirst slips a fresh list in
 * ahead of every other request, to check that results land in the current objects.
 */
using CsMsg;
using Valley.Client;
using static CsMsg.s2c_info_activity_getList.Types;

namespace Valley.Tests.Client;

public sealed class ActivityTests : LobbyTest
{
    /// <summary>
    /// The first five are ids of activities in the server's list; Clover is the id of an item in
    /// the bag.
    /// </summary>
    private const int Sign = 1, Luck = 2, Fund = 3, Wheel = 5, Market = 6, Clover = 1100001;

    public ActivityTests() => Events.ReqActivityGetList();

    private static ActivityMgr Events => Hub.activityMgr;

    [Fact]
    public void What_is_over_shows_neither_tab_nor_badge()
    {
        Assert.Equal([6, 5, 3, 2, 1], Events.GetActivityList().Select(activity => activity.id));
        // Counted while the activities still run, so that the zero further down proves badges went
        // away and were not missing from the start.
        int badges = Hub.redPointMgr.GetRedPointNum(Windows.CommonActivity);
        // Five past the end of one activity is enough to empty the whole list, so the others
        // asserted above have ended by then too.
        Hub.mUserInfo.SetD_ServieTime(Events.Get<ClientDailyLuck>(Luck)!.endTime + 5);
        Assert.Empty(Events.GetActivityList());
        // The list leaves out ended activities at once, but the badges are only compared after a
        // new request.
        Events.ReqActivityGetList();
        Assert.Equal((true, 0), (badges > 0, Hub.redPointMgr.GetRedPointNum(Windows.CommonActivity)));
        Assert.False(Events.OpenUIByActivityID(Luck));
    }

    /// <summary>
    /// Bits 1 to 7 of get stand for the pieces and bit 8 for the first box. With 0b1010 pieces 1
    /// and 3 are taken, so 2 is next; with 0b1110 the next is 4, which 3 days do not yet allow. A
    /// box goes by the days alone: the first opens on day 3 although piece 2 is still missing, and
    /// stays shut once bit 8 is set. When all seven pieces are taken, next is 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0b0000_0000, true, 1, false, false)]
    [InlineData(3, 0b0000_1010, true, 2, true, false)]
    [InlineData(3, 0b0000_1110, false, 4, true, false)]
    [InlineData(3, 0b1_0000_1110, false, 4, false, false)]
    [InlineData(9, 0b0_1111_1110, false, 0, true, true)]
    public void Pieces_and_boxes_wait_for_those_who_came(int days, int get, bool canTakePiece, int next, bool canOpenFirst, bool canOpenLast)
    {
        ClientSignSevenInfo sign = new(new I_info_sign7 { Base = new I_activityInfo(), Days = days, Get = get });
        Assert.Equal((canTakePiece, next, canOpenFirst, canOpenLast), (sign.CanGetReward(), sign.NextPiece, sign.CanOpenBox(0), sign.CanOpenBox(2)));
    }

    [Fact]
    public void A_piece_that_is_not_due_is_not_asked_for()
    {
        // Only the request for 4 may reach the server: the count is one, and afterwards 4 is taken
        // while 5 is not.
        foreach (int piece in (int[])[1, 4, 5]) Events.ReqGetSignSevenAward(Sign, piece);
        Assert.Equal(1, Server.Asked.Count(route => route == "info.activity.sign7GetAward"));
        Assert.Equal((true, false), (Events.Get<ClientSignSevenInfo>(Sign)!.IsTaken(4), Events.Get<ClientSignSevenInfo>(Sign)!.IsTaken(5)));
    }

    [Fact]
    public void Investing_makes_the_first_return_due_and_points_the_others()
    {
        // A score of -1 means that nothing is invested yet, so nothing is due. From 0 on, index 0
        // is the return for investing itself, and index 1 is the first row of GetArr, which needs
        // a score of 100.
        ClientDeposit fund = new(new I_info_investDiamond
        {
            Base = new I_activityInfo(), Get = 50, MyScore = -1, GetArr = { new I_info_investDiamond.Types.I_investScore { Score = 100, Num = 30 } },
        });
        Assert.False(fund.CanGetReward());
        fund.myScore = 0;
        Assert.Equal((true, false), (fund.CanTake(0), fund.CanTake(1)));
        fund.Take(0);
        // 25 of the 100 needed for the next return gives a progress of 0.25.
        fund.myScore = 25;
        Assert.Equal((false, 0.25f), (fund.CanGetReward(), fund.Progress()));
    }

    [Fact]
    public void The_great_prize_begins_the_count_anew()
    {
        ClientLuckyWheel wheel = Events.Get<ClientLuckyWheel>(Wheel)!;
        int before = wheel.times;
        // Two ordinary places add two to the count, and turning twice at once leaves freeUsed
        // false.
        wheel.Turn([3, 7]);
        Assert.Equal((before + 2, false), (wheel.times, wheel.freeUsed));
        // The great prize is the second of three, yet the count ends at 0 and not at 1: the place
        // drawn after it in the same turn does not count.
        wheel.Turn([3, wheel.bigAwardIndex, 4]);
        Assert.Equal(0, wheel.times);
    }

    [Fact]
    public void The_light_runs_two_laps_and_slows_down()
    {
        // Two laps of 12 places are 24 steps, and going from place 0 to 7 takes 8 more, 32 in all.
        // The first 27 last 0.1 seconds, the next four grow by 0.05 each, and the last is the
        // result.
        List<(int Place, float Seconds, bool IsResult)> steps = WheelRun.Steps(2, [7]).ToList();
        Assert.Equal(24 + 7 + 1, steps.Count);
        Assert.All(steps.Take(27), step => Assert.Equal(0.1f, step.Seconds));
        Assert.Equal([0.15f, 0.2f, 0.25f, 0.3f], steps.Skip(27).Take(4).Select(step => MathF.Round(step.Seconds, 2)));
        Assert.Equal((7, true), (steps[^1].Place, steps[^1].IsResult));
        // Without laps a place 0 needs a single step, which is the result already, so two draws
        // give two results.
        Assert.Equal([true, true], WheelRun.Steps(0, [0, 0]).Select(step => step.IsResult));
    }

    [Fact]
    public void Offers_follow_the_bag()
    {
        // A local function, so that the badge is read anew after each push.
        int Offers() => Hub.redPointMgr.GetRedPointNum((Windows.CommonActivity, $"{Market}/Exchange"));
        Hub.Pushes.Run(new s2c_onBagChanged { Items = { new Ibag { Id = Clover, Num = 1 } } });
        Assert.Equal(0, Offers());
        Hub.Pushes.Run(new s2c_onBagChanged { Items = { new Ibag { Id = Clover, Num = 2 } } });
        Assert.Equal(1, Offers());
    }

    [Fact]
    public void A_fund_reminds_only_whoever_can_pay_for_it()
    {
        ClientDeposit fund = Events.Get<ClientDeposit>(Fund)!;
        // The badge NotInvest concerns a fund that is not bought, which a score of -1 stands for.
        fund.myScore = -1;
        // One gold too little gives no badge, the exact cost gives one, and without any charge
        // even the exact cost gives none.
        foreach ((int charge, int missing, int badge) in ((int, int, int)[])[(6, 1, 0), (6, 0, 1), (0, 0, 0)])
        {
            Hub.mUserInfo.Charge = charge;
            // Charge is set before this push, so that a count made when the gold arrives sees both
            // values.
            Hub.Pushes.Run(new s2c_onMoneyChanged { Type = s2c_onMoneyChanged.Types.E_moneyType.Gold, Num = (uint)(fund.cost - missing) });
            Assert.Equal(badge, Hub.redPointMgr.GetRedPointNum((Windows.Deposit, $"{Fund}/NotInvest")));
        }
    }

    [Fact]
    public void A_task_of_the_market_can_be_claimed_when_its_goal_is_reached()
    {
        // Taken before the push and read after it: the push has to change this same object. The
        // entry for 99 must not disturb the update of task 3.
        ExchangeTaskInfo task = Events.Get<ClientExchange>(Market)!.Tasks.First(task => task.id == 3);
        Hub.Pushes.Run(new s2c_onExchangeTaskChanged { Id = Market, List = { new Ibag { Id = 3, Num = 5 }, new Ibag { Id = 99, Num = 1 } } });
        Assert.Equal((TaskGoal.Done, 2), (task.state, Hub.redPointMgr.GetRedPointNum((Windows.CommonActivity, $"{Market}/ExchangeTask"))));
    }

    /// <summary>
    /// The order of the arguments is not that of the words: for kind 18 the first argument, 3, is
    /// the number of times and the second, 10, the level. For kind 2 the second argument does not
    /// show up as a number.
    /// </summary>
    [Theory]
    [InlineData(1, "签到3天", 3)]
    [InlineData(2, "在云端竞技场打3局", 3, 2)]
    [InlineData(18, "对局中升到10级，共3次", 3, 10)]
    public void A_task_of_the_market_says_what_is_to_be_done(int kind, string words, params int[] args) =>
        Assert.Equal(words, new ExchangeTaskInfo(new I_info_exchange.Types.I_exhangeTaskOne { T = kind, Args = { args } }, null).Name);

    [Fact]
    public void What_is_taken_counts_although_the_list_has_come_anew_meanwhile()
    {
        Gateway.Link = new ListComesFirst(Server);
        Events.ReqExchangeTask(Market, 2);
        // Fetched again after each request, because the list that came in between has replaced the
        // objects known before.
        Assert.Equal(TaskGoal.Claimed, Events.Get<ClientExchange>(Market)!.Tasks.First(task => task.id == 2).state);
        Events.ReqExchange(Market, 1);
        Assert.Equal(1, Events.Get<ClientExchange>(Market)!.Offers.First(offer => offer.exchangeID == 1).time);
        Events.ReqGetInvestAllDiamond(Fund);
        Assert.True(Events.Get<ClientDeposit>(Fund)!.IsTaken(1));
    }

    private sealed class ListComesFirst(IGatewayLink server) : IGatewayLink
    {
        public void Request(string route, byte[] body, Action<byte[]?> reply)
        {
            // The request for the list passes straight through; otherwise the reload below would
            // set off another one without end.
            if (route != "info.activity.getList")
            {
                Events.ResetData();
                Events.ReqActivityGetList();
            }
            // The server hears of the request only after the list was reloaded, so that list still
            // shows the reward as not taken.
            server.Request(route, body, reply);
        }

        public void Listen(string route, Action<byte[]?> handler) { }

        public void Forget(string route) { }
    }
}

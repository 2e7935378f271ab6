/*
 * Claims rewards and takes part in events as a client of a running server, and checks the client's
 * own records after each answer. A request returns before its effect is there, so each one is
 * followed by RunUntil on the value that it should change. The steps of a test build on each
 * other: commands of the GM panel first supply the money, items or score that later requests use
 * up.
 */
using Valley.Client;

namespace Valley.Tests.Play;

using Windows = Valley.Interface.Windows;

public sealed class EventsTest : OnlineTest
{
    private const int LoginTask = 1, Clover = 1100001, CloverOffer = 1;

    [Fact]
    public void A_player_claims_what_tasks_pass_and_trophies_bring()
    {
        LogIn();
        TaskMgr tasks = Hub.TaskMgr;
        tasks.SendMsg_GetTaskExp(tasks.taskDataInfo.Find(LoginTask)!);
        RunUntil(() => tasks.taskDataInfo.dayLiveness > 0);

        Window_GMPanel.ReqGMCommit("addmoney 1 1000");
        RunUntil(() => Hub.mUserInfo.Diamond >= 1000);
        ZhanLingDateInfo pass = Hub.zhanLingMgr.zhanLingDate;
        // Two levels are bought and level 3 is awaited, so the pass starts at level 1.
        Hub.zhanLingMgr.SendMsg_BuyMinerLv(2);
        RunUntil(() => pass.lv == 3);
        // The argument counts from 0 but the flag awaited is at index 1, so the two are not the
        // same index.
        Hub.zhanLingMgr.SendMsg_unlockMiner(0);
        RunUntil(() => pass.unlockWay[1]);
        long gold = Hub.mUserInfo.Gold;
        Hub.zhanLingMgr.SendMsg_GetAward(1, 2);
        RunUntil(() => Hub.mUserInfo.Gold > gold && !pass.CanGetReward(1, 2));
        // Swapping puts another task in the place of this one, so the wait is for the old id to
        // vanish.
        LobbyTask swapped = Hub.zhanLingMgr.taskDate.zLTaskDate.Find(task => task.CanSwap)!;
        Hub.zhanLingMgr.SendMsg_refreshMinerTask((ZhanLingTaskDateItem)swapped);
        RunUntil(() => Hub.zhanLingMgr.taskDate.Find(swapped.id) is null);

        // A score of 120 makes two rewards ready. After one is claimed the red point must fall
        // from 2 to 1.
        Window_GMPanel.ReqGMCommit("setscore 120");
        RunUntil(() => Hub.redPointMgr.GetRedPointNum(Windows.CupReward) == 2);
        Hub.cupRewardMgr.ReqGetCupReward(2);
        RunUntil(() => Hub.cupRewardMgr.unlockSkill.Count > 0 && Hub.redPointMgr.GetRedPointNum(Windows.CupReward) == 1);
    }

    [Fact]
    public void A_player_takes_part_in_every_event()
    {
        LogIn();
        ActivityMgr events = Hub.activityMgr;
        events.ReqActivityGetList();
        RunUntil(() => events.GetActivityList().Count == 5);
        ClientSignSevenInfo sign = Record<ClientSignSevenInfo>();
        events.ReqGetSignSevenAward(sign.id, 1);
        RunUntil(() => sign.IsTaken(1) && !sign.CanGetReward());

        ClientDailyLuck luck = Record<ClientDailyLuck>();
        events.ReqDailyLuckAward(luck.id);
        RunUntil(() => !luck.CanDraw);

        ClientLuckyWheel wheel = Record<ClientLuckyWheel>();
        // Empty until the answer calls back with the places; a single turn gives one place and
        // uses up the free turn.
        IReadOnlyList<int> results = [];
        events.ReqTurnTable(wheel.id, isTen: false, places => results = places);
        RunUntil(() => results.Count == 1 && wheel.freeUsed);

        Window_GMPanel.ReqGMCommit("addmoney 2 5000");
        RunUntil(() => Hub.mUserInfo.Gold >= 5000);
        ClientDeposit fund = Record<ClientDeposit>();
        events.ReqActivityInvest(fund.id);
        RunUntil(() => fund.CanTake(0));
        // Noted before the claim, because only the growth is checked, not the amount.
        long diamonds = Hub.mUserInfo.Diamond;
        events.ReqGetInvestAllDiamond(fund.id);
        RunUntil(() => Hub.mUserInfo.Diamond > diamonds && !fund.CanGetReward());

        Window_GMPanel.ReqGMCommit($"additem {Clover} 2");
        ClientExchange market = Record<ClientExchange>();
        // The client's own offer is kept, and its state shows the progress: first the clovers make
        // it possible, then time counts one exchange.
        ExchangeInfo offer = market.Offers.First(offer => offer.exchangeID == CloverOffer);
        RunUntil(() => offer.CanExchange);
        events.ReqExchange(market.id, offer.exchangeID);
        RunUntil(() => offer.time == 1);

        // What the player has done is known, and the server sends it again as a change.
        events.ReqActivityGetList();
        // The new list brings a new record, so the wait compares with the old one. The day already
        // taken must be marked in the new record too.
        RunUntil(() => Record<ClientSignSevenInfo>() != sign);
        Assert.True(Record<ClientSignSevenInfo>().IsTaken(1));
    }

    [Fact]
    public void A_wheel_that_is_left_before_it_turns_covers_nothing_and_tells_its_prize_once()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        Hub.activityMgr.ReqActivityGetList();
        RunUntil(() => Hub.activityMgr.GetActivityList().Count > 0);
        ClientLuckyWheel wheel = Record<ClientLuckyWheel>();
        Hub.activityMgr.OpenUIByActivityID(wheel.id);
        AWindow events = UIManager.Inst.GetWindow((int)Windows.CommonActivity)!;
        events.Transform.Need<IButton>("ctrl_Sub/SubWindow_LuckyWheel/btn_DrawOne").onClick.Invoke();
        events.BackTrack();
        // The check for the mask runs each time the condition is evaluated, so a cover that
        // appears only for a moment is also caught. The empty queue afterwards shows that no
        // second prize window is waiting.
        RunUntil(() =>
        {
            Assert.False(events.Transform.Need("btn_Mask").Active);
            return UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.ObtainItem)!.IsOpen;
        });
        Assert.Equal(0, Hub.obtainMgr.queueCount);
    }

    /// <summary>
    /// Single throws if the list holds no event of this type or more than one, so the list must
    /// have arrived before.
    /// </summary>
    private static T Record<T>() where T : ClientActivity => Hub.activityMgr.GetActivityList().OfType<T>().Single();
}

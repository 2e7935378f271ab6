/*
 * Answers the requests of the events from fixed data, so that their pages can be filled and
 * pressed. Experience asks for the list through the activity manager, and Answer picks a reply by
 * route. List builds one event of each of five kinds, with the heads read from the tables and the
 * player's progress written here. Nothing is kept between calls, so a claim does not change a
 * later list.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;
using static CsMsg.s2c_info_activity_getList.Types;

namespace Valley.Client;

/// <summary>The made-up player can do something in every event. Names and prizes are those of the tables.</summary>
public sealed class SampleActivities : ISamplePlayer
{
    private const int Clover = 1100001, Cloud = 1100002, Chest = 1200003, Gold = Goods.Gold, Diamonds = Goods.Diamonds;

    public void Experience(UserNetData hub) => hub.activityMgr.ReqActivityGetList();

    /// <summary>
    /// A list request that already carries entries gets an empty reply; one without gets
    /// everything. Claims for a piece or a return echo the id and index asked for. The wheel's arm
    /// for ten turns must stand before the plain one, which takes both. Other routes give null.
    /// </summary>
    public IMessage? Answer(string route, byte[] request) => route switch
    {
        "info.activity.getList" => c2s_info_activity_getList.Parser.ParseFrom(request).List.Count > 0 ? new s2c_info_activity_getList() : List(),
        "info.activity.sign7GetAward" when c2s_info_activity_sign7GetAward.Parser.ParseFrom(request) is { } claim =>
            new s2c_info_activity_sign7GetAward { Id = claim.Id, PicIndex = claim.PicIndex },
        "info.activity.dailyLuckGetAward" => new s2c_info_activity_dailyLuckGetAward { Id = 2, NormalItem = Things(Gold, 200) },
        "info.activity.invest" => new s2c_info_activity_invest { Id = 3 },
        "info.activity.getInvestDiamond" when c2s_info_activity_getInvestDiamond.Parser.ParseFrom(request) is { } claim =>
            new s2c_info_activity_getInvestDiamond { Id = claim.Id, Index = claim.Index },
        "info.activity.getInvestAllDiamond" => new s2c_info_activity_getInvestAllDiamond { GetDiamond = 80, Get = 0b11 },
        "info.activity.turnTableGetAward" when c2s_info_activity_turnTableGetAward.Parser.ParseFrom(request).Is10 =>
            new s2c_info_activity_turnTableGetAward { IndexArr = { 3, 7, 7, 1, 10, 4, 2, 9, 11, 6 } },
        "info.activity.turnTableGetAward" => new s2c_info_activity_turnTableGetAward { IndexArr = { 7 } },
        "info.activity.exchangeActivity" => new s2c_info_activity_exchangeActivity(),
        "info.activity.exchangeTaskGetAward" => new s2c_info_activity_exchangeTaskGetAward(),
        _ => null,
    };

    /// <summary>
    /// In Sign7, bits 1 to 3 mark three pieces as taken and Days is 4, so one more can be claimed,
    /// and the first box, which wants 2, can be opened. The daily draw is at 5 of 14 and still open
    /// today.
    /// </summary>
    private static s2c_info_activity_getList List() => new()
    {
        Changed = new I_activityObj
        {
            Sign7 = { new I_info_sign7 { Base = Head(1), Days = 4, Get = 0b1110, Award = { Prizes(1) } } },
            DailyLuck = { new I_info_dailyLuck { Base = Head(2), MaxNum = 14, Num = 5 } },
            InvestDiamond = { Fund() },
            TurnTable = { Wheel() },
            Exchange = { Market() },
        },
    };

    /// <summary>
    /// The table must have a row for the id, or this throws. Starting a day ago and ending in nine
    /// days, the event counts as open.
    /// </summary>
    private static I_activityInfo Head(int id)
    {
        Activityinfo row = SqliteHelper.DB.FindRow<Activityinfo>(id)!;
        return new I_activityInfo
        {
            Id = id, ActivityType = (E_activityType)row.ActivityType, ActivityName = row.ActivityName, StartTime = SamplePlayer.Now - 86400, EndTime = SamplePlayer.Now + 9 * 86400, Time = 1,
        };
    }

    private static List<Activityaward> Awards(int activity) => SqliteHelper.DB.GetTableRuntime().Where("Activity = {0}", activity).ToSearch<Activityaward>("*");

    private static IEnumerable<Ibag> Prizes(int activity) => Awards(activity).Select(award => Things(award.Goods, award.GoodsNum));

    private static Ibag Things(int id, int num) => new() { Id = id, Num = num };

    private static I_info_investDiamond Fund()
    {
        // Bit 0 marks the first return, 50 diamonds, as taken; with 130 points, later returns that
        // want no more than that can be claimed.
        I_info_investDiamond fund = new() { Base = Head(3), Cost = 2000, Get = 50, MyScore = 130, MyGet = 0b1 };
        // ClientDeposit itself puts the first return, at 0 points, before these, so the first row
        // is skipped.
        foreach (Activityaward step in Awards(3).Skip(1)) fund.GetArr.Add(new I_info_investDiamond.Types.I_investScore { Score = step.Score, Num = step.GoodsNum });
        return fund;
    }

    /// <summary>
    /// BigAwardIndex stays 0 and the sample results hold no 0, so ten turns take the count from 18
    /// to 28 without a great prize. FreeUsed stays false, so the badge shows 1.
    /// </summary>
    private static I_info_turnTable Wheel() => new()
    {
        Base = Head(5), BigAwardTimes = 50, Times = 18,
        Cost = new I_info_turnTable.Types.I_costInfo { Type = (int)Currency.Diamonds, Num = 30 }, Cost10 = new I_info_turnTable.Types.I_costInfo { Type = (int)Currency.Diamonds, Num = 270 },
        Award = { Prizes(5) },
    };

    /// <summary>
    /// Offer 3 is used up at 1 of 1; the others have no record and stand at 0. Task 1 is reached
    /// and claimed, 2 is reached with 22 of 20 but unclaimed, 3 is at 2 of 5, and 4, without a
    /// record, at 0 of 2.
    /// </summary>
    private static I_info_exchange Market() => new()
    {
        Base = Head(6),
        ListExchange =
        {
            new I_info_exchange.Types.I_exhangeOne { Id = 1, TimesLimit = 5, Cost = { Things(Clover, 2) }, Get = { Things(1200021, 1) } },
            new I_info_exchange.Types.I_exhangeOne { Id = 2, TimesLimit = 3, Cost = { Things(Cloud, 30) }, Get = { Things(Diamonds, 50) } },
            new I_info_exchange.Types.I_exhangeOne { Id = 3, TimesLimit = 1, Cost = { Things(Clover, 1), Things(Cloud, 1) }, Get = { Things(Chest, 1), Things(Gold, 500) } },
        },
        ListExchangeMe = { new I_info_exchange.Types.I_exhangeMe { Id = 3, Times = 1 } },
        ListTask =
        {
            new I_info_exchange.Types.I_exhangeTaskOne { Id = 1, T = 1, Args = { 3 }, Award = { Things(Clover, 2) } },
            new I_info_exchange.Types.I_exhangeTaskOne { Id = 2, T = 17, Args = { 20 }, Award = { Things(Clover, 3) } },
            new I_info_exchange.Types.I_exhangeTaskOne { Id = 3, T = 13, Args = { 5 }, Award = { Things(Cloud, 3), Things(Gold, 50) } },
            new I_info_exchange.Types.I_exhangeTaskOne { Id = 4, T = 11, Args = { 2, 1002 }, Award = { Things(Cloud, 3) } },
        },
        ListTaskMe =
        {
            new I_info_exchange.Types.I_exhangeTaskMe { Id = 1, Num = 3, Get = 1 }, new I_info_exchange.Types.I_exhangeTaskMe { Id = 2, Num = 22 },
            new I_info_exchange.Types.I_exhangeTaskMe { Id = 3, Num = 2 },
        },
    };
}

/*
 * Turns the activity tables into one message in which nobody has done anything yet. Of walks the
 * Activityinfo rows once, and the row's type decides which list an activity goes to and which
 * helper joins its awards, offers or tasks by activity id. Activities builds this plan once,
 * clones it for each reply and fills in dates and progress. The ids here are those of the table:
 * Activities shifts them by run, so id 3 becomes 23 in run 2.
 */
using CsMsg;
using Valley.Foundation;
using static CsMsg.s2c_info_activity_getList.Types;

namespace Valley.Servers;

/// <summary>What the tables say of the activities, as clients are told it: without dates, and as if nobody had done anything.</summary>
internal static class ActivityPlan
{
    public static I_activityObj Of(GameTables tables)
    {
        I_activityObj plan = new();
        foreach (Activityinfo row in tables.All<Activityinfo>())
        {
            I_activityInfo about = new() { Id = row.Id, ActivityType = (E_activityType)row.ActivityType, ActivityName = row.ActivityName, Des = row.Des };
            // A row whose type has no case here is left out of the plan without an error.
            switch (about.ActivityType)
            {
                case E_activityType.Sign7:
                    plan.Sign7.Add(new I_info_sign7 { Base = about, Award = { PrizesOf(tables, row.Id) } });
                    break;
                case E_activityType.DailyLuck:
                    plan.DailyLuck.Add(new I_info_dailyLuck { Base = about, MaxNum = row.Draws });
                    break;
                case E_activityType.InvestDiamond:
                    // Fund reads the first award apart from the others, so it gets an array and
                    // not the lazy query.
                    plan.InvestDiamond.Add(Fund(about, row, [.. AwardsOf(tables, row.Id)]));
                    break;
                case E_activityType.TurnTable:
                    plan.TurnTable.Add(new I_info_turnTable { Base = about, Cost = Diamonds(row.Price), Cost10 = Diamonds(row.PriceOfTen), BigAwardTimes = row.Draws, Award = { PrizesOf(tables, row.Id) } });
                    break;
                case E_activityType.Exchange:
                    plan.Exchange.Add(Market(about, tables));
                    break;
            }
        }
        return plan;
    }

    public static Ibag[] PrizesOf(GameTables tables, int activity) => [.. AwardsOf(tables, activity).Select(award => new Ibag { Id = award.Goods, Num = award.GoodsNum })];

    private static IEnumerable<Activityaward> AwardsOf(GameTables tables, int activity) => tables.All<Activityaward>().Where(award => award.Activity == activity);

    private static I_info_turnTable.Types.I_costInfo Diamonds(int price) => new() { Type = (int)Currency.Diamonds, Num = price };

    /// <summary>
    /// The first award row is what the plan shows as Get, and its Score is not used; the others
    /// become steps of the score. Three rows thus give one Get and two steps. At least one row must
    /// exist, or awards[0] throws while Activities is being constructed.
    /// </summary>
    private static I_info_investDiamond Fund(I_activityInfo about, Activityinfo row, Activityaward[] awards) => new()
    {
        Base = about, Cost = row.Price, Get = awards[0].GoodsNum,
        GetArr = { awards.Skip(1).Select(award => new I_info_investDiamond.Types.I_investScore { Score = award.Score, Num = award.GoodsNum }) },
    };

    /// <summary>
    /// Offers and tasks keep their table ids in every run; only the id in Base is shifted by
    /// Activities.
    /// </summary>
    private static I_info_exchange Market(I_activityInfo about, GameTables tables) => new()
    {
        Base = about,
        ListExchange =
        {
            tables.All<Activityexchange>().Where(offer => offer.Activity == about.Id).Select(offer => new I_info_exchange.Types.I_exhangeOne
            {
                Id = offer.Id, TimesLimit = offer.TimesLimit, Cost = { Bundle.Of(offer.Cost, offer.CostNum) }, Get = { Bundle.Of(offer.Goods, offer.GoodsNum) },
            }),
        },
        ListTask =
        {
            tables.All<Activitytask>().Where(task => task.Activity == about.Id).Select(task => new I_info_exchange.Types.I_exhangeTaskOne
            {
                Id = task.Id, T = task.TaskType, Args = { task.TaskTypeValue }, Award = { Bundle.Of(task.Goods, task.GoodsNum) },
            }),
        },
    };
}

/*
 * Looks through the tables of activities, prizes, tasks, offers, top-up gifts and codes for rows
 * that break the rules of an event. Run spreads independent passes into one list, so all of them
 * have finished when it returns. They share nothing but the constants, and a broken rule becomes a
 * Fault on its row instead of an exception, so one run shows the mistakes of all passes together.
 * TablePacker writes no database while there are faults.
 */
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Activities, offers and gifts: a mistake there takes a prize from a player who has earned it.</summary>
internal static class EventCheck
{
    /// <summary>
    /// Values of ActivityType. A type that PrizesOf doesn't list, such as 4, is reported as
    /// unknown.
    /// </summary>
    private const int SignIn = 1, Luck = 2, Fund = 3, Wheel = 5, Market = 6;

    /// <summary>Activities of a later run get further tens.</summary>
    private const int LastId = 9;

    /// <summary>What a player has taken is kept in bits of his record, and the next ones belong to his first login.</summary>
    private const int LastTopUpGift = 3;

    public static IEnumerable<Fault> Run(TableSet tables) => [.. Activities(tables), .. Prizes(tables), .. Tasks(tables), .. Strays(tables), .. Gifts(tables), .. TopUpGifts(tables), .. Codes(tables)];

    private static IEnumerable<Fault> Activities(TableSet tables)
    {
        // A lookup answers an unknown id with an empty group, so an activity without prizes counts
        // 0 instead of throwing.
        ILookup<int, Activityaward> awards = tables.Rows<Activityaward>().ToLookup(award => award.Activity);
        foreach (TableRow row in tables.Rows(typeof(Activityinfo)))
        {
            Activityinfo activity = (Activityinfo)row.Record;
            int given = awards[activity.Id].Count();
            if (activity.Id is < 1 or > LastId) yield return row.Fault(nameof(activity.Id), $"activities are numbered from 1 to {LastId}");
            // The number of prizes can only be judged once the type is known, hence the else. A
            // sign-in with 9 prizes is reported as 9 where it takes 10. Naming only the least is
            // enough: it equals the most for all types but Fund, which can't have too many.
            if (PrizesOf(activity.ActivityType) is not { } wanted) yield return row.Fault(nameof(activity.ActivityType), $"there is no activity of type {activity.ActivityType}");
            else if (given < wanted.Least || given > wanted.Most) yield return row.Fault(nameof(activity.Id), $"{given} rows of {nameof(Activityaward)} belong to this activity, but it takes {wanted.Least}");
            // Stands outside the chain above, so a row can be reported for its prizes and its
            // draws at once. Other types may leave Draws at 0.
            if (activity.ActivityType is Luck or Wheel && activity.Draws <= 0) yield return row.Fault(nameof(activity.Draws), "Draws must say with which draw the great prize comes");
        }
    }

    /// <summary>
    /// How many rows of Activityaward a type takes, both ends included; null means that there is no
    /// such type. Market takes none, so a single prize row that points to a market is already a
    /// fault.
    /// </summary>
    private static (int Least, int Most)? PrizesOf(int type) => type switch
    {
        SignIn => (10, 10),
        Luck => (2, 2),
        Fund => (1, int.MaxValue),
        Wheel => (12, 12),
        Market => (0, 0),
        _ => null,
    };

    private static IEnumerable<Fault> Prizes(TableSet tables)
    {
        foreach (TableRow row in tables.Rows(typeof(Activityaward)))
        {
            Activityaward award = (Activityaward)row.Record;
            // Either number at 0 or below fails the pattern. The row gets one fault, placed at
            // Goods even when GoodsNum is the cause.
            if (award is not { Goods: > 0, GoodsNum: > 0 }) yield return row.Fault(nameof(award.Goods), "a prize needs goods and how many");
        }
    }

    private static IEnumerable<Fault> Tasks(TableSet tables)
    {
        foreach (TableRow row in tables.Rows(typeof(Activitytask)))
        {
            Activitytask task = (Activitytask)row.Record;
            // DeedOf ties the type of a task to the deed that is counted for it. Deed.None means
            // that no progress would ever be made.
            if (Activitytask.DeedOf(task.TaskType) == Deed.None) yield return row.Fault(nameof(task.TaskType), $"nobody counts tasks of type {task.TaskType}");
            if (task.TaskTypeValue <= 0) yield return row.Fault(nameof(task.TaskTypeValue), "a task without a goal is never done");
        }
    }

    /// <summary>What belongs to no market is shown nowhere.</summary>
    private static IEnumerable<Fault> Strays(TableSet tables)
    {
        // Only ids of activities whose type is Market get in. An offer or task that names a
        // sign-in is therefore reported just like one whose activity doesn't exist.
        HashSet<int> markets = [.. tables.Rows<Activityinfo>().Where(activity => activity.ActivityType == Market).Select(activity => activity.Id)];
        return tables.Rows(typeof(Activityexchange)).Where(row => !markets.Contains(((Activityexchange)row.Record).Activity))
            .Concat(tables.Rows(typeof(Activitytask)).Where(row => !markets.Contains(((Activitytask)row.Record).Activity)))
            .Select(row => row.Fault("Activity", "only a market (type 6) has offers and tasks"));
    }

    private static IEnumerable<Fault> Gifts(TableSet tables)
    {
        return
        [
            .. Pairs<Activityexchange>("Cost", row => row.Cost, row => row.CostNum), .. Pairs<Activityexchange>("Goods", row => row.Goods, row => row.GoodsNum),
            .. Pairs<Activitytask>("Goods", row => row.Goods, row => row.GoodsNum), .. Pairs<Storeoffer>("Goods", row => row.Goods, row => row.GoodsNum),
            .. Pairs<Giftcode>("Goods", row => row.Goods, row => row.GoodsNum),
        ];

        // Checks two lists that belong together by position: the count at index i goes with the
        // goods at index i. It walks the TableRow and not the bare record, because the fault needs
        // the row to tell its place.
        IEnumerable<Fault> Pairs<T>(string column, Func<T, List<int>> goods, Func<T, List<int>> counts)
        {
            foreach (TableRow row in tables.Rows(typeof(T)))
            {
                (List<int> things, List<int> many) = (goods((T)row.Record), counts((T)row.Record));
                // Goods come first, since counts mean nothing without them. Goods [5,7] with
                // counts [1] is a fault of the Num column; an empty goods list is a fault of the
                // goods column, and its counts aren't looked at.
                if (things.Count == 0 || things.Exists(id => id <= 0)) yield return row.Fault(column, $"{column} must name goods");
                else if (many.Count != things.Count || many.Exists(count => count <= 0)) yield return row.Fault($"{column}Num", $"{column}Num must say how many of each of the {things.Count} goods");
            }
        }
    }

    private static IEnumerable<Fault> TopUpGifts(TableSet tables) => tables.Rows(typeof(Firstrecharge))
        .Where(row => ((Firstrecharge)row.Record).Id is < 1 or > LastTopUpGift)
        .Select(row => row.Fault(nameof(Firstrecharge.Id), $"gifts for top-ups are numbered from 1 to {LastTopUpGift}"));

    private static IEnumerable<Fault> Codes(TableSet tables)
    {
        HashSet<string> known = [];
        foreach (TableRow row in tables.Rows(typeof(Giftcode)))
        {
            string code = ((Giftcode)row.Record).Code;
            // Digits pass, as they have no capitals: "ABC1" is fine, "abc1" and " ABC1" are not.
            // Only well-written codes enter the set, so an exact comparison finds doubles, and a
            // badly written code is reported for its form alone.
            if (code.Length == 0 || code != code.Trim().ToUpperInvariant()) yield return row.Fault(nameof(Giftcode.Code), "a code is written in capitals");
            else if (!known.Add(code)) yield return row.Fault(nameof(Giftcode.Code), $"the code {code} stands twice");
        }
    }
}

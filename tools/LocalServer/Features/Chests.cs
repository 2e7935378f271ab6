using CsMsg;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Draws what lies in chests, gold cards and won battles.</summary>
internal sealed class Chests(World world) : Feature(world)
{
    public const int MostAtOnce = 1000;

    /// <summary>The box comes first, because the client's window waits for it, then what was in it.</summary>
    public void Open(Player player, int chest, int count)
    {
        s2c_onGetGiftBag message = new() { ItemId = chest };
        for (int i = 0; i < count; i++) message.Arr.Add(Draw(player, chest));
        player.Push(message);
        foreach (Ibag thing in message.Arr.SelectMany(group => group.Items)) World.Belongings.Give(player, thing.Id, thing.Num);
        World.Deeds.Count(player, Deed.ChestOpened, count);
    }

    public int DrawGold(Player player, int source) =>
        Draw(player, source).SelectMany(group => group.Items).Where(thing => thing.Id == Goods.Gold).Sum(thing => thing.Num);

    /// <summary>One of these rows, each as likely as its weight says; none when no weight is left.</summary>
    public T? Pick<T>(IReadOnlyCollection<T> rows, Func<T, int> weight) where T : class
    {
        int all = rows.Sum(weight);
        if (all <= 0) return null;
        int place = World.Chance.Next(all);
        foreach (T row in rows)
        {
            place -= weight(row);
            if (place < 0) return row;
        }
        return null;
    }

    private IEnumerable<s2c_onGetGiftBag.Types.IgiftBagOne> Draw(Player player, int source)
    {
        Drouout row = Tables.Get<Drouout>(source);
        List<int>[] groups = [row.DropGroup1, row.DropGroup2, row.DropGroup3, row.DropGroup4, row.DropGroup5, row.DropGroup6];
        for (int i = 0; i < groups.Length; i++)
        {
            if (groups[i] is not [var group, var draws]) continue;
            s2c_onGetGiftBag.Types.IgiftBagOne drawn = new() { Index = i + 1 };
            Dropgroup[] usable = [.. Tables.All<Dropgroup>().Where(one => one.DropGroup == group && World.Belongings.IsOfUse(player, Tables.Get<Item>(one.Goods)))];
            for (int draw = 0; draw < draws; draw++)
            {
                if (Pick(usable, one => one.Weight) is { } picked) drawn.Items.Add(new Ibag { Id = picked.Goods, Num = picked.GoodsNum });
            }
            if (drawn.Items.Count > 0) yield return drawn;
        }
    }
}

/*
 * Give is the way in: by its table row a thing goes into the bag, takes effect at once, or is paid
 * out when it would be of no use. Use, Sell and Take are the ways out. Each change of the bag goes
 * through ChangeBag, which checks nothing itself, so refusals have to come before it.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Everything that a player can get: things with an effect of their own, and the bag for the rest.</summary>
internal sealed partial class Belongings(World world) : Feature(world)
{
    /// <summary>What can't be had twice is paid out.</summary>
    public void Give(Player player, int item, int count)
    {
        // Empty slots in reward rows can be passed on as they are: item 0 or a count below 1 gives
        // nothing.
        if (item == 0 || count <= 0) return;
        Item row = Tables.Get<Item>(item);
        if (row.Use != EItemOptionType.Auto)
        {
            ChangeBag(player, item, count);
            return;
        }
        RefuseFlood(row, count);
        if (IsOfUse(player, row)) Apply(player, row, count);
        else World.Wallet.Earn(player, row.SaleCurrency, Prices.ForSale(row, count));
    }

    public int CountInBag(Player player, int item) => Find(player, item)?.Num ?? 0;

    public void Take(Player player, int item, int count)
    {
        // A negative count would add to the bag, since ChangeBag gets its opposite.
        Refusal.If(count < 1, Code.NotPossible);
        Refusal.If(CountInBag(player, item) < count, Code.ItemsLacking);
        ChangeBag(player, item, -count);
    }

    public s2c_info_role_useItem Use(Player player, c2s_info_role_useItem request)
    {
        Item row = Tables.Get<Item>(request.Id);
        Refusal.If(request.Num < 1, Code.NotPossible);
        Refusal.If(CountInBag(player, row.Id) < request.Num, Code.ItemsLacking);
        Refusal.If(row.Use != EItemOptionType.InBag, Code.OnlyToSell);
        // The entry exists, because at least one was counted above. Its Time is when the player
        // last got some of this item.
        Refusal.If(row.Validity.IsOver(Find(player, row.Id)!.Time, Now), Code.ItemExpired);
        Refusal.If(!IsOfUse(player, row), Code.OwnedAlready);
        RefuseFlood(row, request.Num);
        // Taken before the effect, which may itself put things into the bag.
        Take(player, row.Id, request.Num);
        if (row.Type != ItemType.CoinCard)
        {
            Apply(player, row, request.Num);
            return new s2c_info_role_useItem { Id = row.Id, Num = request.Num };
        }
        // Each card is a draw of its own. The reply then names gold and the sum, not the card.
        int gold = Enumerable.Range(0, request.Num).Sum(_ => World.Chests.DrawGold(player, row.Id));
        World.Wallet.Earn(player, Currency.Gold, gold);
        return new s2c_info_role_useItem { Id = Goods.Gold, Num = gold };
    }

    public s2c_info_role_sellItem Sell(Player player, c2s_info_role_sellItem request)
    {
        Item row = Tables.Get<Item>(request.Id);
        Refusal.If(row.ItemRecycle <= 0, Code.NotPossible);
        Take(player, row.Id, request.Num);
        long price = Prices.ForSale(row, request.Num);
        World.Wallet.Earn(player, row.SaleCurrency, price);
        // The wallet gets the whole price; only the number in the reply is cut to what an int can
        // hold.
        return new s2c_info_role_sellItem { Type = row.ItemRecycleType, Num = (int)Math.Min(price, int.MaxValue) };
    }

    /// <summary>What is drawn takes its time, and nobody else is served meanwhile.</summary>
    private static void RefuseFlood(Item row, int count) =>
        Refusal.If(row.Type is ItemType.Gift or ItemType.CoinCard && count > Chests.MostAtOnce, Code.NotPossible);

    private static Ibag? Find(Player player, int item) => player.Role.Bag.FirstOrDefault(entry => entry.Id == item);

    private void ChangeBag(Player player, int item, int by)
    {
        Ibag? entry = Find(player, item);
        if (entry is null) player.Role.Bag.Add(entry = new Ibag { Id = item });
        entry.Num += by;
        // Only getting more sets the time, and it does so for the whole pile; taking some leaves
        // it alone.
        if (by > 0) entry.Time = Now;
        if (entry.Num < 1) player.Role.Bag.Remove(entry);
        player.IsChanged = true;
        // Sent even when the entry has just been removed, so the client sees the count 0. The
        // clone keeps these numbers when the entry changes later.
        player.Push(new s2c_onBagChanged { Items = { entry.Clone() } }, ("bag", item));
    }
}

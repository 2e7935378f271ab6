/*
 * Sells goods from the tables and draws each player's choice anew in OnNewDay. Buy checks, takes
 * the payment, notes goods that are limited, gives the item and counts the purchase for the tasks,
 * in that order. Account.Goods lists what is on sale for the player and Account.GoodsBought what
 * he can't buy again until both are cleared on the next new day.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Goods for gold and diamonds. Which ones are there changes every day.</summary>
internal sealed class Store(World world) : Feature(world)
{
    private const int DailyChoice = 2, Skins = 3, Heroes = 4, Treasure = 5, GoldPacks = 7;
    private const int DailyGoods = 6;
    private const int Once = 1;

    private static readonly int[] _alwaysThere = [Treasure, GoldPacks];

    public static s2c_connector_main_enter.Types.IshopGoods GoodsOf(Player player) =>
        new() { Goods = { player.Account.Goods }, BuyedGoods = { player.Account.GoodsBought } };

    public s2c_info_main_buyGood Buy(Player player, c2s_info_main_buyGood request)
    {
        Storegoods good = Tables.Get<Storegoods>(request.GoodsId);
        Item item = Tables.Get<Item>(good.ItemId);
        // These checks come before the payment, so nobody pays for what he can't get.
        if (RefusalOf(player, good, item) is { } refusal) throw Refuse(refusal, item);
        int price = Prices.Of(good);
        try
        {
            World.Wallet.Pay(player, (Currency)good.Pricetpye, price);
        }
        catch (Refusal lack)
        {
            // The refusal is thrown again with the same code, so that Refuse can add the empty
            // gift bag for boxes that open by themselves.
            throw Refuse(lack.Code, item);
        }
        // Goods with another limit are not noted and can be bought again on the same day.
        if (good.BuyLimit == Once) player.Account.GoodsBought.Add(good.Id);
        World.Belongings.Give(player, item.Id, good.ItemNum);
        CountPurchase(player, (Currency)good.Pricetpye, price);
        return new s2c_info_main_buyGood { GoodsId = good.Id };
    }

    public void CountPurchase(Player player, Currency currency, int price)
    {
        World.Deeds.Count(player, Deed.Purchase);
        if (currency == Currency.Gold) World.Deeds.Count(player, Deed.GoldSpent, price);
    }

    public override void OnNewDay(Player player, bool isNewWeek)
    {
        player.Account.GoodsBought.Clear();
        player.Account.Goods.Clear();
        player.Account.Goods.Add(GoodsOfTheDay(player).Select(good => good.Id));
        player.Push(new s2c_onShopRefresh { Goods = { player.Account.Goods } });
    }

    /// <summary>The client's window waits for what is in a box, so it is told that there is nothing.</summary>
    private static Refusal Refuse(Code code, Item item) => new(code, item.Type == ItemType.Gift && item.Use == EItemOptionType.Auto ? new s2c_onGetGiftBag() : null);

    private Code? RefusalOf(Player player, Storegoods good, Item item)
    {
        // Treasure and gold packs are sold without being listed in Account.Goods; other types have
        // to be in the player's list. Null at the end means that nothing speaks against the sale.
        if (!_alwaysThere.Contains(good.Storetype) && !player.Account.Goods.Contains(good.Id)) return Code.NotOnSale;
        if (player.Account.GoodsBought.Contains(good.Id)) return Code.BoughtAlready;
        return World.Belongings.IsOfUse(player, item) ? null : Code.OwnedAlready;
    }

    private IEnumerable<Storegoods> GoodsOfTheDay(Player player)
    {
        Storegoods[] usable = [.. Tables.All<Storegoods>().Where(good => World.Belongings.IsOfUse(player, Tables.Get<Item>(good.ItemId)))];
        List<Storegoods> left = [.. usable.Where(good => good.Storetype == DailyChoice)];
        // Draws up to six goods by weight. Each one drawn leaves the list, so none comes twice,
        // and the loop ends early when Pick finds nothing more.
        for (int i = 0; i < DailyGoods && World.Chests.Pick(left, good => good.ShopWeight) is { } picked; i++)
        {
            left.Remove(picked);
            yield return picked;
        }
        // Skins and heroes are not drawn: all that are of use to the player follow.
        foreach (Storegoods good in usable.Where(good => good.Storetype is Skins or Heroes)) yield return good;
    }
}

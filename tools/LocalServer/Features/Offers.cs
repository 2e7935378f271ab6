/*
 * Lists the rows of Storeoffer and sells them. List and Buy both take the price from Prices.Of and
 * the contents from Bundle.Of, so what is shown is what is paid and given. OffersBought holds each
 * player to one purchase of an offer until OnNewDay empties it.
 */
using CsMsg;
using Valley.Foundation;
using static CsMsg.s2c_info_main_getShopActivityGoods.Types;

namespace Valley.Servers;

/// <summary>Bundles that are cheaper for a day.</summary>
internal sealed class Offers(World world) : Feature(world)
{
    public s2c_info_main_getShopActivityGoods List(Player player, c2s_info_main_getShopActivityGoods request)
    {
        s2c_info_main_getShopActivityGoods list = new();
        foreach (Storeoffer offer in Tables.All<Storeoffer>())
        {
            IshopActivity told = new() { Id = offer.Id, ActivityName = offer.Name, Type = offer.Storetype, EndTime = World.NextMidnight, HasBuyed = player.Account.OffersBought.Contains(offer.Id) };
            // The bundle must hold at least one item, because the first one carries the price of
            // the whole. For three items at 80 together, the first says 80 and the others stay at
            // 0.
            told.Items.Add(Bundle.Of(offer.Goods, offer.GoodsNum).Select(item => new IshopActivityItem { Id = item.Id, Num = item.Num, Pricetpye = offer.Pricetpye }));
            // Clients add up what the items cost.
            (told.Items[0].OriginalPrice, told.Items[0].PresentPrice) = (offer.OriginalPrice, Prices.Of(offer));
            list.Arr.Add(told);
        }
        return list;
    }

    public s2c_info_main_buyShopActivityGood Buy(Player player, c2s_info_main_buyShopActivityGood request)
    {
        Storeoffer offer = Tables.Find<Storeoffer>(request.GoodsId) ?? throw new Refusal(Code.NotOnSale);
        Refusal.If(player.Account.OffersBought.Contains(offer.Id), Code.BoughtAlready);
        int price = Prices.Of(offer);
        // Payment comes before the offer is marked and the goods are given, so a payment that
        // fails changes neither.
        World.Wallet.Pay(player, (Currency)offer.Pricetpye, price);
        player.Account.OffersBought.Add(offer.Id);
        foreach (Ibag item in Bundle.Of(offer.Goods, offer.GoodsNum)) World.Belongings.Give(player, item.Id, item.Num);
        World.Store.CountPurchase(player, (Currency)offer.Pricetpye, price);
        return new s2c_info_main_buyShopActivityGood { GoodsId = offer.Id };
    }

    public override void OnNewDay(Player player, bool isNewWeek) => player.Account.OffersBought.Clear();
}

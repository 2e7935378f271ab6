using CsMsg;

namespace Valley.Servers;

/// <summary>Bundles that are cheaper for a day.</summary>
internal sealed class Offers(World world) : Feature(world)
{
    private readonly s2c_info_main_getShopActivityGoods _offers = ServerData.Read<s2c_info_main_getShopActivityGoods>("offers");

    public s2c_info_main_getShopActivityGoods List(Player player, c2s_info_main_getShopActivityGoods request)
    {
        s2c_info_main_getShopActivityGoods list = _offers.Clone();
        foreach (var offer in list.Arr)
        {
            offer.EndTime = World.NextMidnight;
            offer.HasBuyed = player.Account.OffersBought.Contains(offer.Id);
        }
        return list;
    }

    public s2c_info_main_buyShopActivityGood Buy(Player player, c2s_info_main_buyShopActivityGood request)
    {
        var offer = _offers.Arr.FirstOrDefault(offer => offer.Id == request.GoodsId) ?? throw new Refusal(Code.NotOnSale);
        Refusal.If(player.Account.OffersBought.Contains(offer.Id), Code.BoughtAlready);
        int currency = offer.Items[0].Pricetpye, price = offer.Items.Sum(item => item.PresentPrice);
        World.Wallet.Pay(player, currency, price);
        player.Account.OffersBought.Add(offer.Id);
        foreach (var item in offer.Items) World.Belongings.Give(player, item.Id, item.Num);
        World.Store.CountPurchase(player, currency, price);
        return new s2c_info_main_buyShopActivityGood { GoodsId = offer.Id };
    }

    public override void OnNewDay(Player player, bool isNewWeek) => player.Account.OffersBought.Clear();
}

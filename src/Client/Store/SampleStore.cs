/*
 * Plays the server's part for the store: Fill puts the goods into the entry message, and Answer
 * serves the requests for offers, purchases and charges. Purchases change the player's belongings
 * through SampleBag, first Pay with a negative amount, then Give. The replies to purchases only
 * name what was bought.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;
using Entry = CsMsg.s2c_connector_main_enter.Types;
using Offer = CsMsg.s2c_info_main_getShopActivityGoods.Types;

namespace Valley.Client;

/// <summary>The store as the made-up player finds it. He gets what he pays for.</summary>
public sealed class SampleStore : ISamplePlayer
{
    private static readonly int[] _goods = [2003, 2008, 2015, 2011, 2019, 2020, 3001, 3004, 3106, 3109, 3148, 3008, 3012, 3014, 3017, 4001, 4002];

    /// <summary>
    /// Num is what one purchase brings; Before and Now are prices in diamonds for that whole
    /// number, not for a piece. With a Name of 0 the card takes the name of the first item.
    /// </summary>
    private static readonly (int Id, int Name, (int Id, int Num, int Before, int Now)[] Items)[] _offers =
    [
        (1, 1012000210, [(1200021, 2, 60, 40)]), (2, 0, [(421004, 15, 90, 63)]),
        (3, 1012000020, [(1200002, 1, 80, 60), (Goods.Gold, 300, 30, 15)]),
        (4, 0, [(700001, 3, 75, 50)]),
    ];

    /// <summary>
    /// 2011 is among the goods on sale as well, so one of them is bought from the start.
    /// </summary>
    public void Fill(s2c_connector_main_enter entry) => entry.ShopGoods = new Entry.IshopGoods { Goods = { _goods }, BuyedGoods = { 2011 } };

    public IMessage? Answer(string route, byte[] request) => route switch
    {
        "info.main.getShopActivityGoods" => new s2c_info_main_getShopActivityGoods { Arr = { _offers.Select(ToMessage) } },
        "info.main.buyGood" => Buy(c2s_info_main_buyGood.Parser.ParseFrom(request).GoodsId),
        "info.main.buyShopActivityGood" => BuyOffer(c2s_info_main_buyShopActivityGood.Parser.ParseFrom(request).GoodsId),
        "info.role.checkCanCharge" => new s2c_info_role_checkCanCharge(),
        "info.role.getFirstChargeAward" => new s2c_info_role_getFirstChargeAward(),
        "info.role.chargeTest" => Charge(c2s_info_role_chargeTest.Parser.ParseFrom(request).Id),
        _ => null,
    };

    /// <summary>
    /// Type 1 puts the offer on the DaliySale page, whose countdown runs to this EndTime.
    /// </summary>
    private static Offer.IshopActivity ToMessage((int Id, int Name, (int Id, int Num, int Before, int Now)[] Items) offer) => new()
    {
        Id = offer.Id, ActivityName = offer.Name, Type = 1, EndTime = Hub.mUserInfo.GetNextZeroTime(),
        Items =
        {
            offer.Items.Select(item => new Offer.IshopActivityItem { Id = item.Id, Num = item.Num, Pricetpye = (int)Currency.Diamonds, OriginalPrice = item.Before, PresentPrice = item.Now }),
        },
    };

    private static s2c_info_main_buyGood Buy(int id)
    {
        // The price comes from Prices.Of, as in StoreClientInfo, so the card shows what is taken
        // here. The id must be in the table.
        Storegoods good = SqliteHelper.DB.FindRow<Storegoods>(id)!;
        SampleBag.Pay((Currency)good.Pricetpye, -Prices.Of(good));
        SampleBag.Give(good.ItemId, good.ItemNum);
        return new s2c_info_main_buyGood { GoodsId = id };
    }

    private static s2c_info_main_buyShopActivityGood BuyOffer(int id)
    {
        // Pays item by item, which adds up to the bundle's presentPrice: offer 3 takes 60 and then
        // 15, together 75. An unknown id makes First throw.
        foreach ((int item, int num, _, int price) in _offers.First(offer => offer.Id == id).Items)
        {
            SampleBag.Pay(Currency.Diamonds, -price);
            SampleBag.Give(item, num);
        }
        return new s2c_info_main_buyShopActivityGood { GoodsId = id };
    }

    /// <summary>
    /// Only gives: nothing is taken from the bag for a pack.
    /// </summary>
    private static s2c_info_role_chargeTest Charge(int id)
    {
        Storerecharge_rmb pack = SqliteHelper.DB.FindRow<Storerecharge_rmb>(id)!;
        SampleBag.Give(pack.ItemId, pack.ItemNum);
        return new s2c_info_role_chargeTest();
    }
}

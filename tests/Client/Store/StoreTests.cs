/*
 * Checks the store's data and its purchases without a window. Goods come from the login, from the
 * refresh push or from an answer, and StoreMgr sorts them into pages by StoreType. Purchases go
 * out through Gateway.Link, which the tests exchange for a delayed or a silent link to see what
 * happens between request and answer. Hub.obtainMgr then holds the popups and the count of
 * contents still awaited.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Client;
using static Valley.Client.StoreMgr;

namespace Valley.Tests.Client;

public sealed class StoreTests : LobbyTest
{
    private const int FreeChest = 5001, StarChest = 5003, Pouch = 2019, GoldCard = 2015, Bundle = 1;

    private static StoreMgr Store => Hub.StoreMgrData;

    [Fact]
    public void New_goods_take_the_place_of_those_on_their_page_and_everything_can_be_bought_again()
    {
        int skins = Store.GetStoreInfoList(StoreType.Skin).Count;
        Store.ReqBuyCommonGood(GoldCard);
        Store.ReqBuyActivityGood(Bundle);
        Assert.Equal((true, true), (Store.IsGoodBuyed(GoldCard), Store.IsActivityBuyed(Bundle)));
        // The push names goods for one page. That page is replaced and the skins stay, but both
        // purchase marks go, even that of the bundle, which the push does not mention.
        Hub.Pushes.Run(new s2c_onShopRefresh { Goods = { GoldCard, Pouch } });
        Assert.Equal([GoldCard, Pouch], Store.GetStoreInfoList(StoreType.DaliyChoiceness).Select(good => good.ID));
        Assert.Equal((skins, false, false), (Store.GetStoreInfoList(StoreType.Skin).Count, Store.IsGoodBuyed(GoldCard), Store.IsActivityBuyed(Bundle)));
    }

    [Fact]
    public void A_second_login_doubles_nothing()
    {
        int[] Count() => [.. Enum.GetValues<StoreType>().Select(page => Store.GetStoreInfoList(page).Count)];
        int[] before = Count();
        // The same login data is entered again; a page that added to its list instead of replacing
        // it would grow.
        Hub.NetSetBaseInfo(Server.Entry());
        Assert.Equal(before, Count());
    }

    [Fact]
    public void A_server_that_offers_without_end_does_not_hold_up_the_picture()
    {
        s2c_info_main_getShopActivityGoods offers = new();
        // Halving the numbers 1 to 5000 yields the ids 0 to 2500, nearly all of them twice. Of
        // these 2501 different offers the page may hold just 100.
        offers.Arr.Add(Enumerable.Range(1, 5000).Select(id => new s2c_info_main_getShopActivityGoods.Types.IshopActivity { Id = id / 2, Type = 1, EndTime = int.MaxValue }));
        Gateway.Link = new Silence { Answer = offers.ToByteArray() };
        Hub.mUserInfo.SetD_ServieTime(Hub.mUserInfo.GetStampServerTime() + 60);
        Store.ReqGetShopActivityGoods();
        Assert.Equal(100, Store.GetStoreInfoList(StoreType.DaliySale).DistinctBy(offer => offer.ID).Count());
    }

    [Fact]
    public void The_store_opens_at_the_free_chest_until_that_is_taken()
    {
        Assert.Equal(FreeChest, Store.GetStoreInfoList(StoreType.Treasure)[0].ID);
        Assert.Equal(StoreType.Treasure, Store.AutoSelectOpenType(StoreType.None));
        Store.ReqBuyCommonGood(FreeChest);
        // Without a wish the store now opens at the daily sale, while a page that was asked for is
        // kept.
        Assert.Equal((StoreType.DaliySale, StoreType.Skin), (Store.AutoSelectOpenType(StoreType.None), Store.AutoSelectOpenType(StoreType.Skin)));
    }

    [Fact]
    public void An_unanswered_purchase_holds_up_the_next_one()
    {
        Gateway.Link = new Silence();
        Store.ReqBuyCommonGood(StarChest);
        Assert.False(Store.CanBuyTime());
        // The first purchase went to the silent link and is not in Server.Asked, so a buyGood
        // there could only be the second. It must not be sent, although the server could answer
        // again.
        Gateway.Link = Server;
        Store.ReqBuyCommonGood(GoldCard);
        Assert.DoesNotContain("info.main.buyGood", Server.Asked);
        // The reset lifts the block that the missing answer left behind.
        Hub.ResetData();
        Assert.True(Store.CanBuyTime());
    }

    [Fact]
    public void A_second_top_up_does_not_begin_while_the_first_is_still_being_checked()
    {
        DelayedGateway line = new(Server);
        Gateway.Link = line;
        Server.Asked.Clear();
        IStoreBaseItem diamonds = Store.GetStoreInfoList(StoreType.DiamondGift)[0];
        for (int press = 0; press < 2; press++) Store.Buy(diamonds);
        line.LetThrough();
        // Two presses lead to one check and one charge, in that order; a second round would
        // lengthen the list.
        Assert.Equal(["info.role.checkCanCharge", "info.role.chargeTest"], Server.Asked);
    }

    [Theory]
    [InlineData(GoldCard, 0, 1)]
    [InlineData(StarChest, 0, 2)]
    public void A_chest_is_shown_before_its_contents(int good, int awaited, int popups)
    {
        Store.ReqBuyCommonGood(good);
        // The card gives one popup. The chest gives two, itself and then its contents, and in both
        // cases nothing is awaited any more.
        Assert.Equal((awaited, popups), (Hub.obtainMgr.giftCount, Hub.obtainMgr.queueCount));
    }

    [Fact]
    public void A_refused_chest_leaves_nobody_waiting_for_its_contents()
    {
        // The answer carries a code of 1 and no goods, so neither a popup nor a wait may remain.
        Gateway.Link = new Silence { Answer = new s2c_info_main_buyGood { Code = 1 }.ToByteArray() };
        Store.ReqBuyCommonGood(StarChest);
        Assert.Equal((0, 0), (Hub.obtainMgr.giftCount, Hub.obtainMgr.queueCount));
    }

    /// <summary>
    /// Without an Answer a request is never replied to, which leaves the caller waiting. With one,
    /// the reply comes inside the Request call and is the same for any route.
    /// </summary>
    private sealed class Silence : IGatewayLink
    {
        public byte[]? Answer { get; init; }

        public void Request(string route, byte[] body, Action<byte[]?> reply)
        {
            if (Answer is not null) reply(Answer);
        }

        public void Listen(string route, Action<byte[]?> handler) { }

        public void Forget(string route) { }
    }
}

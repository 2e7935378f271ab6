/*
 * Feeds the bag with server pushes and replies and checks counts, badges, expiry and the queue of
 * obtained items. The constructor clears the stored marks and logs in, so tests start from the bag
 * in Server.Entry(). Sales run against a link that answers at once.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Client;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class BagTests : LobbyTest
{
    private const int Card = 700001, Unknown = 1100099, Chest = 1200003, Trial = 511005;

    /// <summary>Marks are kept from one login to the next.</summary>
    public BagTests()
    {
        // These marks lie in the local settings and outlive a login, so those of an earlier test
        // would spoil the badge counts.
        GameDataManager.Inst.LocalSetting.DataObj.BagNewList.Clear();
        Hub.NetSetBaseInfo(Server.Entry());
    }

    private static BagMgr Bag => Hub.BagMgr;

    [Theory]
    [InlineData(13, 1)]
    [InlineData(3, 0)]
    [InlineData(0, 0)]
    public void Only_an_item_that_has_grown_is_marked_as_new(int now, int badges)
    {
        // The number in a push is the new total, not a gain. Of the three totals only 13 is above
        // what the login brought.
        Change(Card, now);
        Assert.Equal((now, badges), (Bag.GetItemNumByID(Card), Hub.redPointMgr.GetRedPointNum(Windows.Bag)));
    }

    [Fact]
    public void A_mark_stays_until_the_item_is_gone_and_comes_back_with_the_next_login()
    {
        Change(Trial, 5);
        Change(Trial, 2);
        // Logging in again replaces the bag, and no badge may be left over. Gaining one item and
        // losing it again must leave neither count nor badge.
        Hub.ResetData();
        Hub.NetSetBaseInfo(Server.Entry());
        Assert.Equal(0, Hub.redPointMgr.GetRedPointNum(Windows.Bag));
        Change(Trial, 1);
        Change(Trial, 0);
        Assert.Equal((0, 0), (Bag.GetItemNumByID(Trial), Hub.redPointMgr.GetRedPointNum(Windows.Bag)));
    }

    [Theory]
    [InlineData(1100001, 0, -1)]
    [InlineData(700002, 2, 1000 + 168 * 3600)]
    [InlineData(511003, 3, 24 * 3600)]
    public void An_item_ends_as_its_rule_says(int id, int kind, int end)
    {
        // Kind 2 ends at a moment: 1000 + 168 * 3600 = 605,800, long past. Kind 3 yields a span of
        // 86,400 seconds without the time of receipt, and -1 stands for no end.
        ItemInfo item = new() { itemId = id, num = 1, getTime = 1000 };
        Assert.Equal((end, kind), (item.GetOverTimeStamp(out int type), type));
        Assert.Equal(kind == 2, item.isTimeOver());
    }

    /// <summary>Moments are 32 bits wide.</summary>
    [Theory]
    [InlineData("2#2099-12-31")]
    [InlineData("3#876000")]
    public void What_lasts_beyond_all_moments_is_not_over_now(string rule) =>
        Assert.False(Validity.Of(rule).IsOver(Hub.mUserInfo.GetStampServerTime(), Hub.mUserInfo.GetStampServerTime()));

    [Fact]
    public void Rewards_count_each_item_once_and_leave_out_chests_that_open_themselves()
    {
        ObtainInfo got = new();
        foreach ((int id, int num) in ((int, int)[])[(Card, 2), (Trial, 1), (Card, 3), (Chest, 1), (Unknown, 1)]) got.Add(id, num);
        // The two entries of the card add up to 5 at the place of the first. The chest and the
        // unknown id leave no entry.
        Assert.Equal([(Card, 5), (Trial, 1)], got.idList.Zip(got.numList));
    }

    [Fact]
    public void Contents_of_a_bought_chest_come_without_the_chest()
    {
        s2c_onGetGiftBag contents = new() { ItemId = Chest, Arr = { new s2c_onGetGiftBag.Types.IgiftBagOne { Items = { new Ibag { Id = Card, Num = 1 } } } } };
        // One chest is still awaited. Its contents use up that count and queue one display,
        // whereas the empty push after it must queue nothing.
        Hub.obtainMgr.giftCount = 1;
        Hub.Pushes.Run(contents);
        Assert.Equal((0, 1), (Hub.obtainMgr.giftCount, Hub.obtainMgr.queueCount));
        Hub.Pushes.Run(new s2c_onGetGiftBag { ItemId = Card });
        Assert.Equal(1, Hub.obtainMgr.queueCount);
    }

    /// <summary>A server may pay in something that this game doesn't know yet.</summary>
    [Theory]
    [InlineData((int)Currency.Gold, 1)]
    [InlineData(3, 0)]
    public void Nobody_is_told_of_gold_that_he_did_not_get(int paidIn, int told)
    {
        Gateway.Link = new Buyer(paidIn);
        Bag.ReqSellItem(Card, 1);
        Assert.Equal(told, Hub.obtainMgr.queueCount);
        // An unknown currency must not be booked either, whatever the reply says.
        Assert.Equal(0, Hub.mUserInfo.BalanceOf((Currency)3));
    }

    private static void Change(int id, int num) => Hub.Pushes.Run(new s2c_onBagChanged { Items = { new Ibag { Id = id, Num = num } } });

    /// <summary>
    /// Replies inside Request itself, so a test can check the outcome right after the sale without
    /// running frames.
    /// </summary>
    private sealed class Buyer(int paysIn) : IGatewayLink
    {
        public void Request(string route, byte[] body, Action<byte[]?> reply) => reply(new s2c_info_role_sellItem { Type = paysIn, Num = 5 }.ToByteArray());

        public void Listen(string route, Action<byte[]?> handler) { }

        public void Forget(string route) { }
    }
}

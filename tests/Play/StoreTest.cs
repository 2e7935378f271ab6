/*
 * Plays one chain of purchases on a single account, each step waiting in RunUntil until the
 * client's data shows that the request before it has taken effect. The order matters: the cards
 * that the activity offer brings are the ones used and sold at the end.
 */
using Valley.Client;

namespace Valley.Tests.Play;

public sealed class StoreTest : OnlineTest
{
    private const int FreeChest = 5001, DiamondPack = 6202, CardOffer = 4, Card = 700001;

    [Fact]
    public void A_player_opens_the_free_chest_tops_up_and_uses_and_sells_what_he_has_bought()
    {
        LogIn();
        StoreMgr store = Hub.StoreMgrData;
        store.ReqBuyCommonGood(FreeChest);
        RunUntil(() => store.IsGoodBuyed(FreeChest) && Hub.obtainMgr.giftCount == 0);

        long diamonds = Hub.mUserInfo.Diamond;
        store.ReqCheckCanCharge(DiamondPack);
        RunUntil(() => Hub.mUserInfo.Diamond >= diamonds + 340 && store.CanBuyTime());

        IStoreBaseItem purse = store.GetStoreInfoList(StoreMgr.StoreType.CoinGift)[0];
        (int price, diamonds) = (purse.presentPrice, Hub.mUserInfo.Diamond);
        store.Buy(purse);
        // Waits for just any change of the balance, so that a wrong charge fails at the assertion
        // with both numbers instead of at the wait.
        RunUntil(() => store.CanBuyTime() && Hub.mUserInfo.Diamond != diamonds);
        Assert.Equal(price, diamonds - Hub.mUserInfo.Diamond);

        store.ReqGetShopActivityGoods();
        RunUntil(() => store.GetStoreActivity(CardOffer) is not null);
        store.ReqBuyActivityGood(CardOffer);
        RunUntil(() => store.IsActivityBuyed(CardOffer) && Hub.BagMgr.GetItemNumByID(Card) == 3);

        long gold = Hub.mUserInfo.Gold;
        // Of 3 cards 2 are used and 1 is sold, so the bag must end without an entry: null, not a
        // count of zero.
        Hub.BagMgr.ReqUseItem(Hub.BagMgr.GetItemFromBag(Card)!, 2);
        RunUntil(() => Hub.mUserInfo.Gold > gold && Hub.BagMgr.GetItemNumByID(Card) == 1);
        gold = Hub.mUserInfo.Gold;
        Hub.BagMgr.ReqSellItem(Card, 1);
        RunUntil(() => Hub.mUserInfo.Gold > gold && Hub.BagMgr.GetItemFromBag(Card) is null);
    }
}

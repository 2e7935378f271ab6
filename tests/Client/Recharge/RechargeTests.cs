/*
 * Follows a gift for topping up from locked to taken: a purchase reaches it, and confirming it
 * removes it from the list.
 */
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class RechargeTests : LobbyTest
{
    private const int SmallestPack = 6201;

    [Fact]
    public void Topping_up_reaches_a_gift_that_can_be_taken_once()
    {
        Hub.mUserInfo.Guide = 0;
        // Three gifts, none reached yet, so the one found below was reached by this purchase.
        Assert.Equal([false, false, false], Hub.rechargeMgr.usableList.Select(gift => gift.IsReached));
        Hub.StoreMgrData.ReqCharge(SmallestPack);
        RechargeInfo first = Assert.Single(Hub.rechargeMgr.usableList, gift => gift.IsReached);
        Hub.rechargeMgr.Confirm(first.id);
        Assert.Equal([2, 3], Hub.rechargeMgr.usableList.Select(gift => gift.id));
    }
}

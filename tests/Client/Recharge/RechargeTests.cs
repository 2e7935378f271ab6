using Valley.Client;

namespace Valley.Tests.Client;

public sealed class RechargeTests : LobbyTest
{
    private const int SmallestPack = 6201;

    [Fact]
    public void Whoever_has_topped_up_enough_for_one_gift_chooses_which()
    {
        Hub.mUserInfo.Guide = 0;
        Assert.False(Hub.rechargeMgr.IsReached);
        Hub.StoreMgrData.ReqCharge(SmallestPack);
        Assert.True(Hub.rechargeMgr.IsReached);
        Hub.rechargeMgr.Confirm(2);
        Assert.Equal([1, 3], Hub.rechargeMgr.usableList.Select(gift => gift.id));
        Assert.False(Hub.rechargeMgr.IsReached);
    }
}

using CsMsg;

namespace Valley.Client;

/// <summary>The bundles that are cheaper for a time.</summary>
public sealed partial class StoreMgr
{
    private const int TooOften = 93000112;

    /// <summary>Each gets a card, and the picture waits for all of them.</summary>
    private const int MostOffers = 100;

    private readonly List<ShopActivityInfo> _activityStoreInfos = [];

    /// <summary>Before this second of the server it is not asked again.</summary>
    private int _stamp;

    public ShopActivityInfo? GetStoreActivity(int activityID) => _activityStoreInfos.Find(offer => offer.ID == activityID);

    /// <param name="callback">For what asks by itself: then nobody is told that it is too early.</param>
    public void ReqGetShopActivityGoods(Action? callback = null)
    {
        int now = Hub.mUserInfo.GetStampServerTime();
        if (now < _stamp)
        {
            if (callback is null) Popups.Toast(TooOften);
            return;
        }
        _stamp = now + 1;
        Gateway.Request<s2c_info_main_getShopActivityGoods>(new c2s_info_main_getShopActivityGoods(), reply =>
        {
            _activityStoreInfos.Clear();
            _activityStoreInfos.AddRange(reply.Arr.DistinctBy(offer => offer.Id).Take(MostOffers).Select(offer => new ShopActivityInfo(offer)));
            callback?.Invoke();
        });
    }

    private void AskForOffers()
    {
        _stamp = 0;
        ReqGetShopActivityGoods(GoodsChanged.Dispatch);
    }

    private IEnumerable<ShopActivityInfo> RunningOffers(StoreType type)
    {
        int now = Hub.mUserInfo.GetStampServerTime();
        return _activityStoreInfos.Where(offer => offer.storeType == type && offer.endTime > now);
    }
}

namespace Valley.Client;

public sealed partial class StoreMgr
{
    /// <summary>What isn't there can't be bought either.</summary>
    public bool IsActivityBuyed(int activityID) => GetStoreActivity(activityID) is not { hasBuyed: false };

    /// <summary>Nothing for goods that are on no page now.</summary>
    public StoreClientInfo? GetStoreInfoByID(int goodID) => _goodsByPage.Values.SelectMany(page => page).FirstOrDefault(good => good.ID == goodID);
}

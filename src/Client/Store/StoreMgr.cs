using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the store sells, what of it the player has bought, and the one purchase that may be under way.</summary>
public sealed partial class StoreMgr : LobbyManager
{
    private const string FreeBox = "FreeBox";

    private readonly HashSet<int> _boughtGoods = [];

    /// <summary>By page, in the order in which they are shown.</summary>
    private readonly Dictionary<StoreType, List<StoreClientInfo>> _goodsByPage = [];

    public StoreMgr()
    {
        Hub.redPointMgr.RegisterRedPoint((Windows.Store, FreeBox));
        VqTools.GoogleGetPayStateChange(OnGoogleGetPayStateChange);
        ResetData();
    }

    /// <summary>Other goods or prices, or something has been bought.</summary>
    public LobbySignal GoodsChanged { get; } = new();

    /// <summary>The pages; the tables and the server hold these numbers.</summary>
    public enum StoreType
    {
        None = 0,
        DaliySale = 1,
        DaliyChoiceness = 2,
        Skin = 3,
        Hero = 4,
        Treasure = 5,
        DiamondGift = 6,
        CoinGift = 7,
    }

    public enum PriceType
    {
        Diamond = 1,
        Coin = 2,

        /// <summary>Real money.</summary>
        Money = 3,

        /// <summary>The publisher's own currency.</summary>
        QD = 4,
    }

    public override void ResetData()
    {
        (_purchase, _payStamp) = (PendingRequest.None, 0);
        _boughtGoods.Clear();
        _activityStoreInfos.Clear();
        _goodsByPage.Clear();
        SetConstStore();
    }

    /// <summary>Paid for earlier, but the pay server has not heard of it.</summary>
    public override void AskAfterLogin() => VqTools.GoogleGetPayInfoChhange(OnGoogleGetPayStateChange);

    /// <summary>Bundles first, as long as they last.</summary>
    public List<IStoreBaseItem> GetStoreInfoList(StoreType type) => [.. RunningOffers(type), .. GoodsOf(type)];

    public bool IsGoodBuyed(int goodID) => _boughtGoods.Contains(goodID);

    public bool IsBuyed(IStoreBaseItem item) => item is ShopActivityInfo offer ? offer.hasBuyed : IsGoodBuyed(item.ID);

    private static void ShowFreeBox(bool isThere) => Hub.redPointMgr.SetRedPointNum((Windows.Store, FreeBox), isThere);

    private List<StoreClientInfo> GoodsOf(StoreType type)
    {
        if (!_goodsByPage.TryGetValue(type, out List<StoreClientInfo>? goods)) _goodsByPage[type] = goods = [];
        return goods;
    }

    /// <summary>Chests and purses of gold are always there. What is free comes first.</summary>
    private void SetConstStore()
    {
        foreach (StoreType type in (StoreType[])[StoreType.Treasure, StoreType.CoinGift])
            GoodsOf(type).AddRange(SqliteHelper.DB.GetTableRuntime().Where("Storetype={0}", (int)type).ToSearch<Storegoods>()
                .Select(static row => new StoreClientInfo(row)).OrderByDescending(good => good.IsFree));
    }

    public override void Enter(s2c_connector_main_enter entry)
    {
        if (entry.ShopGoods is not { } shop) return;
        _boughtGoods.Clear();
        _boughtGoods.UnionWith(shop.BuyedGoods);
        _goodsByPage.Clear();
        SetConstStore();
        PutOut(shop.Goods, areAll: false);
        SetRecharges();
        ShowFreeBox(HasFreeBox);
        AskForOffers();
    }

    private bool HasFreeBox => GoodsOf(StoreType.Treasure).Exists(good => good.IsFree && !IsGoodBuyed(good.ID));

    /// <summary>New goods; all can be bought again. The bundles have ended with the day.</summary>
    [Push]
    private void OnShopRefresh(s2c_onShopRefresh push)
    {
        _boughtGoods.Clear();
        PutOut(push.Goods, areAll: true);
        ShowFreeBox(HasFreeBox);
        GoodsChanged.Dispatch();
        AskForOffers();
    }

    /// <param name="areAll">They take the place of all that their page had.</param>
    private void PutOut(IEnumerable<int> goods, bool areAll)
    {
        IEnumerable<IGrouping<StoreType, StoreClientInfo>> pages = goods.Select(SqliteHelper.DB.FindRow<Storegoods>).OfType<Storegoods>()
            .Select(static row => new StoreClientInfo(row)).GroupBy(good => good.storeType);
        foreach (IGrouping<StoreType, StoreClientInfo> page in pages)
        {
            if (areAll) GoodsOf(page.Key).Clear();
            _goodsByPage[page.Key] = [.. GoodsOf(page.Key).UnionBy(page, good => good.ID)];
        }
    }
}

public sealed partial class UserNetData
{
    public StoreMgr StoreMgrData => Get<StoreMgr>();
}

/*
 * Sends purchases out and shows the player what came of them. Buy picks the request by the kind
 * and price of the item. The methods it leads to first pass BeginPurchase, and Request keeps the
 * running call in _purchase, so CanBuyTime refuses a second one until the first is over. An
 * accepted reply runs the caller's own step and then dispatches GoodsChanged.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Every way to buy something. Nothing is granted before the server says so.</summary>
public sealed partial class StoreMgr
{
    /// <summary>The device's store may close without a word: after these its purchase no longer stands in the way of the next one.</summary>
    private const int SecondsToPay = 2;

    /// <summary>One purchase at a time.</summary>
    private PendingRequest _purchase = PendingRequest.None;

    /// <summary>Until then the device's store has the word.</summary>
    private int _payStamp;

    /// <summary>
    /// Both must hold: the last request is over and the pause after a device payment has run out.
    /// With _payStamp at 102, seconds 100 and 101 refuse and 102 allows.
    /// </summary>
    public bool CanBuyTime() => _purchase.IsOver && Hub.mUserInfo.GetStampServerTime() >= _payStamp;

    public static long GetMoneyByType(PriceType type) => type switch
    {
        PriceType.Diamond => Hub.mUserInfo.Diamond,
        PriceType.Coin => Hub.mUserInfo.Gold,
        _ => 0,
    };

    /// <summary>Empty for real money.</summary>
    public static string GetCurrencyIconPath(PriceType type) => type switch
    {
        PriceType.Diamond => "Img/Dynamic_ItemIcon/change_item_currency_jewel_01",
        PriceType.Coin => "Img/Dynamic_ItemIcon/change_item_currency_gold_01",
        PriceType.QD => "Img/Dynamic_Store/Lumenfall",
        _ => "",
    };

    /// <summary>By the road that belongs to its price.</summary>
    public void Buy(IStoreBaseItem item)
    {
        // The order decides: an offer goes by its kind whatever its price type, and a pack with a
        // productID also has PriceType.Money, so it must be caught before the Money case.
        switch (item)
        {
            case ShopActivityInfo: ReqBuyActivityGood(item.ID); break;
            case StoreClientInfo { productID: { } product }: ReqGooglePay(product); break;
            case { priceType: PriceType.QD }: ReqExchangeLumenfall(item.ID); break;
            case { priceType: PriceType.Money }: ReqCheckCanCharge(item.ID); break;
            default: ReqBuyCommonGood(item.ID); break;
        }
    }

    public void ReqBuyCommonGood(int goodId)
    {
        if (SqliteHelper.DB.FindRow<Storegoods>(goodId) is not { } row || !BeginPurchase()) return;
        StoreClientInfo good = new(row);
        // A chest that opens by itself is announced before the server answers; the reply then
        // doesn't announce it again, and a refusal takes it back.
        bool opensAtOnce = Hub.BagMgr.GetItemConfigByID(good.itemID) is { type: ItemType.Gift, optionType: EItemOptionType.Auto };
        ObtainInfo? chest = opensAtOnce ? AnnounceBox(good.itemID) : null;
        Request<s2c_info_main_buyGood>(new c2s_info_main_buyGood { GoodsId = goodId }, reply => reply.Code, _ =>
        {
            // HasFreeBox reads _boughtGoods, so the purchase is noted before the red point is set.
            if (good.IsLimited) _boughtGoods.Add(goodId);
            ShowFreeBox(HasFreeBox);
            if (!opensAtOnce) Announce(good);
        }, refused: () =>
        {
            if (chest is not null) Hub.obtainMgr.TakeBack(chest);
        });
    }

    public void ReqBuyActivityGood(int activityID)
    {
        if (!BeginPurchase()) return;
        Request<s2c_info_main_buyShopActivityGood>(new c2s_info_main_buyShopActivityGood { GoodsId = activityID }, reply => reply.Code, reply =>
        {
            // Looked up only now, as the list may have been filled anew since the request; an
            // offer that is gone is not announced.
            if (GetStoreActivity(reply.GoodsId) is not { } offer) return;
            offer.hasBuyed = true;
            Announce(offer);
        });
    }

    /// <summary>
    /// Only asks and reserves nothing: the caller must set _purchase or _payStamp itself.
    /// </summary>
    private bool BeginPurchase()
    {
        if (CanBuyTime()) return true;
        BDebug.Log("交易正在请求中...", LogType.UI);
        return false;
    }

    private void Request<TReply>(IMessage request, Func<TReply, int> codeOf, Action<TReply> bought, Action? refused = null)
        where TReply : IMessage<TReply>, new() =>
        _purchase = Gateway.Request<TReply>(request, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(codeOf(reply)))
            {
                refused?.Invoke();
                return;
            }
            InterfaceSound.Play(InterfaceSound.Bought);
            // Runs before GoodsChanged, so that listeners read the new state.
            bought(reply);
            GoodsChanged.Dispatch();
        }, refused);

    /// <summary>The chest shows at once; what is in it comes with a push.</summary>
    private static ObtainInfo AnnounceBox(int box)
    {
        ObtainInfo obtained = new();
        obtained.SetBoxInfo(box);
        Hub.obtainMgr.giftCount++;
        Hub.obtainMgr.AddObtainItem(obtained, false);
        return obtained;
    }

    private static void Announce(IStoreBaseItem bought)
    {
        ObtainInfo obtained = new();
        foreach (ShopActivityItem item in bought.Items) obtained.Add(item.itemID, item.itemNum);
        Hub.obtainMgr.AddObtainItem(obtained, false);
    }
}

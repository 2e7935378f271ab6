/*
 * Puts the diamond packs on sale and sees their payment through. SetRecharges fills the
 * DiamondGift page by platform, and what it puts there decides which request Buy chooses. Exchange
 * and charge end with the server's reply; a device payment comes back through
 * OnGoogleGetPayStateChange and goes to the pay server with Report. All three end in
 * AnnounceDiamonds, which looks for the pack on that page.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Diamonds for money. Who takes the money depends on where the game runs.</summary>
public sealed partial class StoreMgr
{
    private const float SecondsBetweenReports = 30;

    public void ReqExchangeLumenfall(int id)
    {
        if (!BeginPurchase()) return;
        Request<s2c_info_main_exchangeLumenfall>(new c2s_info_main_exchangeLumenfall { Id = id }, reply => reply.Code, reply => AnnounceDiamonds(reply.Id));
    }

    /// <summary>The server may refuse before anything is paid. Its answer belongs to the purchase: no other one begins before it.</summary>
    public void ReqCheckCanCharge(int id)
    {
        if (!BeginPurchase()) return;
        bool mayPay = false;
        _purchase = Gateway.Request<s2c_info_role_checkCanCharge>(
            new c2s_info_role_checkCanCharge { Id = id }, reply => mayPay = ErrCodeMgr.CodeIsTrue(reply.Code));
        // ReqCharge passes BeginPurchase again, which needs this check to be over: so it waits for
        // WhenOver and is not called from the reply. Without a good reply mayPay stays false and
        // nothing is charged.
        _purchase.WhenOver(() =>
        {
            if (mayPay) ReqCharge(id);
        });
    }

    public void ReqCharge(int id)
    {
        if (!BeginPurchase()) return;
        Request<s2c_info_role_chargeTest>(new c2s_info_role_chargeTest { Id = id }, reply => reply.Code, _ => AnnounceDiamonds(id));
    }

    public void ReqGooglePay(string productID)
    {
        if (!BeginPurchase()) return;
        // No request holds _purchase here, so the stamp blocks the next purchase: begun at 500, it
        // allows one from 502, or as soon as Report has an answer.
        _payStamp = Hub.mUserInfo.GetStampServerTime() + SecondsToPay;
        // The call that starts the payment sits inside the logged text: without this line nobody
        // can pay.
        BDebug.Log($"//?GoogleGoing2pay {VqTools.GoogleGoing2pay(productID)}", LogType.UI);
    }

    private void SetRecharges()
    {
        switch (Game.Client.Config?.gamePlatform)
        {
            case EGamePlatform.Google: AskForProducts(); break;
            case EGamePlatform.QRTW: PutOut<Storerecharge_qd>(PriceType.QD); break;
            default: PutOut<Storerecharge_rmb>(PriceType.Money); break;
        }
    }

    /// <summary>
    /// Appends to the page, so that must have been cleared before, as Enter does; a second call
    /// would show each pack twice.
    /// </summary>
    private void PutOut<TPack>(PriceType currency) where TPack : MoneyPack, new() =>
        GoodsOf(StoreType.DiamondGift).AddRange(SqliteHelper.DB.GetTable<TPack>().Select(row => new StoreClientInfo(row, currency)));

    /// <summary>Only what the device's store knows a price for can be shown.</summary>
    private void AskForProducts()
    {
        List<Storerecharge_google> packs = SqliteHelper.DB.GetTable<Storerecharge_google>();
        VqTools.GoogleGetSkuInfo([.. packs.Select(pack => pack.ProductID)], ESkuType.AppInStore, (code, _, answer) => IEnumeratorTool.ExecAction(() =>
        {
            if (code != 0) return;
            _goodsByPage[StoreType.DiamondGift] =
            [
                .. packs.Join(answer.GooglePlaySkuItemDatas, pack => pack.ProductID, product => product.productId, (pack, product) =>
                    new StoreClientInfo(pack, PriceType.Money) { productID = product.productId, priceText = product.price }),
            ];
        }));
    }

    /// <summary>Comes on a thread of the device's store.</summary>
    private void OnGoogleGetPayStateChange(int code, string? message, List<GooglePlayOnPurchasesUpdatedata> purchases) => IEnumeratorTool.ExecAction(() =>
    {
        if (code != 0) return;
        foreach (GooglePlayOnPurchasesUpdatedata purchase in purchases) Report(purchase);
    });

    /// <summary>What is paid for is told to the pay server until it has answered. The next login begins anew.</summary>
    private void Report(GooglePlayOnPurchasesUpdatedata purchase) => M_HttpNetwork.Http_GooglepayMsg(
        Hub.mUserInfo.Uid, purchase.productId ?? "", purchase.purchaseToken ?? "", answer =>
        {
            _payStamp = 0;
            // An answer that can't be read counts as none, and the same purchase is sent again
            // after 30 seconds; a readable one with a code other than 0 ends it without diamonds.
            if (Json.TryRead<S2CHttp_GooglePayMsg>(answer) is not { } paid)
            {
                IEnumeratorTool.WaitingForExec(SecondsBetweenReports, () => Report(purchase));
                return;
            }
            if (paid.code != 0) return;
            AnnounceDiamonds(paid.id);
            // Request does this for the other ways to pay; this one doesn't pass through it.
            GoodsChanged.Dispatch();
        });

    private void AnnounceDiamonds(int id)
    {
        if (GoodsOf(StoreType.DiamondGift).Find(pack => pack.ID == id) is not { } pack) return;
        Hub.mUserInfo.Charge += pack.presentPrice;
        Hub.obtainMgr.AddObtainItem(pack.itemID, pack.itemNum);
    }
}

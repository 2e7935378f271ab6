/*
 * Fills a card's pictures, texts, ribbon and button from goods or a bundle, with the first item as
 * the face of the whole. Show hands each part of the card to a method that sets it both ways, on
 * and off, so a card that showed something else before can be filled again. No state is kept here:
 * StoreMgr is asked what is bought, while drawing and once more in Choose at the click.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Shows one thing that is for sale. Small and tall cards have the same parts; the tall ones also tell whose it is.</summary>
public static class StoreCard
{
    private const int Sold = 90600109, Free = 90600125, FreeAgainTomorrow = 90600127, BoughtAlready = 90600115, NextIsFreeTomorrow = 90600128;
    private const string Ground = "Img/Dynamic_Store/goods_";
    private const int PlainGround = 3;

    private static StoreMgr m_Mgr => Hub.StoreMgrData;

    public static void Show(Node card, IStoreBaseItem item)
    {
        // Without an item, or with one that has no config, the card stays as it was, its button
        // included.
        if (item.Items is not [var first, ..] || first.Config is not { } config) return;
        card.Need<Image>("img_Bg").Sprite = BResources.Load<Sprite>(GroundOf(config));
        AnalysisInTranslate.SetText(card.Find<Text>("txt_Name"), item is ShopActivityInfo { activityName: not 0 } offer ? offer.activityName : config.nameID);
        card.Need<Text>("txt_Num").text = first.Amount > 1 ? $"×{first.Amount:N0}" : "";
        StorePictures.Show(card, config, first.Amount);
        ShowState(card, item);
        ShowPrice(card.Need("ctrl_Hide"), item);
        ShowDiscount(card.Need("img_Cut"), item);
        ShowFragments(card.Find("ctrl_Frg"), config, m_Mgr.IsBuyed(item));
        card.Need<IButton>("img_Bg").onClick.SetListener(() => Choose(item));
    }

    /// <summary>The ground in the colour of the grade.</summary>
    public static string GroundOf(ItemConfig? config) => Ground + (config?.quality ?? PlainGround);

    private static void ShowState(Node card, IStoreBaseItem item)
    {
        // A bought thing is never free as well, even at a price of 0, so just one of price, sold
        // mark and free mark shows.
        bool isSold = m_Mgr.IsBuyed(item), isFree = item.presentPrice == 0 && !isSold;
        card.Need("ctrl_Hide").Active = !isSold && !isFree;
        card.Need("img_Sold").Active = isSold;
        Node free = card.Need("img_Free");
        free.Active = isFree;
        Text tip = card.Need<Text>("txt_Tip");
        // Sold is asked first: limited goods at price 0 then promise tomorrow, others say they are
        // sold. What has a price and is not bought gets 0, an empty tip.
        int state = isSold ? ComesAgain(item) ? FreeAgainTomorrow : Sold : isFree ? Free : 0;
        tip.text = state == 0 ? "" : AnalysisInTranslate.GetTableInTranslate(state);
    }

    /// <summary>
    /// Holds for limited goods at price 0, not for a bundle at price 0.
    /// </summary>
    private static bool ComesAgain(IStoreBaseItem item) => item is StoreClientInfo { IsFree: true };

    private static void ShowPrice(Node place, IStoreBaseItem item)
    {
        string icon = StoreMgr.GetCurrencyIconPath(item.priceType);
        Image picture = place.Need<Image>("ctrl_Cur/img_Price");
        // Some currencies may have no picture; for money PriceOf writes the sign into the text.
        picture.Node.Active = icon != "";
        picture.Sprite = BResources.Load<Sprite>(icon);
        place.Need<Text>("ctrl_Cur/txt_Price").text = PriceOf(item);
        Text before = place.Need<Text>("txt_Origin");
        before.Node.Active = item.presentPrice < item.originalPrice;
        before.text = item.originalPrice.ToString("N0");
        LayoutQueue.RunNow(place);
    }

    /// <summary>The number alone where a picture tells the currency.</summary>
    public static string PriceOf(IStoreBaseItem item) => item switch
    {
        StoreClientInfo { priceText: { Length: > 0 } text } => text,
        { priceType: StoreMgr.PriceType.Money } => $"￥{item.presentPrice}",
        _ => item.presentPrice.ToString("N0"),
    };

    private static void ShowDiscount(Node ribbon, IStoreBaseItem item)
    {
        ribbon.Active = item.presentPrice > 0 && item.presentPrice < item.originalPrice && !m_Mgr.IsBuyed(item);
        // The whole-number division rounds the rest of the price down and so the discount up: 40
        // instead of 60 leaves 66 and shows -34%. The ribbon's condition keeps originalPrice above
        // 0, so nothing is divided by zero.
        if (ribbon.Active) ribbon.Need<Text>("txt_Cut").text = $"-{100 - 100 * item.presentPrice / item.originalPrice}%";
    }

    /// <summary>Fragments tell how far the next level is.</summary>
    private static void ShowFragments(Node? place, ItemConfig config, bool isSold)
    {
        if (place is null) return;
        place.Active = config.type == ItemType.Fragment && !isSold;
        if (!place.Active) return;
        FragmentProgress progress = FragmentProgress.Of(config);
        new FragmentBar(place.Need<Slider>("sld_Frg")).Show(progress.Level, progress.Held, progress.Needed);
    }

    private static void Choose(IStoreBaseItem item)
    {
        // The order counts. A notice does nothing at all; bought things must be caught before the
        // price of 0, or a free one could be taken again. Free things are bought without the
        // window that the others open.
        switch (item)
        {
            case ShopActivityInfo { isSkinNotice: true }: break;
            case var _ when m_Mgr.IsBuyed(item): Popups.Toast(ComesAgain(item) ? NextIsFreeTomorrow : BoughtAlready); break;
            case { presentPrice: 0 }: m_Mgr.Buy(item); break;
            default: UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BuyItem)?.Show(item); break;
        }
    }
}

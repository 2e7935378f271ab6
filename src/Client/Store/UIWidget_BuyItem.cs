/*
 * Shows one item of the store with its picture, contents and price, and buys it when the player
 * agrees. Show takes an IStoreBaseItem, keeps it in _goods and fills the window before it appears.
 * OnClickBuy then either hands it to StoreMgr.Buy or, when diamonds or gold fall short, shows a
 * toast and moves the store to the page that sells them. The window only asks: StoreMgr checks
 * again whether a purchase may begin.
 */
using Valley.Engine;
using Valley.Foundation;
using static Valley.Client.StoreMgr;

namespace Valley.Client;

/// <summary>Asks before something is bought. Whoever has too little money is led to where there is more.</summary>
[UIWidget(WidgetEnum.BuyItem, "WidgetWindows/UIWidget_BuyItem")]
public sealed class UIWidget_BuyItem(string path) : WidgetWindow(path)
{
    private const int TooFewDiamonds = 90600121, TooLittleGold = 90600122;
    private const string GiftPicture = "Img/Dynamic_ItemIcon/change_item_gift";

    [TransformPath("Panel")] private readonly IButton _panel = null!;
    [TransformPath("img_Bg")] private readonly Node _background = null!;
    [TransformPath("img_Bg/txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("img_Bg/ground")] private readonly Image _ground = null!;
    [TransformPath("img_Bg/img_Item")] private readonly Image _itemImage = null!;
    [TransformPath("img_Bg/figure")] private readonly Node _figure = null!;
    [TransformPath("img_Bg/figure/picture")] private readonly Image _figureImage = null!;
    [TransformPath("img_Bg/img_Mark")] private readonly Image _markImage = null!;
    [TransformPath("img_Bg/txt_Num")] private readonly Text _numText = null!;
    [TransformPath("img_Bg/ScrollView/Viewport/txt_Content")] private readonly Text _contentText = null!;
    [TransformPath("img_Bg/btn_Cancel")] private readonly IButton _cancelButton = null!;
    [TransformPath("img_Bg/btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("img_Bg/btn_Buy")] private readonly IButton _buyButton = null!;
    [TransformPath("img_Bg/btn_Buy/price/img_Gold")] private readonly Image _goldImage = null!;
    [TransformPath("img_Bg/btn_Buy/price/txt_Gold")] private readonly Text _goldText = null!;

    /// <summary>
    /// Set by Show once it has accepted the item, and kept after Hide, so OnClickBuy can still read
    /// it.
    /// </summary>
    private IStoreBaseItem? _goods;

    private static StoreMgr m_Mgr => Hub.StoreMgrData;

    public override void Init()
    {
        base.Init();
        foreach (IButton button in (IButton[])[_panel, _cancelButton, _closeButton]) button.onClick.AddListener(Hide);
        _buyButton.onClick.AddListener(OnClickBuy);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Without at least one item inside there is nothing to show, and the window stays as it
        // was.
        if (data is not IStoreBaseItem { Items: [var first, ..] } shown) return;
        if (!m_Mgr.CanBuyTime())
        {
            BDebug.Log("交易正在请求中...", LogType.UI);
            return;
        }
        _goods = shown;
        ShowGoods(shown, first);
        ShowPrice(shown);
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(_background);
    }

    private void ShowGoods(IStoreBaseItem shown, ShopActivityItem first)
    {
        ItemConfig? config = first.Config;
        bool isBundle = shown.Items.Count > 1;
        AnalysisInTranslate.SetText(_nameText, shown is ShopActivityInfo { activityName: not 0 } offer ? offer.activityName : config?.nameID ?? 0);
        // One of something gets no number, 1500 gets ×1,500 or the like, and a bundle lists its
        // numbers in the text below.
        _numText.text = isBundle || first.Amount < 2 ? "" : $"×{first.Amount:N0}";
        PropTableTool.SetMark(_markImage, isBundle ? ItemType.Null : config?.type ?? ItemType.Null);
        // Either the figure or the item's picture is seen: the sprite found here decides both. A
        // bundle, or an item without a config, has no figure.
        _figureImage.Sprite = isBundle || config is null ? null : StorePictures.StandingOf(config);
        _figure.Active = _figureImage.Sprite is not null;
        _itemImage.Node.Active = !_figure.Active;
        if (config is not null) StorePictures.ShowGrade(_background, config);
        _ground.Sprite = BResources.Load<Sprite>(StoreCard.GroundOf(config));
        if (isBundle) _itemImage.Sprite = BResources.Load<Sprite>(GiftPicture);
        else PropTableTool.SetItemIcon(_itemImage, first.itemID);
        _contentText.text = isBundle
            ? string.Join('\n', shown.Items.Select(item => $"{AnalysisInTranslate.GetTableInTranslate(item.Config?.nameID ?? 0)} * {item.itemNum:N0}"))
            : About(config);
        // The text may have been scrolled for the last item; each new one starts at its top.
        _contentText.Rect.AnchoredPosition = _contentText.Rect.AnchoredPosition with { Y = 0 };
    }

    /// <summary>Of a pet, whoever buys it wants to know what it does in a battle.</summary>
    private static string About(ItemConfig? item) => item is { type: ItemType.Pet } && PetSelectUiMgr.SkillOf(item.Subject) is { } skill
        ? new PetDate().GetskillValue(skill.SkillDescribe, item.Subject, 1, Upgrade: false)
        : AnalysisInTranslate.GetTableInTranslate(item?.desID ?? 0);

    private void ShowPrice(IStoreBaseItem shown)
    {
        string icon = GetCurrencyIconPath(shown.priceType);
        // Real money has no icon: the price text then stands alone.
        _goldImage.Node.Active = icon != "";
        _goldImage.Sprite = BResources.Load<Sprite>(icon);
        _goldText.text = StoreCard.PriceOf(shown);
    }

    private void OnClickBuy()
    {
        Hide();
        if (_goods is not { } wanted) return;
        // GetMoneyByType gives 0 for Money and QD, so without this test every such pack with a
        // price would seem too dear. With 250 diamonds a price of 300 leads to JumpIndex; with 300
        // it is bought.
        bool hasPurse = wanted.priceType is PriceType.Diamond or PriceType.Coin;
        if (hasPurse && GetMoneyByType(wanted.priceType) < wanted.presentPrice) JumpIndex(wanted.priceType);
        else m_Mgr.Buy(wanted);
    }

    private static void JumpIndex(PriceType type)
    {
        Popups.Toast(type == PriceType.Diamond ? TooFewDiamonds : TooLittleGold);
        // MoveIndex and not GoTo: it moves a store that is open, and elsewhere the player sees
        // only the toast.
        m_Mgr.MoveIndex(type == PriceType.Diamond ? StoreType.DiamondGift : StoreType.CoinGift);
    }
}

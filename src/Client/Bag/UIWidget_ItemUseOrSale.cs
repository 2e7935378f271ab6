/*
 * Lets the player choose an amount with a slider and sends the request to use or sell it. Init
 * builds the item cell and connects the buttons; Show takes an ItemAmountQuestion, keeps it and
 * sets the slider's range and the texts. Each move of the slider runs ShowAmount, and Confirm
 * reads the kept question and the slider to call BagMgr. The chosen amount lives in the slider
 * alone.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>How many of an item does the player want to use or to sell?</summary>
[UIWidget(WidgetEnum.ItemUseOrSale, "WidgetWindows/UIWidget_ItemUseOrSale")]
public sealed class UIWidget_ItemUseOrSale(string path) : WidgetWindow(path)
{
    private const int SellTitle = 91800117, UseTitle = 91800118, Use = 91800110, Sell = 91800111, Owned = 91800101;

    [TransformPath("img_Bg")] private readonly Node _background = null!;
    [TransformPath("img_Bg/txt_Title")] private readonly Text _titleText = null!;
    [TransformPath("img_Bg/txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("img_Bg/txt_Own")] private readonly Text _ownText = null!;
    [TransformPath("img_Bg/item")] private readonly Node _item = null!;
    [TransformPath("img_Bg/sld_Select")] private readonly Slider _selectSlider = null!;
    [TransformPath("img_Bg/sld_Select/btn_Sub")] private readonly IButton _subtractButton = null!;
    [TransformPath("img_Bg/sld_Select/btn_Add")] private readonly IButton _addButton = null!;
    [TransformPath("img_Bg/txt_Value")] private readonly Text _valueText = null!;
    [TransformPath("img_Bg/ctrl_Sale")] private readonly Node _sale = null!;
    [TransformPath("img_Bg/ctrl_Sale/txt_Num")] private readonly Text _numText = null!;
    [TransformPath("img_Bg/ctrl_Sale/img_Gold")] private readonly Image _goldImage = null!;
    [TransformPath("img_Bg/btn_Cancel")] private readonly IButton _cancelButton = null!;
    [TransformPath("img_Bg/btn_Confrim")] private readonly IButton _confirmButton = null!;
    [TransformPath("img_Bg/btn_Confrim/Text")] private readonly Text _confirmText = null!;

    private Node _itemTemplate = null!;
    private ItemAmountQuestion? _question;
    private int _maxNum;

    private static BagMgr m_Mgr => Hub.BagMgr;

    private int Chosen => (int)_selectSlider.Value;

    public override void Init()
    {
        base.Init();
        _itemTemplate = PropTableTool.AddCell(_item);
        _cancelButton.onClick.AddListener(Hide);
        _confirmButton.onClick.AddListener(Confirm);
        // The floor of 1 is needed because the slider's own minimum is 0 when there is only one
        // item.
        _subtractButton.onClick.AddListener(() => _selectSlider.Value = Math.Max(1, _selectSlider.Value - 1));
        _addButton.onClick.AddListener(() => _selectSlider.Value++);
        _selectSlider.ValueChanged.AddListener(_ => ShowAmount());
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Other data, or an item that the tables lack, leaves the window as it was.
        if (data is not ItemAmountQuestion asked || asked.Item.GetItemConfig() is not { } config) return;
        _question = asked;
        // A limit of zero or less means none. With 140 held and a limit of 100 the choice runs
        // from 1 to 100, with 6 held from 1 to 6.
        _maxNum = config.maxNum > 0 ? Math.Min(asked.Item.num, config.maxNum) : asked.Item.num;
        (_selectSlider.Min, _selectSlider.Max, _selectSlider.Value) = (_maxNum > 1 ? 1 : 0, _maxNum, 1);
        // A single item gets the range 0 to 1 with the value at 1, and the slider is locked there,
        // so that it cannot be dragged down to 0.
        _selectSlider.Interactable = _maxNum > 1;
        AnalysisInTranslate.SetText(_titleText, asked.IsSale ? SellTitle : UseTitle);
        AnalysisInTranslate.SetText(_confirmText, asked.IsSale ? Sell : Use);
        AnalysisInTranslate.SetText(_nameText, config.nameID);
        // A count of 0 leaves the cell's number blank; the amounts stand in the window's own
        // texts.
        PropTableTool.SetItemDate(EPropType.prop, config.id, 0, _itemTemplate, showTips: true, isShowBg: true);
        PropTableTool.SetItemIcon(_goldImage, config.SaleCurrency.Item);
        _sale.Active = asked.IsSale;
        _ownText.text = asked.IsSale ? "" : $"{AnalysisInTranslate.GetTableInTranslate(Owned)} {asked.Item.num:N0}";
        // The texts also depend on the question and on _maxNum, so they are written anew even if
        // the slider stood at 1 already.
        ShowAmount();
        base.Show(data, ok);
        UIWindowEffect.ShowWindow_Scale(_background);
    }

    private void ShowAmount()
    {
        _valueText.text = $"{Chosen}/{_maxNum}";
        // The price is that of the whole chosen amount, and 0 as long as no question has been
        // asked.
        _numText.text = (_question?.Item.GetItemConfig()?.PriceOf(Chosen) ?? 0).ToString("N0");
    }

    private void Confirm()
    {
        Hide();
        if (_question is null) return;
        // A sale needs only the id. Use passes the whole ItemInfo on, because ReqUseItem offers it
        // for sale if the server answers that it cannot be used.
        if (_question.IsSale) m_Mgr.ReqSellItem(_question.Item.itemId, Chosen);
        else m_Mgr.ReqUseItem(_question.Item, Chosen);
    }
}

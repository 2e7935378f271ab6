using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>How many of an item does the player want to use or to sell?</summary>
[UIWidget(WidgetEnum.ItemUseOrSale, "WidgetWindows/UIWidget_ItemUseOrSale")]
public sealed class UIWidget_ItemUseOrSale(string path) : WidgetWindow(path)
{
    private const int SellTitle = 91800117, UseTitle = 91800118, Use = 91800110, Sell = 91800111, Owned = 91800101;

    [TransformPath("img_Bg")] private readonly Node _img_Bg = null!;
    [TransformPath("img_Bg/txt_Title")] private readonly Text _txt_Title = null!;
    [TransformPath("img_Bg/txt_Name")] private readonly Text _txt_Name = null!;
    [TransformPath("img_Bg/txt_Own")] private readonly Text _txt_Own = null!;
    [TransformPath("img_Bg/item")] private readonly Node _item = null!;
    [TransformPath("img_Bg/sld_Select")] private readonly Slider _sld_Select = null!;
    [TransformPath("img_Bg/sld_Select/btn_Sub")] private readonly IButton _btn_Sub = null!;
    [TransformPath("img_Bg/sld_Select/btn_Add")] private readonly IButton _btn_Add = null!;
    [TransformPath("img_Bg/txt_Value")] private readonly Text _txt_Value = null!;
    [TransformPath("img_Bg/ctrl_Sale")] private readonly Node _ctrl_Sale = null!;
    [TransformPath("img_Bg/ctrl_Sale/txt_Num")] private readonly Text _txt_Num = null!;
    [TransformPath("img_Bg/ctrl_Sale/img_Gold")] private readonly Image _img_Gold = null!;
    [TransformPath("img_Bg/btn_Cancel")] private readonly IButton _btn_Cancel = null!;
    [TransformPath("img_Bg/btn_Confrim")] private readonly IButton _btn_Confrim = null!;
    [TransformPath("img_Bg/btn_Confrim/Text")] private readonly Text _confirmText = null!;

    private Node _itemGO = null!;
    private ItemAmountQuestion? _question;
    private int _maxNum;

    private static BagMgr m_Mgr => Hub.BagMgr;

    private int Chosen => (int)_sld_Select.Value;

    public override void Init()
    {
        base.Init();
        _itemGO = PropTableTool.AddCell(_item);
        _btn_Cancel.onClick.AddListener(Hide);
        _btn_Confrim.onClick.AddListener(Confirm);
        _btn_Sub.onClick.AddListener(() => _sld_Select.Value--);
        _btn_Add.onClick.AddListener(() => _sld_Select.Value++);
        _sld_Select.ValueChanged.AddListener(_ => ShowAmount());
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not ItemAmountQuestion asked || asked.Item.GetItemConfig() is not { } config) return;
        _question = asked;
        _maxNum = config.maxNum > 0 ? Math.Min(asked.Item.num, config.maxNum) : asked.Item.num;
        (_sld_Select.Min, _sld_Select.Max, _sld_Select.Value) = (_maxNum > 1 ? 1 : 0, _maxNum, 1);
        _sld_Select.Interactable = _maxNum > 1;
        AnalysisInTranslate.SetText(_txt_Title, asked.IsSale ? SellTitle : UseTitle);
        AnalysisInTranslate.SetText(_confirmText, asked.IsSale ? Sell : Use);
        AnalysisInTranslate.SetText(_txt_Name, config.nameID);
        PropTableTool.SetItemDate(EPropType.prop, config.id, 0, _itemGO, showTips: true, isShowBg: true);
        PropTableTool.SetItemIcon(_img_Gold, BagConst.CurrencyOf(config.recycleType));
        _ctrl_Sale.Active = asked.IsSale;
        _txt_Own.text = asked.IsSale ? "" : $"{AnalysisInTranslate.GetTableInTranslate(Owned)} {asked.Item.num:N0}";
        ShowAmount();
        base.Show(data, ok);
        UIWindowEffect.ShowWindow_Scale(_img_Bg, PopSeconds);
    }

    private void ShowAmount()
    {
        _txt_Value.text = $"{Chosen}/{_maxNum}";
        _txt_Num.text = (_question?.Item.GetItemConfig()?.PriceOf(Chosen) ?? 0).ToString("N0");
    }

    private void Confirm()
    {
        Hide();
        if (_question is null) return;
        if (_question.IsSale) m_Mgr.ReqSellItem(_question.Item.itemId, Chosen);
        else m_Mgr.ReqUseItem(_question.Item, Chosen);
    }
}

using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>How many of an item does the player want to use or to sell?</summary>
[UIWidget((int)WidgetEnum.ItemUseOrSale, "WidgetWindows/UIWidget_ItemUseOrSale")]
public sealed class UIWidget_ItemUseOrSale(string path) : WidgetWindow(path)
{
    private const int SellTitle = 91800117, UseTitle = 91800118, Use = 91800110, Sell = 91800111, Owned = 91800101;

    [TransformPath("img_Bg")] private readonly Node img_Bg = null!;
    [TransformPath("img_Bg/txt_Title")] private readonly Text txt_Title = null!;
    [TransformPath("img_Bg/txt_Name")] private readonly Text txt_Name = null!;
    [TransformPath("img_Bg/txt_Own")] private readonly Text txt_Own = null!;
    [TransformPath("img_Bg/item")] private readonly Node item = null!;
    [TransformPath("img_Bg/sld_Select")] private readonly Slider sld_Select = null!;
    [TransformPath("img_Bg/sld_Select/btn_Sub")] private readonly IButton btn_Sub = null!;
    [TransformPath("img_Bg/sld_Select/btn_Add")] private readonly IButton btn_Add = null!;
    [TransformPath("img_Bg/txt_Value")] private readonly Text txt_Value = null!;
    [TransformPath("img_Bg/ctrl_Sale")] private readonly Node ctrl_Sale = null!;
    [TransformPath("img_Bg/ctrl_Sale/txt_Num")] private readonly Text txt_Num = null!;
    [TransformPath("img_Bg/ctrl_Sale/img_Gold")] private readonly Image img_Gold = null!;
    [TransformPath("img_Bg/btn_Cancel")] private readonly IButton btn_Cancel = null!;
    [TransformPath("img_Bg/btn_Confrim")] private readonly IButton btn_Confrim = null!;
    [TransformPath("img_Bg/btn_Confrim/Text")] private readonly Text confirmText = null!;

    private Node itemGO = null!;
    private ItemAmountQuestion? question;
    private int maxNum;

    private static BagMgr m_Mgr => GameDataManager.Inst.UserData!.BagMgr;

    private int Chosen => (int)sld_Select.Value;

    public override void Init()
    {
        base.Init();
        itemGO = PropTableTool.AddCell(item);
        btn_Cancel.onClick.AddListener(Hide);
        btn_Confrim.onClick.AddListener(Confirm);
        btn_Sub.onClick.AddListener(() => sld_Select.Value--);
        btn_Add.onClick.AddListener(() => sld_Select.Value++);
        sld_Select.ValueChanged.AddListener(_ => ShowAmount());
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not ItemAmountQuestion asked || asked.Item.GetItemConfig() is not { } config) return;
        question = asked;
        maxNum = config.maxNum > 0 ? Math.Min(asked.Item.num, config.maxNum) : asked.Item.num;
        (sld_Select.Min, sld_Select.Max, sld_Select.Value) = (maxNum > 1 ? 1 : 0, maxNum, 1);
        sld_Select.Interactable = maxNum > 1;
        AnalysisInTranslate.SetText(txt_Title, asked.IsSale ? SellTitle : UseTitle);
        AnalysisInTranslate.SetText(confirmText, asked.IsSale ? Sell : Use);
        AnalysisInTranslate.SetText(txt_Name, config.nameID);
        PropTableTool.SetItemDate(EPropType.prop, config.id, 0, itemGO, showTips: true, isShowBg: true);
        PropTableTool.SetItemIcon(img_Gold, BagConst.CurrencyOf(config.recycleType));
        ctrl_Sale.Active = asked.IsSale;
        txt_Own.text = asked.IsSale ? "" : $"{AnalysisInTranslate.GetTableInTranslate(Owned)} {asked.Item.num:N0}";
        ShowAmount();
        base.Show(data, ok);
        UIWindowEffect.ShowWindow_Scale(img_Bg, PopSeconds);
    }

    private void ShowAmount()
    {
        txt_Value.text = $"{Chosen}/{maxNum}";
        txt_Num.text = ((question?.Item.GetItemConfig()?.recycle ?? 0) * Chosen).ToString("N0");
    }

    private void Confirm()
    {
        Hide();
        if (question is null) return;
        if (question.IsSale) m_Mgr.ReqSellItem(question.Item.itemId, Chosen);
        else m_Mgr.ReqUseItem(question.Item, Chosen);
    }
}

using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells of one item in the bag, uses it and sells it.</summary>
public sealed class BagItemPanel(Node transform) : SubWindow(transform)
{
    private const int Owned = 91800101, Expired = 91800102;

    [TransformPath("ctrl_Item/item")] private readonly Node _item = null!;
    [TransformPath("ctrl_Item/txt_ItemName")] private readonly Text _txt_ItemName = null!;
    [TransformPath("ctrl_Item/txt_Own")] private readonly Text _txt_Own = null!;
    [TransformPath("txt_limit")] private readonly Text _txt_limit = null!;
    [TransformPath("sv_ItemDes/Viewport/Content")] private readonly Text _txt_content = null!;
    [TransformPath("ctrl_Bottom/img_Bg/img_Gold")] private readonly Image _img_Gold = null!;
    [TransformPath("ctrl_Bottom/img_Bg/txt_Num")] private readonly Text _txt_Num = null!;
    [TransformPath("ctrl_Bottom/ctrl_Btn/btn_Use")] private readonly IButton _btn_Use = null!;
    [TransformPath("ctrl_Bottom/ctrl_Btn/btn_Sale")] private readonly IButton _btn_Sale = null!;

    private Node _itemGO = null!;
    private ItemInfo? _shown;
    private int _pxCounter = -1;

    public override void Init()
    {
        base.Init();
        _itemGO = PropTableTool.AddCell(_item);
        // All that a press could tell stands below it.
        _itemGO.Find("btn")!.Active = false;
        _btn_Use.onClick.AddListener(() => Hub.BagMgr.BagUseItem(_shown));
        _btn_Sale.onClick.AddListener(() => Hub.BagMgr.SellItem(_shown));
    }

    public void Show(ItemInfo info)
    {
        if (info.GetItemConfig() is not { } config) return;
        _shown = info;
        if (IsClose || !Transform.Active) Open(null);
        PropTableTool.SetItemDate(EPropType.prop, info.itemId, 0, _itemGO, showTips: false, isShowBg: true);
        AnalysisInTranslate.SetText(_txt_ItemName, config.nameID);
        _txt_Own.text = $"{AnalysisInTranslate.GetTableInTranslate(Owned)} {info.num:N0}";
        AnalysisInTranslate.SetText(_txt_content, config.desID);
        _txt_content.Rect.AnchoredPosition = _txt_content.Rect.AnchoredPosition with { Y = 0 };
        AnalysisInTranslate.SetButtonSprite(_btn_Use, config.optionType == EItemOptionType.Not ? ButtonColors.Grey : ButtonColors.Green);
        PropTableTool.SetItemIcon(_img_Gold, BagConst.CurrencyOf(config.recycleType));
        _txt_Num.text = config.PriceOf(1).ToString("N0");
        _txt_limit.text = TellLimit(info);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        if (_pxCounter == -1) _pxCounter = IEnumeratorTool.StartRoutine(CountDown());
    }

    public override void Close()
    {
        if (_pxCounter != -1) IEnumeratorTool.StopRoutineImmediately(_pxCounter);
        _pxCounter = -1;
        _shown = null;
        base.Close();
    }

    private IEnumerator CountDown()
    {
        while (true)
        {
            if (_shown is { } info) _txt_limit.text = TellLimit(info);
            yield return Wait.RealSeconds(1);
        }
    }

    private static string TellLimit(ItemInfo info)
    {
        int left = info.GetOverTimeStamp(out int type) - Hub.mUserInfo.GetStampServerTime();
        if (type is not (1 or 2)) return "";
        return left > 0 ? TimeLeft.Tell(left) : AnalysisInTranslate.GetTableInTranslate(Expired);
    }
}

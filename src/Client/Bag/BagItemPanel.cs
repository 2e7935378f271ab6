using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells of one item in the bag, uses it and sells it.</summary>
public sealed class BagItemPanel(Node transform) : SubWindow(transform)
{
    private const int Owned = 91800101, Expired = 91800102;

    [TransformPath("ctrl_Item/item")] private readonly Node item = null!;
    [TransformPath("ctrl_Item/txt_ItemName")] private readonly Text txt_ItemName = null!;
    [TransformPath("ctrl_Item/txt_Own")] private readonly Text txt_Own = null!;
    [TransformPath("txt_limit")] private readonly Text txt_limit = null!;
    [TransformPath("sv_ItemDes/Viewport/Content")] private readonly Text txt_content = null!;
    [TransformPath("ctrl_Bottom/img_Bg/img_Gold")] private readonly Image img_Gold = null!;
    [TransformPath("ctrl_Bottom/img_Bg/txt_Num")] private readonly Text txt_Num = null!;
    [TransformPath("ctrl_Bottom/ctrl_Btn/btn_Use")] private readonly IButton btn_Use = null!;
    [TransformPath("ctrl_Bottom/ctrl_Btn/btn_Sale")] private readonly IButton btn_Sale = null!;

    private Node itemGO = null!;
    private ItemInfo? shown;
    private int pxCounter = -1;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Init()
    {
        base.Init();
        itemGO = PropTableTool.AddCell(item);
        btn_Use.onClick.AddListener(() => Hub.BagMgr.BagUseItem(shown));
        btn_Sale.onClick.AddListener(() => Hub.BagMgr.SellItem(shown));
    }

    public void Show(ItemInfo info)
    {
        if (info.GetItemConfig() is not { } config) return;
        shown = info;
        if (IsClose || !Transform.Active) Open(null);
        PropTableTool.SetItemDate(EPropType.prop, info.itemId, 0, itemGO, showTips: false, isShowBg: true);
        AnalysisInTranslate.SetText(txt_ItemName, config.nameID);
        txt_Own.text = $"{AnalysisInTranslate.GetTableInTranslate(Owned)} {info.num:N0}";
        AnalysisInTranslate.SetText(txt_content, config.desID);
        txt_content.Rect.AnchoredPosition = txt_content.Rect.AnchoredPosition with { Y = 0 };
        AnalysisInTranslate.SetButtonSprite(btn_Use, config.optionType == EItemOptionType.Not ? ButtonColors.Grey : ButtonColors.Green);
        PropTableTool.SetItemIcon(img_Gold, BagConst.CurrencyOf(config.recycleType));
        txt_Num.text = config.recycle.ToString("N0");
        txt_limit.text = TellLimit(info);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        if (pxCounter == -1) pxCounter = IEnumeratorTool.StartRoutine(CountDown());
    }

    public override void Close()
    {
        if (pxCounter != -1) IEnumeratorTool.StopRoutineImmediately(pxCounter);
        pxCounter = -1;
        shown = null;
        base.Close();
    }

    private IEnumerator CountDown()
    {
        while (true)
        {
            if (shown is { } info) txt_limit.text = TellLimit(info);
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

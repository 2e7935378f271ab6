/*
 * Shows one bag item with its icon, count, text, price and remaining time, and passes presses on
 * use and sale to the bag manager. Show is the way in: it remembers the item, opens the panel if
 * it is closed and fills it. While the panel is open, a routine rewrites the time limit each
 * second from the remembered item, and Close stops it and forgets the item.
 */
using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells of one item in the bag, uses it and sells it.</summary>
public sealed class BagItemPanel(Node transform) : SubWindow(transform)
{
    private const int Owned = 91800101, Expired = 91800102;

    [TransformPath("ctrl_Item/item")] private readonly Node _item = null!;
    [TransformPath("ctrl_Item/txt_ItemName")] private readonly Text _itemNameText = null!;
    [TransformPath("ctrl_Item/txt_Own")] private readonly Text _ownText = null!;
    [TransformPath("txt_limit")] private readonly Text _limitText = null!;
    [TransformPath("sv_ItemDes/Viewport/Content")] private readonly Text _contentText = null!;
    [TransformPath("ctrl_Bottom/img_Bg/img_Gold")] private readonly Image _goldImage = null!;
    [TransformPath("ctrl_Bottom/img_Bg/txt_Num")] private readonly Text _numText = null!;
    [TransformPath("ctrl_Bottom/ctrl_Btn/btn_Use")] private readonly IButton _useButton = null!;
    [TransformPath("ctrl_Bottom/ctrl_Btn/btn_Sale")] private readonly IButton _saleButton = null!;

    /// <summary>
    /// Holds the routine that Open starts and Close stops.
    /// </summary>
    private readonly RoutineSlot _countDown = new();
    private Node _itemTemplate = null!;
    /// <summary>
    /// The item that the buttons and the countdown act on; null while nothing is shown. The
    /// listeners read it at the press, so they need no new wiring when another item is chosen.
    /// </summary>
    private ItemInfo? _shown;

    public override void Init()
    {
        base.Init();
        _itemTemplate = PropTableTool.AddCell(_item);
        // All that a press could tell stands below it.
        _itemTemplate.Need("btn").Active = false;
        _useButton.onClick.AddListener(() => Hub.BagMgr.BagUseItem(_shown));
        _saleButton.onClick.AddListener(() => Hub.BagMgr.SellItem(_shown));
    }

    public void Show(ItemInfo info)
    {
        // An item that the tables lack changes nothing: the one shown before stays, also for the
        // buttons.
        if (info.GetItemConfig() is not { } config) return;
        _shown = info;
        // The item is remembered before opening, so the countdown started by Open already finds
        // it. If the panel is open, the running countdown simply goes on with the new item.
        if (IsClose) Open(null);
        PropTableTool.SetItemDate(EPropType.prop, info.itemId, 0, _itemTemplate, showTips: false, isShowBg: true);
        PropTableTool.ShineInsteadOfFrame(_itemTemplate, config.quality);
        AnalysisInTranslate.SetText(_itemNameText, config.nameID);
        _ownText.text = $"{AnalysisInTranslate.GetTableInTranslate(Owned)} {info.num:N0}";
        AnalysisInTranslate.SetText(_contentText, config.desID);
        _contentText.Rect.AnchoredPosition = _contentText.Rect.AnchoredPosition with { Y = 0 };
        AnalysisInTranslate.SetButtonSprite(_useButton, config.optionType == EItemOptionType.Not ? ButtonColors.Grey : ButtonColors.Green);
        PropTableTool.SetItemIcon(_goldImage, config.SaleCurrency.Item);
        // The price of a single piece, whatever the count shown above.
        _numText.text = config.PriceOf(1).ToString("N0");
        // Written at once, as the countdown might not come round for up to a second and would
        // leave the last item's limit standing.
        _limitText.text = TellLimit(info);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _countDown.Run(CountDown());
    }

    public override void Close()
    {
        _countDown.Stop();
        _shown = null;
        base.Close();
    }

    private IEnumerator CountDown()
    {
        while (true)
        {
            // The item is read anew in each round, so a change of selection needs no restart.
            if (_shown is { } info) _limitText.text = TellLimit(info);
            yield return Wait.RealSeconds(1);
        }
    }

    private static string TellLimit(ItemInfo info)
    {
        // The call also yields the kind of limit, so it comes before the check, and the difference
        // is used only for the two kinds that run out. An end at 5000 with the server's clock at
        // 4400 leaves 600 seconds.
        int left = info.GetOverTimeStamp(out int type) - Hub.mUserInfo.GetStampServerTime();
        if ((ValidityKind)type is not (ValidityKind.UntilDate or ValidityKind.OnceObtained)) return "";
        // Exactly zero already counts as expired.
        return left > 0 ? TimeLeft.Tell(left) : AnalysisInTranslate.GetTableInTranslate(Expired);
    }
}

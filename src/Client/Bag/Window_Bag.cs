using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>All that the player holds, and beside it the chosen item with what can be done with it.</summary>
[UIAttribute((int)Windows.Bag, "Windows/Bag/Window_Bag")]
public sealed class Window_Bag(string path) : AWindow(path)
{
    private const int Empty = 91800116;

    /// <summary>By <see cref="SortType"/>.</summary>
    private static readonly int[] tabIDList = [91800105, 91800106, 91800107, 91800108, 91800109];

    [TransformPath("ctrl_Main/ctrl_Bag/ipagelist_Bag")] private readonly IPageList ipagelist_Bag = null!;
    [TransformPath("ctrl_Main/ctrl_Info")] private readonly Node ctrl_Info = null!;
    [TransformPath("ctrl_Main/txt_Tip")] private readonly Text txt_Tip = null!;
    [TransformPath("ctrl_Tab")] private readonly Node ctrl_Tab = null!;

    /// <summary>What has shown its mark since the window opened.</summary>
    private readonly HashSet<int> seen = [];

    private List<ItemInfo> bagList = [];
    private SortType curType;
    private int curSelectIndex;
    private BagItemPanel details = null!;
    private WindowTab windowTab = null!;

    public enum SortType
    {
        Total = 0,
        Lately = 1,
        Inside = 2,
        Gift = 3,
        Normal = 4,
    }

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    private static BagMgr m_Mgr => Hub.BagMgr;

    public override void Init()
    {
        base.Init();
        details = new BagItemPanel(ctrl_Info);
        details.Init();
        ipagelist_Bag.Init(update: ShowCell);
        windowTab = new WindowTab(this, ctrl_Tab, isBang: true)
        {
            Names = tabIDList,
            OnClickTabEvent = tab =>
            {
                curType = (SortType)tab;
                curSelectIndex = 0;
                ShowBag();
                ipagelist_Bag.MoveToItemByIndex(0);
            },
        };
        windowTab.UpdateTab(tabIDList.Length);
        windowTab.ShowBadge((int)SortType.Total, RedPointMgr.GetWindowRedPointTrie(Windows.Bag));
        m_Mgr.Data.AddListener("OnBagChanged", _ =>
        {
            if (!IsClose) KeepChosen();
        }, false);
    }

    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        Hub.uIWidgetGolDatedMgr.ShowAtRight();
        base.Open(data);
        windowTab.UpdateTab();
        windowTab.OnTagClick((int)SortType.Total, isAnim: false);
    }

    public override void Close()
    {
        details.Close();
        m_Mgr.MarkSeen(seen);
        seen.Clear();
        Hub.uIWidgetGolDatedMgr.Hide();
        base.Close();
    }

    /// <summary>The chosen item stays chosen as long as there is some of it.</summary>
    private void KeepChosen()
    {
        int chosen = bagList.ElementAtOrDefault(curSelectIndex)?.itemId ?? 0;
        ShowBag();
        if (bagList.FindIndex(item => item.itemId == chosen) is >= 0 and var found) Select(found);
    }

    private void ShowBag()
    {
        bagList = BagCells.Of(m_Mgr.GetBagItemList(), curType, Hub.mUserInfo.GetStampServerTime());
        txt_Tip.text = bagList.Count == 0 ? AnalysisInTranslate.GetTableInTranslate(Empty) : "";
        float gap = ipagelist_Bag.m_SpacingY;
        ipagelist_Bag.m_Row = (int)((ipagelist_Bag.Rect.Width + gap) / (ipagelist_Bag.m_CellObjectWidth + gap));
        ipagelist_Bag.Data(bagList.Count);
        Select(Math.Clamp(curSelectIndex, 0, Math.Max(0, bagList.Count - 1)));
    }

    private void Select(int index)
    {
        curSelectIndex = index;
        ipagelist_Bag.UpdateList();
        if (bagList.Count > 0) details.Show(bagList[index]);
        else details.Close();
    }

    private void ShowCell(int index, Node cell)
    {
        ItemInfo item = bagList[index];
        PropTableTool.SetItemDate(EPropType.prop, item.itemId, item.num, cell, showTips: false, isShowBg: true);
        cell.Find("PropType_prop/select")!.Active = index == curSelectIndex;
        cell.Find<IButton>("btn")!.onClick.SetListener(() => Select(index));
        Node label = cell.Find("PropType_prop/img_New")!;
        label.Active = m_Mgr.IsNew(item.itemId) && bagList.FindIndex(other => other.itemId == item.itemId) == index;
        if (label.Active) seen.Add(item.itemId);
    }
}

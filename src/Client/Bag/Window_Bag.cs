/*
 * Shows the bag as a grid of cells under five tabs, with a panel for the chosen item. A tab sets
 * _curType and runs ShowBag, which rebuilds _bagList, fills the grid and selects a cell; a change
 * of the bag takes the same way through KeepChosen. The grid calls ShowCell for each place, which
 * reads _bagList and _curSelectIndex, so both must be up to date before the grid is redrawn. Marks
 * of new items that were shown gather in _seen until the window closes.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>All that the player holds, and beside it the chosen item with what can be done with it.</summary>
[UIAttribute(Windows.Bag, "Windows/Bag/Window_Bag")]
public sealed class Window_Bag(string path) : LobbyWindow(path, showsMoney: true)
{
    /// <summary>By <see cref="SortType"/>.</summary>
    private static readonly int[] _tabIDList = [91800105, 91800106, 91800107, 91800108, 91800109];

    [TransformPath("ctrl_Main/ctrl_Bag/ipagelist_Bag")] private readonly IPageList _itemList = null!;
    [TransformPath("ctrl_Main/ctrl_Info")] private readonly Node _info = null!;
    [TransformPath("ctrl_Main/txt_Tip")] private readonly Node _tip = null!;
    [TransformPath("ctrl_Tab")] private readonly Node _tab = null!;

    /// <summary>What has shown its mark since the window opened.</summary>
    private readonly HashSet<int> _seen = [];

    private List<ItemInfo> _bagList = [];
    private SortType _curType;
    private int _curSelectIndex;
    private BagItemPanel _details = null!;
    private WindowTab _windowTab = null!;

    /// <summary>
    /// The numbers are also the places in _tabIDList and in the tab icons, so all three must keep
    /// the same order.
    /// </summary>
    public enum SortType
    {
        Total = 0,
        Lately = 1,
        Inside = 2,
        Gift = 3,
        Normal = 4,
    }

    private static BagMgr m_Mgr => Hub.BagMgr;

    public override void Init()
    {
        base.Init();
        _details = new BagItemPanel(_info);
        _details.Init();
        _details.Close();
        _itemList.Init(update: ShowCell);
        _itemList.onResizeAction = FillCabinet;
        _windowTab = new WindowTab(this, _tab)
        {
            Names = _tabIDList,
            Icons = ["Sign/bag", "Sign/star", "Sign/swords", "Img/Dynamic_ItemIcon/change_item_gift", "Sign/gem"],
            OnClickTabEvent = tab =>
            {
                _curType = (SortType)tab;
                _curSelectIndex = 0;
                ShowBag();
                _itemList.MoveToItemByIndex(0);
            },
        };
        _windowTab.UpdateTab(_tabIDList.Length);
        _windowTab.ShowBadge((int)SortType.Total, Windows.Bag);
        Follow(m_Mgr.BagChanged, KeepChosen);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _windowTab.UpdateTab();
        _windowTab.OnTagClick((int)SortType.Total, isAnim: false);
    }

    public override void Close()
    {
        _details.Close();
        // Only now do the shown marks count as seen; done earlier, they would vanish from the
        // cells at the next redraw.
        m_Mgr.New.MarkSeen(_seen);
        _seen.Clear();
        Hub.uIWidgetGolDatedMgr.Hide();
        base.Close();
    }

    /// <summary>The chosen item stays chosen as long as there is some of it.</summary>
    private void KeepChosen()
    {
        // Read before ShowBag, which replaces the list that the index belongs to.
        int chosen = _bagList.ElementAtOrDefault(_curSelectIndex)?.itemId ?? 0;
        ShowBag();
        // If the item is gone, the choice that ShowBag made at the old place stands.
        if (_bagList.FindIndex(item => item.itemId == chosen) is >= 0 and var found) Select(found);
    }

    private void ShowBag()
    {
        _bagList = BagCells.Of(m_Mgr.GetBagItemList(), _curType, Hub.mUserInfo.GetStampServerTime());
        _tip.Active = _bagList.Count == 0;
        FillCabinet();
        // Keeps the index inside a list that got shorter: place 5 of only 3 cells becomes 2, and
        // an empty list gives 0.
        Select(Math.Clamp(_curSelectIndex, 0, Math.Max(0, _bagList.Count - 1)));
    }

    private void FillCabinet()
    {
        _itemList.Data(PlacesFor(_bagList.Count));
        // Only a list that has been filled knows how many there are in a line.
        if (PlacesFor(_bagList.Count) is var places && places != _itemList.m_MaxCount) _itemList.Data(places);
    }

    /// <summary>Empty places fill the window and the last line, as long as there is anything.</summary>
    private int PlacesFor(int items)
    {
        if (items == 0) return 0;
        IPageList list = _itemList;
        // The last line has no gap below it, so one gap is added to the height before dividing: a
        // plane of 620 with cells of 140 and gaps of 20 gives 640 / 160 = 4 lines.
        int shelves = (int)MathF.Round((list.m_PlaneHeight + list.m_SpacingX) / (list.m_CellObjectHeight + list.m_SpacingX));
        // With 4 lines in view and 5 cells in each, 3 items get 20 places, and 23 items need a
        // fifth line and get 25.
        return Math.Max(shelves, (items - 1) / list.m_Row + 1) * list.m_Row;
    }

    private void Select(int index)
    {
        _curSelectIndex = index;
        // Redraws the cells so that the frame of the choice moves; ShowCell compares with the
        // index set just before.
        _itemList.UpdateList();
        if (_bagList.Count > 0) _details.Show(_bagList[index]);
        else _details.Close();
    }

    private void ShowCell(int index, Node cell)
    {
        bool isEmpty = index >= _bagList.Count;
        // In an empty place only the socket shows, in a filled one everything but the socket. This
        // comes before SetItemDate, which then hides what the item does not need.
        foreach (Node part in cell.Children) part.Active = part.Name == "socket" == isEmpty;
        if (isEmpty) return;
        ItemInfo item = _bagList[index];
        PropTableTool.SetItemDate(EPropType.prop, item.itemId, item.num, cell, showTips: false, isShowBg: true);
        cell.Need("PropType_prop/select").Active = index == _curSelectIndex;
        cell.Need<IButton>("btn").onClick.SetListener(() => Select(index));
        // An item may take up several cells; only the first of them bears the mark.
        bool isNew = m_Mgr.New.Has(item.itemId) && _bagList.FindIndex(other => other.itemId == item.itemId) == index;
        NewMark.Show(cell.Need("PropType_prop"), isNew);
        if (isNew) _seen.Add(item.itemId);
    }
}

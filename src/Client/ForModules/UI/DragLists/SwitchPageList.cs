/*
 * Pages through items that lie one after another, by moving the base list's Offset. Data sizes the
 * content, keeps one item and, if there is a group for them, one dot per page, and fills the items
 * through UpdateItem. A drag starts from the remembered offset, moves by a limited way and snaps
 * to the nearest page when it ends. Dots and pages drive each other: a snap turns a dot on, and a
 * dot that turns on moves the list.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>One item fills the view; a drag goes on to the next one. Dots can show which it is.</summary>
public sealed class SwitchPageList : DragList
{
    private readonly List<Toggle> m_ToggleBtns = [];
    private Vector2 m_Cell;
    private float cellScale = 1, _start;
    private string toggleName = "";

    /// <summary>The size for which the items were made; with both the items grow with the list.</summary>
    public float stdWidth { get; set; }
    public float stdHeight { get; set; }

    /// <summary>Where the dots hang.</summary>
    public ToggleGroup? togglePoints { get; set; }

    protected override Vector2 Cell => m_Cell * cellScale;
    protected override Vector2 ItemScale => new(cellScale);

    /// <summary>
    /// The furthest the list may move: 4 items with a pitch of 300 in a view of 300 give 900.
    /// Content shorter than the view gives 0, which also keeps the clamps valid.
    /// </summary>
    private float LastOffset => Math.Max(0, Pitch * dataCount - ViewLength);

    public void Data(int count, string path, string dotPath = "")
    {
        // An empty path keeps the cell size of the call before.
        if (path != "") m_Cell = PageListItemPool.For(path).sizeDelta;
        if (dotPath != "") toggleName = dotPath;
        Prepare(path);
        dataCount = count;
        m_Rect.SetSize(IsVertical ? new Vector2(Cell.X, count * Cell.Y) : new Vector2(count * Cell.X, Cell.Y));
        KeepItems(count);
        if (togglePoints is not null) KeepDots(count);
        for (int i = 0; i < count; i++) UpdateItem(i, m_CreatedItems[i]);
        if (m_ToggleBtns.Count > 0) m_ToggleBtns[0].IsOn = true;
    }

    public void UpdateItemByIndex(int row)
    {
        // As an unsigned number a negative row becomes huge, so one comparison rejects both ends.
        if ((uint)row < (uint)m_CreatedItems.Count) UpdateItem(row, m_CreatedItems[row]);
    }

    public void MoveToItemByIndex(int page) => Offset = Math.Clamp(Pitch * page, 0, LastOffset);

    public override void OnBeginDrag(PointerEvent pointer) => _start = Offset;

    public override void OnDrag(PointerEvent pointer)
    {
        if (dataCount < 2) return;
        // The inner clamp limits a drag to one viewport width, the outer one to the content. From
        // 300 with a width of 300, a drag of 500 counts as 300 and ends at 600.
        Offset = Math.Clamp(_start + Math.Clamp(DraggedBy(pointer), -viewPort.Width, viewPort.Width), 0, LastOffset);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        if (dataCount < 2) return;
        // With a pitch of 300 an offset of 420 is 1.4 pages and snaps back to page 1; 480 is 1.6
        // and goes on to page 2.
        int page = (int)MathF.Round(Offset / Pitch);
        MoveToItemByIndex(page);
        if (page < m_ToggleBtns.Count) m_ToggleBtns[page].IsOn = true;
    }

    protected override void SetUp()
    {
        // Both sizes must be set, though only the one across the list counts: 720 wide against a
        // standard of 360 doubles the items.
        if (stdWidth != 0 && stdHeight != 0) cellScale = IsVertical ? Rect.Width / stdWidth : Rect.Height / stdHeight;
    }

    private void KeepDots(int count)
    {
        // Dots leave from the end, so the index each remaining listener holds stays right.
        while (m_ToggleBtns.Count > count)
        {
            Toggle last = m_ToggleBtns[^1];
            // The pool is shared: a dot that kept its listener would still move this list when
            // used elsewhere.
            last.ValueChanged.RemoveAllListeners();
            PageListItemPool.For(toggleName).Push(last.Node);
            m_ToggleBtns.RemoveAt(m_ToggleBtns.Count - 1);
        }
        while (m_ToggleBtns.Count < count) m_ToggleBtns.Add(MakeDot(m_ToggleBtns.Count));
    }

    private Toggle MakeDot(int index)
    {
        Node node = PageListItemPool.For(toggleName).Pop(togglePoints!.Node);
        node.Rect!.AnchorMin = node.Rect.AnchorMax = node.Rect.Pivot = UpperLeft;
        node.LocalScale = new Vector3(cellScale, cellScale, 1);
        node.Name = $"item{index}";
        Toggle dot = node.Get<Toggle>()!;
        dot.Group = togglePoints;
        dot.ValueChanged.AddListener(isOn =>
        {
            if (isOn) MoveToItemByIndex(index);
        });
        return dot;
    }
}

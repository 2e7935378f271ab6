/*
 * Lays out one item for each page, so nothing is recycled and an item's place in m_CreatedItems is
 * its page number. Data sizes the content, fills the items and, when togglePoints is set, keeps
 * one dot per page. A drag shifts Offset from where it stood at the start; letting go rounds it to
 * the nearest page and switches on that page's dot. A dot that comes on moves the content to its
 * page, so dots and drags both end in MoveToItemByIndex.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>One item fills the view; a drag goes on to the next one. Dots can show which it is.</summary>
public sealed class SwitchPageList : DragList
{
    private readonly List<Toggle> _toggles = [];
    private Vector2 _cell;
    private float _cellScale = 1, _start;
    private string _toggleName = "";

    /// <summary>The size for which the items were made; with both the items grow with the list.</summary>
    public float stdWidth { get; set; }
    public float stdHeight { get; set; }

    /// <summary>Where the dots hang.</summary>
    public ToggleGroup? togglePoints { get; set; }

    protected override Vector2 Cell => _cell * _cellScale;
    protected override Vector2 ItemScale => new(_cellScale);

    /// <summary>
    /// Held at 0 or more, so Math.Clamp gets a valid range when the pages are shorter than the
    /// view. Three pages of 300 in a view of 300 end at 600.
    /// </summary>
    private float LastOffset => Math.Max(0, Pitch * dataCount - ViewLength);

    public void Data(int count, string path, string dotPath = "")
    {
        if (path != "") _cell = PageListItemPool.For(path).sizeDelta;
        if (dotPath != "") _toggleName = dotPath;
        // Must come before Cell is used, because its first run sets _cellScale through SetUp.
        Prepare(path);
        dataCount = count;
        m_Rect.SetSize(IsVertical ? new Vector2(Cell.X, count * Cell.Y) : new Vector2(count * Cell.X, Cell.Y));
        KeepItems(count);
        if (togglePoints is not null) KeepDots(count);
        for (int i = 0; i < count; i++) UpdateItem(i, m_CreatedItems[i]);
        if (_toggles.Count > 0) _toggles[0].IsOn = true;
    }

    public void UpdateItemByIndex(int row)
    {
        if ((uint)row < (uint)m_CreatedItems.Count) UpdateItem(row, m_CreatedItems[row]);
    }

    public void MoveToItemByIndex(int page) => Offset = Math.Clamp(Pitch * page, 0, LastOffset);

    public override void OnBeginDrag(PointerEvent pointer) => _start = Offset;

    public override void OnDrag(PointerEvent pointer)
    {
        if (dataCount < 2) return;
        Offset = Math.Clamp(_start + Math.Clamp(DraggedBy(pointer), -viewPort.Width, viewPort.Width), 0, LastOffset);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        if (dataCount < 2) return;
        // With a pitch of 300, an offset of 420 gives page 1 and 460 gives page 2; an exact half
        // goes to the even page.
        int page = (int)MathF.Round(Offset / Pitch);
        MoveToItemByIndex(page);
        if (page < _toggles.Count) _toggles[page].IsOn = true;
    }

    protected override void SetUp()
    {
        if (stdWidth != 0 && stdHeight != 0) _cellScale = IsVertical ? Rect.Width / stdWidth : Rect.Height / stdHeight;
    }

    private void KeepDots(int count)
    {
        while (_toggles.Count > count)
        {
            Toggle last = _toggles[^1];
            // The pool hands this dot out again, and a listener left on it would still move this
            // list.
            last.ValueChanged.RemoveAllListeners();
            PageListItemPool.For(_toggleName).Push(last.Node);
            _toggles.RemoveAt(_toggles.Count - 1);
        }
        while (_toggles.Count < count) _toggles.Add(MakeDot(_toggles.Count));
    }

    private Toggle MakeDot(int index)
    {
        Node node = PageListItemPool.For(_toggleName).Pop(togglePoints!.Node);
        node.Rect!.AnchorMin = node.Rect.AnchorMax = node.Rect.Pivot = UpperLeft;
        node.LocalScale = new Vector3(_cellScale, _cellScale, 1);
        node.Name = $"item{index}";
        Toggle dot = node.Need<Toggle>();
        dot.Group = togglePoints;
        dot.ValueChanged.AddListener(isOn =>
        {
            if (isOn) MoveToItemByIndex(index);
        });
        return dot;
    }
}

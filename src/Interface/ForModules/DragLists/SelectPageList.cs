using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>A grid of any length. It can come to rest on a row, which is then the selected one.</summary>
public sealed partial class SelectPageList : RecyclingList
{
    private Vector2 _page, _cellGap, _cell;
    private float _cellScale = 1;
    private bool _firstSet;

    /// <summary>The row on which the list has come to rest, with its item.</summary>
    public Action<int, Node>? onItemEndAction;

    /// <summary>The size for which the items were made; with both the items grow with the list.</summary>
    public float stdWidth { get; set; }
    public float stdHeight { get; set; }

    /// <summary>Lines of items beyond those in view.</summary>
    public int m_BufferNo { get; set; } = 3;

    public bool NeedSelect { get; set; }

    /// <summary>The line of the view on which the selected row lies.</summary>
    public int target { get; set; }

    /// <summary>The row that new data selects.</summary>
    public int firsttarget { get; set; }

    protected override Vector2 Cell => _cellGap + _cell * _cellScale;
    protected override int Across => Math.Max(1, (int)(IsVertical ? _page.Y : _page.X));
    protected override Vector2 ItemScale => new(_cellScale);

    private int Lines => (dataCount + Across - 1) / Across;

    public void Data(int dataCount, string path)
    {
        bool isOther = dataCount != this.dataCount;
        if (isOther) StartOver();
        if (path != "") _cell = PageListItemPool.For(path).sizeDelta;
        Prepare(path);
        if (isOther) Offset = 0;
        this.dataCount = dataCount;
        FitContent();
        int visible = (int)(IsVertical ? _page.X : _page.Y);
        KeepItems(Math.Min((visible + m_BufferNo) * Across, dataCount));
        for (int i = 0; i < m_CreatedItems.Count; i++) UpdateItem(m_CurrentIndex * Across + i, m_CreatedItems[i]);
        if (!NeedSelect || dataCount == 0) return;
        _firstSet = true;
        MoveToItemByIndex(firsttarget);
        Select();
    }

    public void UpdateItemByIndex(int row)
    {
        int place = row - m_CurrentIndex * Across;
        if ((uint)place < (uint)m_CreatedItems.Count) UpdateItem(row, m_CreatedItems[place]);
    }

    /// <summary>Brings a row to the line of the selected one.</summary>
    public void MoveToItemByIndex(int row)
    {
        Offset = Pitch * (row / Across - target);
        HandleOffset();
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (dataCount == 0 || (dataCount == 1 && NeedSelect)) return;
        float first = -Pitch * target, last = Math.Max(first, Lines * Pitch - ViewLength / 2);
        Offset = Math.Clamp(Offset + coefficient * DraggedBy(pointer), first, last);
        HandleOffset();
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        if (NeedSelect && dataCount > 0) Select();
    }

    protected override void SetUp()
    {
        if (m_Rect.Get<IPageGrid>() is not { } grid) throw new InvalidOperationException($"{m_Rect.Node.Path} needs an {nameof(IPageGrid)}");
        (_page, _cellGap) = (grid.Page, grid.CellGap);
        if (stdWidth != 0 && stdHeight != 0) FitItems();
    }

    /// <summary>Nothing has to move while every row has an item of its own.</summary>
    private void HandleOffset()
    {
        if (m_CreatedItems.Count < dataCount) Recycle(2 * Pitch, Pitch, Lines * Pitch);
    }

    private void Select()
    {
        int row = _firstSet ? firsttarget : ((int)MathF.Round(Offset / Pitch) + target) * Across;
        _firstSet = false;
        row = Math.Clamp(row, 0, dataCount - 1);
        MoveToItemByIndex(row);
        if (m_CreatedItems.Find(item => item.Need<IPageListItem>().index == row) is { } selected) onItemEndAction?.Invoke(row, selected);
    }

    private void FitContent()
    {
        Vector2 bound = _page.X * _page.Y >= dataCount ? _page : IsVertical ? new Vector2(Lines, _page.Y) : new Vector2(_page.X, Lines);
        m_Rect.SetSize(new Vector2(bound.Y, bound.X) * Cell);
    }
}

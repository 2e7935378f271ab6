using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>A line without an end: after the last row comes the first one again.</summary>
public sealed class IUnlimitedList : RecyclingList
{
    /// <summary>Items beyond those in view.</summary>
    public int buffNo { get; set; } = 4;

    public Vector2 cellGap { get; set; }

    /// <summary>How many items are in view: the first for an upright list, the second for one to the side.</summary>
    public Vector2 m_Page { get; set; } = new(3);

    protected override Vector2 Cell => cellGap + PageListItemPool.For(templateName).sizeDelta;

    private int Visible => (int)(IsVertical ? m_Page.X : m_Page.Y);

    public void Data(int count, string path)
    {
        StartOver();
        Prepare(path);
        Offset = 0;
        dataCount = count;
        KeepItems(Math.Min(Visible + buffNo, count));
        for (int i = 0; i < m_CreatedItems.Count; i++) UpdateItem(i, m_CreatedItems[i]);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (dataCount <= Visible) return;
        Offset += coefficient * DraggedBy(pointer);
        Recycle(Pitch, 0, float.PositiveInfinity);
    }

    public override void OnEndDrag(PointerEvent pointer) { }

    protected override void UpdateItem(int row, Node item) => base.UpdateItem((row % dataCount + dataCount) % dataCount, item);
}

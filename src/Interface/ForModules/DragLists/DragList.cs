using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// The base of lists that move their content themselves, with a fixed set of items that show one row after another.
/// Below its node it wants "ViewPort/Content".
/// </summary>
public abstract class DragList : InterfaceBehaviour, IBeginDrag, IDrag, IEndDrag
{
    protected static readonly Vector2 UpperLeft = new(0, 1);

    private bool _isInitialised;

    /// <summary>An item begins to show a row, or ends to.</summary>
    public Action<int, Node>? onItemUpdateAction, onItemRemoveAction;

    public e_Direction direction { get; set; } = e_Direction.Vertical;

    /// <summary>In the order in which they lie.</summary>
    public List<Node> m_CreatedItems { get; } = [];

    public int dataCount { get; protected set; }

    protected Rect viewPort { get; private set; } = null!;
    protected Rect m_Rect { get; private set; } = null!;
    protected string templateName { get; private set; } = "";

    protected bool IsVertical => direction == e_Direction.Vertical;

    /// <summary>How far the content has been moved from its beginning.</summary>
    protected float Offset
    {
        get => IsVertical ? m_Rect.AnchoredPosition.Y : -m_Rect.AnchoredPosition.X;
        set => m_Rect.AnchoredPosition = IsVertical ? m_Rect.AnchoredPosition with { Y = value } : m_Rect.AnchoredPosition with { X = -value };
    }

    protected float ViewLength => Along(viewPort.Size);

    /// <summary>From one line to the next.</summary>
    protected float Pitch => Along(Cell);

    /// <summary>An item and the gap behind it.</summary>
    protected abstract Vector2 Cell { get; }

    /// <summary>Items side by side across the way of dragging.</summary>
    protected virtual int Across => 1;

    protected virtual Vector2 ItemScale => Vector2.One;

    public virtual void OnBeginDrag(PointerEvent pointer) { }

    public abstract void OnDrag(PointerEvent pointer);

    public abstract void OnEndDrag(PointerEvent pointer);

    protected float Along(Vector2 size) => IsVertical ? size.Y : size.X;

    /// <summary>How far the pointer has gone towards later rows since it was pressed.</summary>
    protected float DraggedBy(PointerEvent pointer) =>
        IsVertical ? pointer.Position.Y - pointer.PressPosition.Y : pointer.PressPosition.X - pointer.Position.X;

    protected void Prepare(string path)
    {
        if (path != "") templateName = path;
        if (_isInitialised) return;
        _isInitialised = true;
        viewPort = Node.Need<Rect>("ViewPort");
        m_Rect = Node.Need<Rect>("ViewPort/Content");
        m_Rect.AnchorMin = m_Rect.AnchorMax = m_Rect.Pivot = UpperLeft;
        m_Rect.AnchoredPosition = Vector2.Zero;
        SetUp();
    }

    /// <summary>Once, before the first rows come.</summary>
    protected virtual void SetUp() { }

    /// <summary>Makes or gives back items until there are so many.</summary>
    protected void KeepItems(int count)
    {
        while (m_CreatedItems.Count > count)
        {
            PageListItemPool.For(templateName).Push(m_CreatedItems[^1]);
            m_CreatedItems.RemoveAt(m_CreatedItems.Count - 1);
        }
        while (m_CreatedItems.Count < count) CreateItem(m_CreatedItems.Count);
    }

    /// <summary>Puts all items aside.</summary>
    protected void Reset()
    {
        foreach (Node item in m_CreatedItems) RemoveItem(item);
        KeepItems(0);
    }

    protected virtual void UpdateItem(int row, Node item)
    {
        item.Active = row < dataCount;
        if (item.Active) onItemUpdateAction?.Invoke(row, item);
        IPageListItem.SetIndex(item, row);
    }

    protected void RemoveItem(Node item) => onItemRemoveAction?.Invoke(item.GetOrAdd<IPageListItem>().index, item);

    protected void Place(Node item, int index)
    {
        int line = index >= 0 ? index / Across : (index + 1) / Across - 1, slot = index - line * Across;
        item.Rect!.AnchoredPosition = IsVertical ? new Vector2(slot * Cell.X, -line * Cell.Y) : new Vector2(line * Cell.X, -slot * Cell.Y);
    }

    private void CreateItem(int index)
    {
        Node item = PageListItemPool.For(templateName).Pop(m_Rect.Node);
        item.Rect!.AnchorMin = item.Rect.AnchorMax = item.Rect.Pivot = UpperLeft;
        item.LocalScale = new Vector3(ItemScale, 1);
        item.Name = $"item{index}";
        Place(item, index);
        m_CreatedItems.Add(item);
    }
}

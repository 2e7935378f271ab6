/*
 * Fills a grid with one item per data row and reuses items between calls. Data first takes the
 * present items back, changes the template if a new path comes, creates and places the items, and
 * then has the owner fill them. Reset and Dispose both put items into the same queue and differ
 * only in the callback they tell.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>A fixed grid with one item for each row of the owner's data. Lines are added upwards.</summary>
public sealed class IGroupList : InterfaceBehaviour
{
    private static readonly Vector2 upperLeft = new(0, 1);
    private static readonly Vector2 defaultPitch = new(100);

    private readonly List<Node> m_CreatedItems = [];
    private readonly Queue<Node> m_oldItems = new();
    private Node? m_Cell;
    private string templateName = "";

    public Action<int, Node>? onItemUpdateAction, onItemRemoveAction;
    public Action<Node>? onItemRecycLEAction;

    /// <summary>The second part is the number of columns.</summary>
    public Vector2 m_CreatedSize { get; set; } = Vector2.One;

    public Vector2 cellGap { get; set; }

    public int dataCount { get; private set; }

    public void Data(int dataCount, string path)
    {
        Reset();
        this.dataCount = dataCount;
        if (path != "" && path != templateName)
        {
            templateName = path;
            m_Cell = BResources.Load<Template>(path)?.Root;
            // Reset has just queued the former items too, so this drops every spare made from the
            // old template.
            m_oldItems.Clear();
        }
        for (int i = 0; i < dataCount; i++) m_CreatedItems.Add(CreateItem(i));
        // A second loop, so that the first callback already finds all items in place.
        for (int i = 0; i < dataCount; i++)
        {
            onItemUpdateAction?.Invoke(i, m_CreatedItems[i]);
            IPageListItem.SetIndex(m_CreatedItems[i], i);
        }
    }

    /// <summary>Puts all items aside.</summary>
    public void Reset() => TakeBack(item => onItemRemoveAction?.Invoke(item.GetOrAdd<IPageListItem>().index, item));

    public void Dispose() => TakeBack(item => onItemRecycLEAction?.Invoke(item));

    private void TakeBack(Action<Node> tell)
    {
        foreach (Node item in m_CreatedItems)
        {
            m_oldItems.Enqueue(item);
            // The owner is told while the item is still active and already queued.
            tell(item);
            item.Active = false;
        }
        m_CreatedItems.Clear();
    }

    private Node CreateItem(int index)
    {
        if (!m_oldItems.TryDequeue(out Node? item)) item = m_Cell?.Copy(Node) ?? new Node("", Node);
        Rect rect = item.GetOrAdd<Rect>();
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = upperLeft;
        // At least one column, or the division below would fail.
        int columns = Math.Max(1, (int)m_CreatedSize.Y);
        Vector2 pitch = m_Cell?.Rect is { } cell ? cellGap + cell.Size : defaultPitch;
        rect.AnchoredPosition = pitch * new Vector2(index % columns, index / columns);
        item.Name = $"item{index}";
        // Reused items keep their old place among the siblings; this puts them in index order.
        item.SetAsLast();
        item.Active = true;
        return item;
    }
}

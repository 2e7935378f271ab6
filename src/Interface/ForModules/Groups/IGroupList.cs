/*
 * Fills a grid with one item per row, all created at once, and tells the owner about each through
 * callbacks. Data first takes back the items of the last call, then reuses them from _oldItems
 * before it copies the template. Reset and Dispose both put the items aside for reuse and differ
 * only in the callback they raise.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>A fixed grid with one item for each row of the owner's data. Lines are added upwards.</summary>
public sealed class IGroupList : InterfaceBehaviour
{
    private static readonly Vector2 _upperLeft = new(0, 1);
    private static readonly Vector2 _defaultPitch = new(100);

    private readonly List<Node> _createdItems = [];
    private readonly Queue<Node> _oldItems = new();
    private Node? _cell;
    private string _templateName = "";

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
        if (path != "" && path != _templateName)
        {
            _templateName = path;
            _cell = BResources.Load<Template>(path)?.Root;
            // Spares of the former template must not turn up among the new items; Reset has just
            // put the last ones there.
            _oldItems.Clear();
        }
        for (int i = 0; i < dataCount; i++) _createdItems.Add(CreateItem(i));
        // A second loop, so that all items exist and are placed before the first callback. Each
        // item gets its new index only after its own callback.
        for (int i = 0; i < dataCount; i++)
        {
            onItemUpdateAction?.Invoke(i, _createdItems[i]);
            IPageListItem.SetIndex(_createdItems[i], i);
        }
    }

    /// <summary>Puts all items aside.</summary>
    public void Reset() => TakeBack(item => onItemRemoveAction?.Invoke(item.GetOrAdd<IPageListItem>().index, item));

    public void Dispose() => TakeBack(item => onItemRecycLEAction?.Invoke(item));

    private void TakeBack(Action<Node> tell)
    {
        foreach (Node item in _createdItems)
        {
            _oldItems.Enqueue(item);
            // Told while the item is still active and, for Reset, still carries the index of its
            // row.
            tell(item);
            item.Active = false;
        }
        _createdItems.Clear();
    }

    private Node CreateItem(int index)
    {
        if (!_oldItems.TryDequeue(out Node? item)) item = _cell?.Copy(Node) ?? new Node("", Node);
        Rect rect = item.GetOrAdd<Rect>();
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = _upperLeft;
        int columns = Math.Max(1, (int)m_CreatedSize.Y);
        Vector2 pitch = _cell?.Rect is { } cell ? cellGap + cell.Size : _defaultPitch;
        // With 3 columns and a pitch of 100, item 4 lies at (100, 100), one line above the first.
        rect.AnchoredPosition = pitch * new Vector2(index % columns, index / columns);
        item.Name = $"item{index}";
        // Reused items keep their old place among the children, so each goes to the end to restore
        // row order.
        item.SetAsLast();
        item.Active = true;
        return item;
    }
}

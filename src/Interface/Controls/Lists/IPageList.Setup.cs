/*
 * Measures list, content and cells, and turns widths and heights into lengths along and across the
 * way of scrolling, so that one formula can serve both directions. Init runs with every Data call
 * but takes the template and attaches the scroll listeners only once. Data then lets the cells
 * grow before FitContent, which needs their final length and m_Row. MoveWithin comes after that,
 * because it clamps to the content length stored there.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>The sizes of list, content and cells.</summary>
public partial class IPageList
{
    private bool _isInitialised;

    public float m_PlaneWidth { get; private set; }
    public float m_PlaneHeight { get; private set; }
    public float m_ContentWidth { get; private set; }
    public float m_ContentHeight { get; private set; }
    /// <summary>
    /// The size at present, which Resize changes as cells grow; the size the template came with
    /// stays in _leastLength and _leastBreadth.
    /// </summary>
    public float m_CellObjectWidth { get; private set; }
    public float m_CellObjectHeight { get; private set; }

    private bool IsVertical => m_Direction == e_Direction.Vertical;
    private Axis MainAxis => IsVertical ? Axis.Vertical : Axis.Horizontal;
    private Axis CrossAxis => IsVertical ? Axis.Horizontal : Axis.Vertical;
    /// <summary>
    /// A row count of 0 or less counts as 1, which keeps the divisions by it valid.
    /// </summary>
    private int Across => Math.Max(1, m_Row);
    private float CellLength => IsVertical ? m_CellObjectHeight : m_CellObjectWidth;
    private float CellBreadth => IsVertical ? m_CellObjectWidth : m_CellObjectHeight;
    private float PlaneLength => IsVertical ? m_PlaneHeight : m_PlaneWidth;
    private float ContentLength => IsVertical ? m_ContentHeight : m_ContentWidth;

    /// <summary>The distance from the beginning.</summary>
    private float Scrolled => IsVertical ? Content!.AnchoredPosition.Y : -Content!.AnchoredPosition.X;

    private float Along(Vector3 place) => IsVertical ? place.Y : place.X;
    private float LengthOf(Rect rect) => IsVertical ? rect.Height : rect.Width;

    public virtual void Init(string? path = null, Action<int, Node>? update = null, Action<int, Node>? click = null)
    {
        Horizontal = !IsVertical;
        Vertical = IsVertical;
        Viewport = Node.Need("ViewPort").Rect;
        Content = Node.Need("ViewPort/Content").Rect;
        // Null keeps the earlier callback, so a later call may pass only what changes.
        onItemUpdateAction = update ?? onItemUpdateAction;
        m_FuncOnClickCallBack = click ?? m_FuncOnClickCallBack;
        // From here on things happen once: a second run would push the template onto the spare
        // cells again while it may be showing a row.
        if (_isInitialised) return;
        _isInitialised = true;
        TakeTemplate(FindTemplate(path));
        UpdateSize();
        Content!.Pivot = new Vector2(0, 1);
        CheckAnchor(Content);
        Content.AnchoredPosition = Vector2.Zero;
        WatchContent();
        (m_ContentWidth, m_ContentHeight) = (Content.Width, Content.Height);
        // Listeners attached before the first Init are dropped here.
        ValueChanged.RemoveAllListeners();
        ValueChanged.AddListener(ScrollListener);
        ValueChanged.AddListener(_ => ShowArrows());
        ValueChanged.AddListener(_ => TellEdge());
        ShowArrows();
    }

    /// <summary>
    /// ScrollListener compares the values before and after this call to learn whether the list has
    /// got another shape.
    /// </summary>
    public void UpdateSize() => (m_PlaneWidth, m_PlaneHeight) = (Rect.Width, Rect.Height);

    private Node FindTemplate(string? path)
    {
        // A cell that has been set wins over any path, and the content's first child serves only
        // without a path.
        if (m_CellObjectItem is { } own) return own;
        if (string.IsNullOrEmpty(path) && Content!.Node.Children is [{ } first, ..]) return first;
        Template loaded = BResources.Load<Template>(path) ?? throw new InvalidOperationException($"There is no cell \"{path}\" for {Node.Path}");
        return loaded.Copy(Viewport!.Node);
    }

    /// <summary>The template is the first spare cell.</summary>
    private void TakeTemplate(Node template)
    {
        m_CellObjectItem = template;
        template.SetParent(Viewport!.Node);
        Rect rect = template.Rect!;
        rect.Pivot = new Vector2(0, 1);
        CheckAnchor(rect);
        rect.AnchoredPosition = Vector2.Zero;
        (m_CellObjectWidth, m_CellObjectHeight) = (rect.Width, rect.Height);
        (_leastLength, _leastBreadth) = (CellLength, CellBreadth);
        SetPoolsObj(template);
    }

    /// <summary>
    /// Content and cells hang at the beginning of the list. What hangs elsewhere grows with the list from now on, except
    /// cells that have others beside them.
    /// </summary>
    private void CheckAnchor(Rect rect)
    {
        // A vertical list allows the whole top edge, (0, 1) to (1, 1), a horizontal one the whole
        // left edge, (0, 0) to (0, 1): what stretches does so across the way of scrolling.
        Vector2 start = new(0, 1), far = IsVertical ? Vector2.One : start, near = IsVertical ? start : Vector2.Zero;
        bool isFixed = rect.AnchorMin == start && rect.AnchorMax == start;
        if (isFixed || (rect.AnchorMin == near && rect.AnchorMax == far)) return;
        // Read before the anchors change and set again afterwards, so that the rectangle keeps its
        // size.
        Vector2 size = rect.Size;
        bool stretches = rect == Content || Across == 1;
        (rect.AnchorMin, rect.AnchorMax) = stretches ? (near, far) : (start, start);
        rect.SetSize(size);
    }

    private void FitContent(int count)
    {
        // Each line counts with one gap, the last one too: 10 rows, 3 across, cells of 100 and
        // gaps of 10 give 4 lines and 440. With no rows, or few, the length is that of the list.
        float length = Math.Max((m_SpacingX + CellLength) * MathF.Ceiling((float)count / Across), PlaneLength);
        Content!.SetSize(MainAxis, length);
        if (IsVertical) m_ContentHeight = length;
        else m_ContentWidth = length;
    }

    /// <summary>
    /// The inner maximum matters when the content is shorter than the viewport, as Math.Clamp
    /// throws if its upper bound lies below the lower.
    /// </summary>
    private void MoveWithin(float way) => MoveAlong(Math.Clamp(way, 0, Math.Max(0, ContentLength - LengthOf(Viewport!))));

    /// <summary>Scrolls to this distance from the beginning.</summary>
    private void MoveAlong(float way)
    {
        StopMovement();
        Vector2 at = Content!.AnchoredPosition;
        // The signs mirror those in Scrolled: content moves up, or to the left, as the distance
        // grows.
        Content.AnchoredPosition = IsVertical ? at with { Y = way } : at with { X = -way };
    }
}

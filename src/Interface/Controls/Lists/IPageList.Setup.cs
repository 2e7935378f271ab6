using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>The sizes of list, content and cells.</summary>
public partial class IPageList
{
    private bool _isInitialised;
    private float _leastCellLength, _leastCellWidth;

    public float m_PlaneWidth { get; private set; }
    public float m_PlaneHeight { get; private set; }
    public float m_ContentWidth { get; private set; }
    public float m_ContentHeight { get; private set; }
    public float m_CellObjectWidth { get; private set; }
    public float m_CellObjectHeight { get; private set; }

    private bool IsVertical => m_Direction == e_Direction.Vertical;
    private Axis MainAxis => IsVertical ? Axis.Vertical : Axis.Horizontal;
    private Axis CrossAxis => IsVertical ? Axis.Horizontal : Axis.Vertical;
    private int Across => Math.Max(1, m_Row);
    private float CellLength => IsVertical ? m_CellObjectHeight : m_CellObjectWidth;
    private float PlaneLength => IsVertical ? m_PlaneHeight : m_PlaneWidth;
    private float PlaneWidth => IsVertical ? m_PlaneWidth : m_PlaneHeight;
    private int MostAcross => Math.Max(1, (int)((PlaneWidth + m_SpacingY) / (_leastCellWidth + m_SpacingY)));
    private float ContentLength => IsVertical ? m_ContentHeight : m_ContentWidth;

    private float Along(Vector3 place) => IsVertical ? place.Y : place.X;
    private float LengthOf(Rect rect) => IsVertical ? rect.Height : rect.Width;

    public virtual void Init(string? path = null, Action<int, Node>? update = null, Action<int, Node>? click = null)
    {
        Horizontal = !IsVertical;
        Vertical = IsVertical;
        Viewport = Node.Need("ViewPort").Rect;
        Content = Node.Need("ViewPort/Content").Rect;
        onItemUpdateAction = update ?? onItemUpdateAction;
        m_FuncOnClickCallBack = click ?? m_FuncOnClickCallBack;
        if (_isInitialised) return;
        _isInitialised = true;
        TakeTemplate(FindTemplate(path));
        UpdateSize();
        Content!.Pivot = new Vector2(0, 1);
        CheckAnchor(Content);
        Content.AnchoredPosition = Vector2.Zero;
        WatchContent();
        (m_ContentWidth, m_ContentHeight) = (Content.Width, Content.Height);
        ValueChanged.RemoveAllListeners();
        ValueChanged.AddListener(ScrollListener);
        ValueChanged.AddListener(_ => ShowArrows());
        ValueChanged.AddListener(_ => TellEdge());
        ShowArrows();
    }

    public void UpdateSize() => (m_PlaneWidth, m_PlaneHeight) = (Rect.Width, Rect.Height);

    private Node FindTemplate(string? path)
    {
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
        _leastCellLength = CellLength;
        _leastCellWidth = IsVertical ? m_CellObjectWidth : m_CellObjectHeight;
        SetPoolsObj(template);
    }

    /// <summary>
    /// Content and cells hang at the beginning of the list. What hangs elsewhere grows with the list from now on, except
    /// cells that have others beside them.
    /// </summary>
    private void CheckAnchor(Rect rect)
    {
        Vector2 start = new(0, 1), far = IsVertical ? Vector2.One : start, near = IsVertical ? start : Vector2.Zero;
        bool isFixed = rect.AnchorMin == start && rect.AnchorMax == start;
        if (isFixed || (rect.AnchorMin == near && rect.AnchorMax == far)) return;
        Vector2 size = rect.Size;
        bool stretches = rect == Content || Across == 1;
        (rect.AnchorMin, rect.AnchorMax) = stretches ? (near, far) : (start, start);
        rect.SetSize(size);
    }

    /// <summary>With more or fewer cells in a row each of them gets another place.</summary>
    private void FillRow()
    {
        int row = MostAcross;
        if (row != m_Row) m_MaxCount = -1;
        m_Row = row;
        if (HasWholeLines) Resize(CrossAxis, WidthFor(row));
    }

    private void GrowCells() => Resize(MainAxis, LengthFor(HasWholeLines ? CountWholeLines() : LinesInView));

    /// <summary>Cells that have become wider keep their shape as far as they can.</summary>
    private int CountWholeLines()
    {
        float length = _leastCellLength * (m_IsRowFull ? WidthFor(m_Row) / _leastCellWidth : 1);
        return Math.Max(1, (int)((PlaneLength + m_SpacingX) / (length + m_SpacingX)));
    }

    private void SpreadCells(int count)
    {
        // Cells had better be of one size, but not at the price of their shape.
        const float unevenness = 2;
        int fewest = LinesOf(MostAcross), most = (int)((PlaneLength + m_SpacingX) / (_leastCellLength + m_SpacingX));
        int lines = Enumerable.Range(fewest, Math.Max(1, most - fewest + 1)).MinBy(Misfit), row = RowOf(lines);
        if (row != m_Row || count != m_MaxCount) m_MaxCount = -1;
        m_Row = row;
        Resize(CrossAxis, WidthFor(row));
        Resize(MainAxis, LengthFor(lines));

        int LinesOf(int row) => Math.Max(1, (count + row - 1) / row);

        int RowOf(int lines) => Math.Max(1, (count + lines - 1) / lines);

        float Misfit(int lines)
        {
            int row = RowOf(lines);
            float stretch = WidthFor(row) / _leastCellWidth / (LengthFor(lines) / _leastCellLength);
            return MathF.Abs(MathF.Log(stretch)) + unevenness * (1 - (float)count / (row * lines));
        }
    }

    private float WidthFor(int row) => (PlaneWidth + m_SpacingY) / row - m_SpacingY;

    private float LengthFor(int lines) => Math.Max(_leastCellLength, (PlaneLength + m_SpacingX) / lines - m_SpacingX);

    private void Resize(Axis axis, float size)
    {
        if (size == (axis == Axis.Horizontal ? m_CellObjectWidth : m_CellObjectHeight)) return;
        if (axis == Axis.Horizontal) m_CellObjectWidth = size;
        else m_CellObjectHeight = size;
        m_MaxCount = -1;
        foreach (Node cell in _spareCells.Concat(_cellInfos.Select(info => info.obj).OfType<Node>())) cell.Rect!.SetSize(axis, size);
    }

    private void FitContent(int count)
    {
        float length = Math.Max((m_SpacingX + CellLength) * MathF.Ceiling((float)count / Across), PlaneLength);
        Content!.SetSize(MainAxis, length);
        if (IsVertical) m_ContentHeight = length;
        else m_ContentWidth = length;
    }

    /// <summary>Scrolls to this distance from the beginning.</summary>
    private void MoveAlong(float way)
    {
        StopMovement();
        Vector2 at = Content!.AnchoredPosition;
        Content.AnchoredPosition = IsVertical ? at with { Y = way } : at with { X = -way };
    }
}

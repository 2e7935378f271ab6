using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

public enum e_Direction { Horizontal, Vertical }

/// <summary>
/// A list of any length with cells only for the rows in view. The owner keeps the rows: it is told which cell begins and
/// which one ends to show a row. Below its node it wants "ViewPort/Content".
/// </summary>
public partial class IPageList : ScrollView
{
    public e_Direction m_Direction { get; set; } = e_Direction.Vertical;

    /// <summary>Cells side by side across the way of scrolling.</summary>
    public int m_Row { get; set; } = 1;

    /// <summary>As many cells side by side as there is room for.</summary>
    public bool m_IsRowFull { get; set; }

    /// <summary>Cells grow where so many lines wouldn't fill the view; 0: they stay as they are made.</summary>
    public int LinesInView { get; set; }

    /// <summary>Cells grow until none is cut off at the end of the view; together with <see cref="m_IsRowFull"/> also until they fill their line.</summary>
    public bool HasWholeLines { get; set; }

    /// <summary>Cells grow until they fill the view together. Lines with one cell less than others have wider ones.</summary>
    public bool FillsView { get; set; }

    /// <summary>The gap between lines, whatever the direction.</summary>
    public float m_SpacingX { get; set; }

    /// <summary>The gap between the cells of a line.</summary>
    public float m_SpacingY { get; set; }

    /// <summary>Puts a single line of cells that is shorter than the view into its middle.</summary>
    public bool m_Mid { get; set; }

    /// <summary>Takes all cells back whenever there is new data.</summary>
    public bool m_IsClearList { get; set; }

    /// <summary>The cell to copy. Without one it is loaded, or the first child of the content serves.</summary>
    public Node? m_CellObjectItem { get; set; }

    /// <summary>Shown while there is more before or after the view.</summary>
    public Node? m_PointingFirstArrow { get; set; }
    public Node? m_PointingEndArrow { get; set; }

    /// <summary>A cell begins to show a row, or the row has changed.</summary>
    public Action<int, Node>? onItemUpdateAction;

    /// <summary>A cell no longer shows a row.</summary>
    public Action<int, Node>? onItemRemoveAction;

    public Action<int, Node>? m_FuncOnClickCallBack;

    /// <summary>After every movement one of them comes: "bottom" while the position is 1, "top" while it is 0.</summary>
    public Action? onTopAction, onMidAction, onBotAction;

    /// <summary>For an owner whose number of rows depends on how many fit: he brings new data when the list has got another size.</summary>
    public Action? onResizeAction;

    /// <summary>The cells have been placed anew: for companions that shift them.</summary>
    internal Action? CellsPlaced;

    /// <summary>The rows it shows; -1 before the first ones.</summary>
    public int m_MaxCount { get; private set; } = -1;

    /// <summary>Where the content was when the last cell came into view.</summary>
    public Vector2 LastStopPosValue { get; private set; }

    /// <summary>Shows this many rows. The place in the list stays as long as their number does.</summary>
    public virtual void Data(int count, string? path = null, Action<int, Node>? update = null, Action<int, Node>? click = null)
    {
        Init(path, update, click);
        UpdateSize();
        GrowCells(count);
        FitContent(count);
        if (_needsLayout || count != m_MaxCount) MoveAlong(0);
        FillCells(count);
        ShowArrows();
        if (Overhang >= LeastOverhang) CellsPlaced?.Invoke();
    }

    /// <summary>Refreshes all rows in view.</summary>
    public virtual void UpdateList()
    {
        for (int i = 0; i < _cellInfos.Length; i++) UpdateItemByIndex(i);
    }

    public void UpdateItemByIndex(int row)
    {
        if (GetItemByIndex(row) is { } cell && !IsOutRange(Along(_cellInfos[row].pos))) Show(row, cell);
    }

    /// <summary>The cell that shows a row now.</summary>
    public Node? GetItemByIndex(int row) => (uint)row < (uint)_cellInfos.Length ? _cellInfos[row].obj : null;

    /// <summary>Brings the line of a row to the beginning of the view, as far as the content reaches; for its first cell together with the gap before it.</summary>
    public virtual void MoveToItemByIndex(int row)
    {
        float line = (float)row / Across;
        float way = CellLength * MathF.Floor(line) + m_SpacingX * (MathF.Ceiling(line) - 1);
        MoveWithin(way);
        ValueChanged.Invoke(Vector2.Zero);
    }

    public void DisposeAll()
    {
        onItemUpdateAction = null;
        m_FuncOnClickCallBack = null;
    }

    protected override void OnDestroyed() => DisposeAll();
}
